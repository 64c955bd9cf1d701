using UI.Screens;

namespace UI;

/// <summary>Leaves the game for one of the scenes that say why it can't go on. Needs neither services nor a screen manager.</summary>
public class StaticErrorDisplay
{
    private const string ErrorScene = "scene_error";

    public static StaticErrorDisplay Instance => ProcessState.Of<StaticErrorDisplay>();

    /// <param name="message">For the player.</param>
    /// <param name="debugDetails">For the log.</param>
    public void ShowError(string message, string debugDetails) => ShowErrorAsync(screen => screen.ShowError(message, debugDetails)).DoNotAwait();

    /// <summary>Shows the message that belongs to the code.</summary>
    public void ShowError(int errorCode) => ShowErrorAsync(screen => screen.ShowError(errorCode)).DoNotAwait();

    public void ShowUpdateRequired() => Scenes.Load("scene_update_required");

    public void ShowServerMaintenance() => Scenes.Load("scene_server_maintenance");

    public bool IsDebugScreenShowing() => Scenes.Active.Name == ErrorScene;

    /// <summary>Loads the error scene in place of all others. Null when there is no screen in it.</summary>
    public async Task<DebugScreen?> GetDebugScreenAsync()
    {
        await Scenes.Load(ErrorScene);
        return SceneObject.FindTagged(nameof(DebugScreen))?.Get<DebugScreen>();
    }

    private async Task ShowErrorAsync(Action<DebugScreen> show)
    {
        try
        {
            if (await GetDebugScreenAsync() is { } screen) show(screen);
        }
        catch (Exception failure)
        {
            Debug.LogException(new Exception("Could not show debug screen", failure));
        }
    }
}
