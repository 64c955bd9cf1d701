namespace Lantern;

/// <summary>Calls its listeners when it is pressed and let go. They may destroy it or all that it lies in.</summary>
public class Button : Control, IPointerClick
{
    public Signal Clicked { get; } = new();

    /// <summary>Clicks it from code, unless it is inactive or not interactable.</summary>
    public void Press()
    {
        if (ActiveAndEnabled && IsInteractable())
            Clicked.Invoke();
    }

    public virtual void OnPointerClick(PointerInfo pointer) => Press();
}
