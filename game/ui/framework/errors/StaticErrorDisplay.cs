namespace UI;

/// <summary>Leaves the game for one of the scenes that say why it can't go on. Needs no screen manager.</summary>
public class StaticErrorDisplay
{
    private const string ErrorScene = "scene_error";

    public static StaticErrorDisplay Instance => ProcessState.Of<StaticErrorDisplay>();

    public void ShowError(int errorCode)
    {
        Debug.LogError($"showing code {errorCode}");
        Show(ErrorScene);
    }

    public void ShowError(string message, string debugDetails)
    {
        Debug.LogError($"showing message {message}, details: {debugDetails}");
        Show(ErrorScene);
    }

    public void ShowUpdateRequired() => Show("scene_update_required");

    public void ShowServerMaintenance() => Show("scene_server_maintenance");

    public bool IsDebugScreenShowing() => Scenes.Active.Name == ErrorScene;

    // A game without these scenes, as in a test, goes on where it is.
    private static void Show(string scene)
    {
        if (Scenes.Has(scene)) Scenes.Load(scene);
    }
}
