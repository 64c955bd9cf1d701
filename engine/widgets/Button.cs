namespace Lantern;

/// <summary>Calls its listeners when it is pressed and let go. They may destroy it or all that it lies in.</summary>
public class Button : Control, IPointerClick
{
    private double _restsUntil = double.NegativeInfinity;
    private bool _letPressPass;

    public Signal Clicked { get; } = new();

    private bool IsResting => InputState.Since < _restsUntil;

    /// <summary>Clicks it from code, unless it is inactive or not interactable.</summary>
    public void Press()
    {
        if (ActiveAndEnabled && IsInteractable())
            Clicked.Invoke();
    }

    /// <summary>Lets the player's presses pass for so long, such as one that was meant for what stood here just before.</summary>
    public void Rest(float seconds) => _restsUntil = GameTime.UnscaledNowPrecise + seconds;

    public override void OnPointerDown(PointerInfo pointer)
    {
        _letPressPass = IsResting;
        if (!_letPressPass)
            base.OnPointerDown(pointer);
    }

    public virtual void OnPointerClick(PointerInfo pointer)
    {
        // A press that came too early stays one, however late it is let go.
        if (!IsResting && !_letPressPass)
            Press();
        _letPressPass = false;
    }
}
