using Core.Loading.ContentLoading.LoadingStages;

namespace Core.Loading.ContentLoading;

/// <summary>From the collections back to the main game, by way of the loading scene.</summary>
public class MainContentFromCollectionsLoader : LoadingStageRunner
{
    public MainContentFromCollectionsLoader() => RegisterLoadingStage(new StartMainContentLoadingStage("main_content_loading_stage"));

    public override async Task LoadAsync()
    {
        try
        {
            await Scenes.Load(LoadingManager.SceneName).Task;
            await base.LoadAsync();
        }
        catch (Exception failure)
        {
            Debug.LogException(failure);
            throw;
        }
    }
}
