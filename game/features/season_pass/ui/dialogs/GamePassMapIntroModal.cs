using System.Numerics;
using Localization;
using Veltrane;

namespace Features.GamePass;

/// <summary>Tells of the season pass in the town, once for each player, and has them tap its button.</summary>
public class GamePassMapIntroModal : GamePassGuideModal
{
    private static readonly Vector2 PointerOffset = new(-30, 35);

    private GamePassButton? _gamePassButton;
    private bool _ftueStarted;
    private int _step;

    public void SetGamePassButton(GamePassButton button)
    {
        _gamePassButton = button;
        button.Button.Interactable = false;
        Speak(Translator.Phrase("gamepass_intro_map_body1"));
    }

    public override void OnContinue()
    {
        switch (++_step)
        {
            case 1: Speak(Translator.Phrase("gamepass_intro_map_body2")); break;
            case 2: ShowGamePassButton(); break;
            default: Close(); break;
        }
    }

    public override void Close()
    {
        _gamePassButton?.Button.Interactable = true;
        base.Close();
    }

    protected override void OnEnabled()
    {
        if (!_ftueStarted) Running.Analytics?.OnFtueStart(isOnMap: true);
        _ftueStarted = true;
        base.OnEnabled();
    }

    /// <summary>From here on it counts as seen, also for a player who quits. Without its button, it comes again with the next pass.</summary>
    private void ShowGamePassButton()
    {
        Button button = _gamePassButton!.Button;
        if (!button.ActiveAndEnabled)
        {
            Close();
            return;
        }
        button.Interactable = true;
        PointAt(button, PointerOffset, flipped: true);
        PlayerSaveState.Instance.Root.SharedSave.GamePassMapIntroSeen = true;
        Running.Analytics?.OnFtueEnd(isOnMap: true);
        (Running.Runner.CurrentGamePass as GamePass)?.SetHasSeenMapIntro();
    }
}
