using Core.Services.EventLeaderboards;

namespace Veltrane;

/// <summary>The timed event that is being played. A new one replaces it when the event is cleared.</summary>
public class EventSaveData : BaseSaveData
{
    public EventContentSavedData ContentSavedData = new();
    public EventLeaderboardsSaveData LeaderboardsSaveData = new();

    /// <summary>When the event ends, in seconds since 1970. 0 before it was entered.</summary>
    public long EndTimestamp;

    /// <summary>The event badge on the footer's social button has been cleared.</summary>
    public bool EntryNotificationSeen;

    /// <summary>Carried along for the server; the game never sets it.</summary>
    public string EventSegment = "";
    public bool EventTipsSeen;

    public int CurrentMilestoneIndex => ContentSavedData.milestoneIndex;

    public float CurrentMilestonePercentComplete => ContentSavedData.milestonePercentComplete;

    public int DisplayedMilestoneIndex => ContentSavedData.displayedMilestoneIndex;

    public override void Cleanup()
    {
        ContentSavedData = null!;
        LeaderboardsSaveData = null!;
        EntryNotificationSeen = false;
        EventTipsSeen = false;
        base.Cleanup();
    }
}
