using UI.Screens;

namespace Features.GamePass;

/// <summary>Announces a new pass to a player who has had one before.</summary>
public class IntroScreenModal : GamePassThemedModal
{
    public override void Initialize()
    {
        base.Initialize();
        if (GamePassFacade.Instance?.GetCurrentState() is not GamePassState) Close();
    }

    /// <summary>Whichever way it is closed, it has been seen.</summary>
    public override void Close()
    {
        (GamePassFacade.Instance?.GamePassRunner.CurrentGamePass as GamePass)?.SetHasSeenMapIntro();
        base.Close();
    }

    protected override void OnContinue()
    {
        if (Running.Pass.Status == GamePassStatus.Started) _screenManager.CurrentScreen = GameScreen.Type.GamePassScreen;
        else if (Running.Pass.Status == GamePassStatus.EndedNotClaimed) _screenManager.ShowModal<GamePassEndScreenModal>(forceToTopOfQueue: false);
    }
}
