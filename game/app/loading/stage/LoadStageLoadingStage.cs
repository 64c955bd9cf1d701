/*
 * Waits for the loader before music and main screen follow, so neither is touched if loading
 * throws.
 */
using UI.Screens;
using Vuxo.Audio;

namespace Core.Loading.ContentLoading.LoadingStages;

/// <summary>Loads the stage and shows the main screen.</summary>
public class LoadStageLoadingStage(string name, ScreenManager screenManager) : LoadingStage(name)
{
    public override async Task LoadAsync(CancellationToken cancellationToken)
    {
        // The sequence's own token isn't passed on: cancelling it doesn't reach this call.
        await PexilLoader.Instance.LoadStage(CancellationToken.None);
        if (!Sounds.IsPlayingMusic) Sounds.PlayMusic();
        screenManager.CurrentScreen = GameScreen.Type.MainScreen;
    }
}
