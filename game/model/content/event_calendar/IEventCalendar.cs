namespace Veltrane;

public interface IEventCalendar
{
    /// <summary>The scheduled or running event, if there is one.</summary>
    IEventCalendarItem? CurrentEventCalendarItem { get; }

    /// <summary>Where the claim flow keeps the event whose rewards it is paying.</summary>
    IEventCalendarItem? CompletedEventCalendarItem { get; set; }

    bool HasCalendarEventItem { get; }

    void ClearCalendarItem();

    void ClearEventSaveData();

    bool HasRewardsToClaim();
}
