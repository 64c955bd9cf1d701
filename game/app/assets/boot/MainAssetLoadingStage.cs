using Core.Utils;

namespace Core.Loading.BootLoading.LoadingStages;

/// <summary>Brings the stages that make the content ready into the start. When its own turn comes, they are done.</summary>
public class MainAssetLoadingStage(
    string name, LoadingStageRunner parentRunner, CoroutineRunner coroutineRunner, CancellationTokenSource? cancellationTokenSource)
    : LoadingStage(name)
{
    private readonly AssetBootLoader _assetBootLoader = new(parentRunner, coroutineRunner, cancellationTokenSource);

    public override Task LoadAsync(CancellationToken cancellationToken) => _assetBootLoader.LoadAsync();

    public override Task UnloadAsync() => _assetBootLoader.CancelAsync();
}
