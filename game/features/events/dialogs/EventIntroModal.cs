using System.Numerics;
using Core;
using Veltrane;

namespace UI.Modals.EventModals;

/// <summary>Darkens all but one button and points at it. A tap anywhere counts as a tap on that button.</summary>
public class EventIntroModal : OneTapIntroductionModal
{
    private bool _finalStep;

    /// <summary>Whether the player is still to be shown the way: once in the main game, and once in each event.</summary>
    public static bool IsDue =>
        Start.Options.Tutorials && !PlayerSaveState.Instance.CurrentSave.EventIntroShown && PexilRemoteConfig.Instance.EventPunchThruEnabled;

    /// <param name="finalStep">Whether the introduction is over when this button has been tapped.</param>
    public void SetEventButton(Button button, Vector2 indicatorOffset, bool finalStep)
    {
        _finalStep = finalStep;
        PointAt(button, indicatorOffset, flipped: true);
    }

    public override void Close()
    {
        if (_finalStep) PlayerSaveState.Instance.CurrentSave.EventIntroShown = true;
        base.Close();
    }

    /// <summary>The player still has to be shown the way.</summary>
    protected override void OnTargetGone()
    {
        _finalStep = false;
        base.OnTargetGone();
    }
}
