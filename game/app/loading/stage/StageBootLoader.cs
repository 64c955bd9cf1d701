/*
 * Registers its stages in the constructor: clear the tutorial data, release the previous asset,
 * load the current one, register it and, if wanted, load the stage itself. The loading and
 * registration stages are linked by a shared object. LoadAsync first reports the level to
 * analytics, then leaves the run to the base class.
 */
using Core.Analytics;
using Core.Loading.AssetLoading;
using Core.Loading.ContentLoading.LoadingStages;
using Core.Loading.PlotPointLoading;
using Core.Utils;
using Services.AssetBundles;
using Veltrane;

namespace Core.Loading.StageLoading;

/// <summary>
/// Puts the current stage's tutorials in place of the last stage's and, unless only that is wanted, loads the stage and shows
/// the main screen. Made right before it runs: it knows the stages of that moment.
/// </summary>
public class StageBootLoader : LoadingStageRunner
{
    private readonly IContent _content;

    public StageBootLoader(CoroutineRunner? coroutineRunner, CancellationTokenSource? cancellationTokenSource, bool onlyPlotPoints)
        : base(cancellationTokenSource)
    {
        DependencyContainer services = PexilLoader.Instance.DependencyContainer!;
        _content = services.Resolve<IContent>();
        string? stageId = _content.currentStageId;
        // Both uses hand this over inside a lambda, so looking up the asset is left to the stage
        // that receives it.
        RemoteAsset<StaticPlotPointDatabase> PlotPoints(string? id) =>
            services.Resolve<IAssetManager>().GetRemoteAsset<StaticPlotPointDatabase>("PlotPoints/" + id);

        // Copied now, so the release stage keeps to this id even if the content moves on before it
        // runs.
        string? previousStageId = _content.previousStageId;
        RegisterLoadingStage(new UnloadPlotPointDataStage("main_unload_plotpoint_data_stage"));
        RegisterLoadingStage(new ReleaseAssetLoadingStage<StaticPlotPointDatabase>(
            "main_plotpoint_data_release_stage", () => PlotPoints(previousStageId), failSilently: true));
        // Kept in a variable because the registration stage reads Success and RemoteAsset from
        // this very object.
        var plotPoints = new AssetLoadingStage<StaticPlotPointDatabase>(
            "main_plotpoint_data_loading_stage_" + stageId, () => PlotPoints(stageId), failSilently: true);
        RegisterLoadingStage(plotPoints);
        RegisterLoadingStage(new LoadPlotPointRegistrationStage("main_plotpoint_registration_stage_" + stageId, plotPoints));
        if (!onlyPlotPoints)
            RegisterLoadingStage(new LoadStageLoadingStage("main_stage_loading_stage_" + stageId, services.Resolve<ScreenManager>()));
    }

    public override Task LoadAsync()
    {
        AnalyticsMediator.Report(platform => platform.OnLevelLoading(_content.currentStageIndex, _content.contentData.id));
        return base.LoadAsync();
    }
}
