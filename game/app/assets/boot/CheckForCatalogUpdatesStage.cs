using Core.Analytics;
using Core.Utils;
using Services.AssetBundles;

namespace Core.Loading.BootLoading.LoadingStages;

/// <summary>Asks which catalogues of the content have changed.</summary>
public class CheckForCatalogUpdatesStage : LoadingStage
{
    private readonly SharedOperation<IReadOnlyList<string>> _check;

    public CheckForCatalogUpdatesStage(string name, CoroutineRunner coroutineRunner) : base(name) => _check = new(
        coroutineRunner.RunCoroutine, "assets: check for updates",
        (progress, _) => AssetManager.Delivery.CheckForCatalogUpdatesAsync(progress), part => SetProgress(part * 100));

    public IReadOnlyList<string> CatalogUpdates { get; private set; } = [];

    public bool HasCatalogUpdates => CatalogUpdates.Count > 0;

    public override async Task LoadAsync(CancellationToken cancellationToken)
    {
        CatalogUpdates = await _check.Run();
        LoadingAnalytics.Instance.CompleteStep(Name);
    }

    public override Task UnloadAsync()
    {
        _check.Release();
        return base.UnloadAsync();
    }
}
