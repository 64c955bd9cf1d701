namespace Veltrane;

/// <summary>Knows which timed event is on.</summary>
public interface IEventCalendar
{
    /// <summary>The scheduled or running event, if there is one.</summary>
    IEventCalendarItem? CurrentEventCalendarItem { get; }

    /// <summary>Where the claim flow keeps the event whose rewards it is paying.</summary>
    IEventCalendarItem? CompletedEventCalendarItem { get; set; }

    bool HasCalendarEventItem { get; }

    /// <summary>Takes the server's record. Before a content has been loaded it waits for that.</summary>
    void SetCalendarItem(EventCalendarItemData calendarItemData);

    /// <summary>The server has no event.</summary>
    void ClearCalendarItem();

    /// <summary>Throws away the player's progress in the current event.</summary>
    void ClearEventSaveData();

    /// <summary>Whether the current event, of which there must be one, has ended with something left to claim.</summary>
    bool HasRewardsToClaim();
}
