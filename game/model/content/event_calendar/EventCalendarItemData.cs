using Core.Services.EventLeaderboards;

namespace Veltrane;

/// <summary>The game server's record of one event. Times are in epoch seconds.</summary>
public class EventCalendarItemData
{
    public string id = "";
    public string? title;
    public string? localizedTitle;
    public string? description;
    public string? localizedCompleteDescription;
    public string? localizedDescription;
    public List<string>? tips;
    public List<string>? localizedTips;
    public string? promotionalImageUrl;

    /// <summary>The background of the event's pop-up.</summary>
    public string? previewImageUrl;
    public long endTimestamp;
    public long startTimestamp;
    public bool cancelled;
    public bool paused;
    public string? announcement;

    /// <summary>The event needs a newer version of the game.</summary>
    public bool requiresUpdate;
    public EventContentInfo contentInfo = new();

    /// <summary>In the milestones' order.</summary>
    public MilestoneReward[]? rewards;
    public EventLeaderboardReward[]? leaderboardRewards;

    /// <summary>How many players are ranked together at most.</summary>
    public int leaderboardMaxBucketSize;
    public string? segmentName;
}
