using Core.Analytics;
using Veltrane;

namespace Core.Loading.ContentLoading.LoadingStages;

/// <summary>Restarts the game with the calendar's event.</summary>
public class StartEventContentLoadingStage(string name, IEventCalendar eventCalendar)
    : ContentSwitchStage(name, "Start event content loading stage failed")
{
    /// <summary>Only one that runs: the next one may be announced by now.</summary>
    internal static IEventCalendarItem EventOf(IEventCalendar calendar) =>
        calendar.CurrentEventCalendarItem is { Running: true } item ? item : throw new NoRunningEventException();

    protected override async Task Run(CancellationToken cancellationToken)
    {
        IEventCalendarItem item = EventOf(eventCalendar);
        // It was kept in case the clock was wrong for a moment only.
        if (PlayerSaveState.Instance.Root.EventSave.ContentSavedData.contentInfo.id is { Length: > 0 } played && played != item.ContentInfo.id)
            eventCalendar.ClearEventSaveData();
        PlayerSaveState.Instance.Root.EventSave.EndTimestamp = item.EndTimestamp;
        if (!PlayerSaveState.Instance.Root.EventSave.ContentSavedData.hasStarted)
            AnalyticsMediator.Report(platform => platform.OnEventStart(item));
        await PexilLoader.Instance.RestartGame(item.ContentInfo, cancellationToken);
        AnalyticsMediator.Report(platform => platform.OnEventJoin(item));
        SetProgress(100);
    }
}

/// <summary>The event ended on the way into it, or was paused.</summary>
public class NoRunningEventException() : InvalidOperationException("Cannot start event content when no calendar event is running");
