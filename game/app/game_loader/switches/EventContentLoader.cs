using Core.Loading.AssetLoading;
using Core.Loading.ContentLoading.LoadingStages;
using Core.Loading.PlotPointLoading;
using Services.AssetBundles;
using Veltrane;

namespace Core.Loading.ContentLoading;

/// <summary>From the main game into the calendar's event. An event can do without tutorials, but not without its data and looks.</summary>
public class EventContentLoader : LoadingStageRunner
{
    public EventContentLoader(IAssetManager assetManager, IEventCalendar eventCalendar, CancellationTokenSource? cancellationTokenSource = null)
        : base(cancellationTokenSource)
    {
        string? mainStageId = PexilLoader.Instance.CurrentContent!.currentStageId;
        RemoteAsset<T> OfEvent<T>(Func<ContentInfo, string?> key) where T : class =>
            assetManager.GetRemoteAsset<T>(key(StartEventContentLoadingStage.EventOf(eventCalendar).ContentInfo)!);

        RegisterLoadingStage(new UnloadPlotPointDataStage("main_unload_plotpoint_data_stage"));
        RegisterLoadingStage(new ReleaseAssetLoadingStage<StaticPlotPointDatabase>(
            "main_plotpoint_data_release_stage", () => assetManager.GetRemoteAsset<StaticPlotPointDatabase>("PlotPoints/" + mainStageId), failSilently: true));
        RegisterLoadingStage(new AssetLoadingStage<EventVisualDataDatabase>(
            "event_visual_data_loading_stage", () => OfEvent<EventVisualDataDatabase>(info => info.visualDataId), failSilently: false));
        RegisterLoadingStage(new AssetLoadingStage<IStaticDataDatabase>(
            "event_content_data_loading_stage", () => OfEvent<IStaticDataDatabase>(info => info.staticDataId), failSilently: false));
        var plotPoints = new AssetLoadingStage<StaticPlotPointDatabase>(
            "event_plotpoint_data_loading_stage", () => PlotPointsOf(assetManager, eventCalendar), failSilently: true);
        RegisterLoadingStage(plotPoints);
        RegisterLoadingStage(new LoadEventPlotPointRegistrationStage("event_plotpoint_registration_stage", plotPoints));
        RegisterLoadingStage(new StartEventContentLoadingStage("event_content_loading_stage", eventCalendar));
    }

    /// <summary>The event's tutorials. Without an event, or where it names none, it is an asset that doesn't exist.</summary>
    internal static RemoteAsset<StaticPlotPointDatabase> PlotPointsOf(IAssetManager assetManager, IEventCalendar eventCalendar) =>
        assetManager.GetRemoteAsset<StaticPlotPointDatabase>(
            eventCalendar.CurrentEventCalendarItem?.ContentInfo.plotPointDataId is { Length: > 0 } key ? key : "PlotPoints/none");
}
