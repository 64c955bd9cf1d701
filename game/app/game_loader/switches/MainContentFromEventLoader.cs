using Core.Loading.AssetLoading;
using Core.Loading.ContentLoading.LoadingStages;
using Core.Loading.PlotPointLoading;
using Services.AssetBundles;
using Veltrane;

namespace Core.Loading.ContentLoading;

/// <summary>From an event back to the main game.</summary>
public class MainContentFromEventLoader : LoadingStageRunner
{
    public MainContentFromEventLoader(IAssetManager assetManager, IEventCalendar eventCalendar, CancellationTokenSource? cancellationTokenSource = null)
        : base(cancellationTokenSource)
    {
        RegisterLoadingStage(new UnloadPlotPointDataStage("event_plotpoint_unloading_stage"));
        RegisterLoadingStage(new ReleaseAssetLoadingStage<StaticPlotPointDatabase>(
            "event_plotpoint_data_release_stage", () => EventContentLoader.PlotPointsOf(assetManager, eventCalendar), failSilently: true));
        RegisterLoadingStage(new UnloadEventContentLoadingStage("event_content_unloading_stage", assetManager, eventCalendar));
        RegisterLoadingStage(new StartMainContentLoadingStage("main_content_loading_stage"));
    }
}
