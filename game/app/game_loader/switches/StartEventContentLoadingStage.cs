using Core.Analytics;
using Veltrane;

namespace Core.Loading.ContentLoading.LoadingStages;

/// <summary>Restarts the game with the calendar's event.</summary>
public class StartEventContentLoadingStage(string name, IEventCalendar eventCalendar)
    : ContentSwitchStage(name, "Start event content loading stage failed")
{
    internal static IEventCalendarItem EventOf(IEventCalendar calendar) =>
        calendar.CurrentEventCalendarItem ?? throw new InvalidOperationException("Cannot start event content when no calendar event is running");

    protected override async Task Run(CancellationToken cancellationToken)
    {
        IEventCalendarItem item = EventOf(eventCalendar);
        if (!PlayerSaveState.Instance.Root.EventSave.ContentSavedData.hasStarted)
            AnalyticsMediator.Report(platform => platform.OnEventStart(item));
        await PexilLoader.Instance.RestartGame(item.ContentInfo, cancellationToken);
        AnalyticsMediator.Report(platform => platform.OnEventJoin(item));
        SetProgress(100);
    }
}
