using Core.Loading.AssetLoading;
using Core.Loading.BootLoading.LoadingStages;
using Core.Loading.PlotPointLoading;
using Core.LoadingSequence;
using Core.Utils;
using Services.AssetBundles;
using Veltrane;

namespace Core.Loading.BootLoading;

/// <summary>The part of the start that makes the content ready. Its stages join those of the boot loader when this is made.</summary>
public class AssetBootLoader : LoadingStageSubRunner
{
    private const string FirstStageId = "mg01_season001";

    public AssetBootLoader(LoadingStageRunner parentRunner, CoroutineRunner coroutineRunner, CancellationTokenSource? cancellationTokenSource)
        : base(parentRunner, cancellationTokenSource)
    {
        RegisterLoadingStage(new ClearCacheLoadingStage("clear_cache_loading_stage"));
        RegisterLoadingStage(new AssetManagerLoadingStage("initialize_asset_loading_stage"));
        var updates = new CheckForCatalogUpdatesStage("check_for_catalog_update_stage", coroutineRunner);
        RegisterLoadingStage(updates);
        RegisterLoadingStage(new ApplyCatalogUpdatesStage("applying_catalog_updates", updates, coroutineRunner));
        RegisterLoadingStage(new CheckDownloadRequiredStage("main_download_size_prompt", MainContent, MainVisuals));
        RegisterLoadingStage(new AssetLoadingStage<IStaticDataDatabase>("main_content_data_loading_stage", MainContent, failSilently: false));
        var plotPoints = new AssetLoadingStage<StaticPlotPointDatabase>("main_plotpoint_data_loading_stage", PlotPoints, failSilently: true);
        RegisterLoadingStage(plotPoints);
        RegisterLoadingStage(new LoadPlotPointRegistrationStage("main_plotpoint_registration_stage", plotPoints));
    }

    private static IAssetManager Assets => PexilLoader.Instance.DependencyContainer!.Resolve<IAssetManager>();

    private static ContentInfo Main => BuildVersionService.Instance!.MainContentInto;

    private static RemoteAsset<IStaticDataDatabase> MainContent() => Assets.GetRemoteAsset<IStaticDataDatabase>(Main.staticDataId!);

    private static RemoteAsset<VisualDataDatabase> MainVisuals() => Assets.GetRemoteAsset<VisualDataDatabase>(Main.visualDataId!);

    private static RemoteAsset<StaticPlotPointDatabase> PlotPoints() =>
        Assets.GetRemoteAsset<StaticPlotPointDatabase>("PlotPoints/" + (PlayerSaveState.Instance.Root.MainSave.CurrentStage?.stageID ?? FirstStageId));
}
