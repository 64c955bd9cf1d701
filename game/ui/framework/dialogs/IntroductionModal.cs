using System.Collections;
using System.Numerics;
using Veltrane;

namespace UI.Modals;

/// <summary>The base of the dialogs that introduce a feature: they veil the game, lift one of its buttons over the veil, and point at it.</summary>
public abstract class IntroductionModal : Modal
{
    [Authored] private ActionIndicator actionIndicator = null!;

    private Button? _lifted;
    private PlotPointHighlightLayerResolver? _highlight;
    private Action? _onTargetTapped;
    private Routine? _holding;

    /// <summary>The button that is pointed at. It can be destroyed while the dialog is open, and takes the hand with it.</summary>
    protected Button? Target { get; private set; }

    public override void Close()
    {
        StopPointing();
        base.Close();
    }

    protected override void OnEnabled()
    {
        base.OnEnabled();
        if (_lifted.Exists()) StartRoutine(ShowTargetAgain());
    }

    protected override void OnFrame()
    {
        if (Target is { ActiveAndEnabled: false }) OnTargetGone();
    }

    /// <summary>The button went from under the hand: its offer or event has ended, perhaps while the machine slept.</summary>
    protected virtual void OnTargetGone() => Close();

    /// <summary>Another dialog comes first: nothing may shine through it, nor be tapped above it.</summary>
    protected override void OnDisabled()
    {
        if (_highlight.Exists()) _highlight.Destroy();
        _highlight = null;
        if (Target is not null && actionIndicator.Exists()) actionIndicator.Object.SetActive(false);
        base.OnDisabled();
    }

    /// <summary>Shows the button over the veil, whenever the dialog itself is shown.</summary>
    protected void Lift(Button button)
    {
        _lifted = button;
        if (Object.ActiveInTree) _highlight ??= button.Object.Add<PlotPointHighlightLayerResolver>();
    }

    /// <param name="onTapped">Follows what the button always does.</param>
    protected void PointAt(Button button, Vector2 offset, bool flipped, Action onTapped)
    {
        (Target, _onTargetTapped) = (button, onTapped);
        Lift(button);
        actionIndicator.Setup(button.Node, offset, ActionIndicatorState.NormalTap, flipped, hide: false);
        actionIndicator.Object.SetActive(Object.ActiveInTree);
        button.Clicked.Add(onTapped);
    }

    /// <summary>Leaves the button as it was, and takes the hand back.</summary>
    protected void StopPointing()
    {
        Target?.Clicked.Remove(_onTargetTapped!);
        if (_highlight.Exists()) _highlight.Destroy();
        (Target, _onTargetTapped, _lifted, _highlight) = (null, null, null, null);
        if (!actionIndicator.Exists()) return;
        actionIndicator.Object.SetActive(false);
        actionIndicator.SetContainer(Node);
    }

    /// <summary>Lets the buttons take no taps for a moment, so that a double tap skips nothing. Does nothing while the dialog waits for its turn.</summary>
    protected void Hold(float seconds, params Button[] buttons)
    {
        StopRoutine(_holding);
        if (Object.ActiveInTree) _holding = StartRoutine(Steps());

        IEnumerator Steps()
        {
            foreach (Button button in buttons) button.Interactable = false;
            yield return new WaitSeconds(seconds);
            foreach (Button button in buttons) button.Interactable = true;
        }
    }

    private IEnumerator ShowTargetAgain()
    {
        // By then the button is as it was, also where the other dialog closed at once.
        yield return null;
        if (!_lifted.Exists()) yield break;
        Lift(_lifted);
        if (Target.Exists()) actionIndicator.Object.SetActive(true);
    }
}
