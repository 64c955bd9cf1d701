namespace UI.Screens;

/// <summary>A screen that the player reads and leaves.</summary>
public class NewBusinessGameScreen : GameScreen
{
    [Authored]
    private Button _continueButton = null!;

    protected override void OnStarted()
    {
        base.OnStarted();
        _continueButton.Clicked.Add(Hide);
    }
}
