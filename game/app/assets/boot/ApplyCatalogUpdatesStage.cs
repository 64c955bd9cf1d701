using Core.Analytics;
using Core.Utils;
using Services.AssetBundles;

namespace Core.Loading.BootLoading.LoadingStages;

/// <summary>Updates the catalogues that were found to have changed.</summary>
public class ApplyCatalogUpdatesStage : LoadingStage
{
    private readonly CheckForCatalogUpdatesStage _checkStage;
    private readonly SharedOperation<bool> _update;

    public ApplyCatalogUpdatesStage(string name, CheckForCatalogUpdatesStage checkStage, CoroutineRunner coroutineRunner) : base(name)
    {
        _checkStage = checkStage;
        _update = new(coroutineRunner.RunCoroutine, "assets: update", (progress, _) => Update(progress), part => SetProgress(part * 100));
    }

    public override async Task LoadAsync(CancellationToken cancellationToken)
    {
        if (!_checkStage.HasCatalogUpdates) return;
        PlatformWork.Run("assets: clear cache", () => AssetManager.Delivery.ClearCacheAsync(_checkStage.CatalogUpdates)).DoNotAwait();
        await _update.Run();
        LoadingAnalytics.Instance.CompleteStep(Name);
    }

    public override Task UnloadAsync()
    {
        _update.Release();
        return base.UnloadAsync();
    }

    private async Task<bool> Update(IProgress<float> progress)
    {
        await AssetManager.Delivery.UpdateCatalogsAsync(_checkStage.CatalogUpdates, progress);
        return true;
    }
}
