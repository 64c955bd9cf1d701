using Core.Loading.ContentLoading.LoadingStages;

namespace Core.Loading.ContentLoading;

/// <summary>From the main game into the collections.</summary>
public class CollectionsContentLoader : LoadingStageRunner
{
    public CollectionsContentLoader(CancellationTokenSource? cancellationTokenSource = null) : base(cancellationTokenSource) =>
        RegisterLoadingStage(new StartCollectionsContentLoadingStage("collections_content_loading_stage"));
}
