using Core.Loading;

namespace UI.Modals;

/// <summary>Says that there is new content, for which the game has to be loaded anew.</summary>
public class UpdateAvailableModal : Modal
{
    [Authored]
    private Button _yesButton = null!;

    public override void Initialize()
    {
        base.Initialize();
        _yesButton.Clicked.Add(Restart);
    }

    public void Restart()
    {
        Close();
        Scenes.Load(LoadingManager.SceneName);
    }
}
