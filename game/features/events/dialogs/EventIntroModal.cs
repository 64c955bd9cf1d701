using System.Collections;
using System.Numerics;
using Core;
using Veltrane;

namespace UI.Modals.EventModals;

/// <summary>Darkens all but one button and points at it. A tap anywhere counts as a tap on that button.</summary>
public class EventIntroModal : Modal
{
    private const float DeafSeconds = 1;

    [Authored]
    private ActionIndicator actionIndicator = null!;

    private Button? _button;
    private PlotPointHighlightLayerResolver? _highlight;
    private bool _finalStep;

    /// <summary>Whether the player is still to be shown the way: once in the main game, and once in each event.</summary>
    public static bool IsDue =>
        Start.Options.Tutorials && !PlayerSaveState.Instance.CurrentSave.EventIntroShown && PexilRemoteConfig.Instance.EventPunchThruEnabled;

    public override Button? PositiveButton => _closeButton;

    /// <param name="finalStep">Whether the introduction is over when this button has been tapped.</param>
    public void SetEventButton(Button button, Vector2 indicatorOffset, bool finalStep)
    {
        (_button, _finalStep) = (button, finalStep);
        actionIndicator.Setup(button.Node, indicatorOffset, ActionIndicatorState.NormalTap, flipped: true, hide: false);
        _highlight = button.Object.Add<PlotPointHighlightLayerResolver>();
        _closeButton!.Clicked.Add(ShowEventModal);
        button.Clicked.Add(Close);
    }

    public override void Close()
    {
        _button?.Clicked.Remove(Close);
        // It has moved to the button, and wouldn't go with this dialog.
        if (actionIndicator.Exists()) actionIndicator.Object.Destroy();
        if (_highlight.Exists()) _highlight.Destroy();
        if (_finalStep) PlayerSaveState.Instance.CurrentSave.EventIntroShown = true;
        base.Close();
    }

    protected override void OnEnabled()
    {
        base.OnEnabled();
        StartRoutine(WaitBeforeTakingTaps());
    }

    /// <summary>The button can go from under the pointer: the event ends, or another dialog comes first.</summary>
    protected override void OnFrame()
    {
        if (_button is null || _button.ActiveAndEnabled) return;
        _finalStep = false;
        Close();
    }

    private void ShowEventModal() => _button!.Clicked.Invoke();

    private IEnumerator WaitBeforeTakingTaps()
    {
        _closeButton!.Interactable = false;
        yield return new WaitSeconds(DeafSeconds);
        _closeButton.Interactable = true;
    }
}
