namespace Core.Services.EventLeaderboards;

/// <summary>One reward tier of an event's leaderboard.</summary>
public class EventLeaderboardReward
{
    /// <summary>The share of the players, counted from the top, down to which the tier reaches.</summary>
    public float minLeaderboardRank;
    public string? rewardVisual;
    public string? originalRewardVisual;
    public EventLeaderboardCurrencyAmount[] rewards = [];

    // The tier's ranks among as many players as there are now.
    public int absoluteMinRank;
    public int absoluteMaxRank;

    public override string ToString() => $"rewardVisual={rewardVisual} | #rewards={rewards.Length}";
}
