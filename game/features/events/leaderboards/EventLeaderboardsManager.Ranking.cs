using Veltrane;

namespace Core.Services.EventLeaderboards;

// Ranking. Players report at different times, so the device first works out what each has earned by now.
public partial class EventLeaderboardsManager
{
    /// <summary>The tiers as the last ranking left them. The event's own are replaced with every answer of the server.</summary>
    public EventLeaderboardReward[] RankedRewards { get; private set; } = [];

    /// <summary>Sorts the held leaderboard and gives each entry its rank and tier. Without one it is an empty list.</summary>
    public List<LeaderboardEntry> RecalculateLeaderboard()
    {
        if (GetCurrentLeaderboard() is not { } entries || CurrentEvent is not { } item) return [];
        long end = Math.Min(TimerUtil.NowMs, item.EndTimestampInMilliseconds);
        for (int i = 0; i < entries.Count; i++)
        {
            // The last state before the end reaches to the end by itself. What is earned after it doesn't count.
            if (entries[i].You && _entityStats.IsInEvent && item.SecondsUntilEnd > 0) entries[i] = GetMyLeaderboardState() ?? entries[i];
            Project(entries[i], end);
        }
        entries.Sort((one, other) => other.ProjectedCurrency.CompareTo(one.ProjectedCurrency));

        RankedRewards = ReProcessLeaderboardRewards(LeaderboardRewards);
        for (int i = 0; i < entries.Count; i++) Place(entries[i], i + 1);
        return entries;
    }

    /// <summary>Turns the tiers' shares into ranks among the held leaderboard's players.</summary>
    public EventLeaderboardReward[] ReProcessLeaderboardRewards(EventLeaderboardReward[] rewards)
    {
        EventLeaderboardReward.ShareOut(rewards, GetCurrentLeaderboard()?.Count ?? 0);
        CurrentEvent?.EventSettings.UpdateEventLeaderboardRewards(rewards);
        return rewards;
    }

    /// <summary>Where the entry's tier stands among those that have places: 0 is the best, below 0 is none. Null when no tier has any.</summary>
    public int? GetRankTier(LeaderboardEntry entry) =>
        RankedRewards.Count(tier => tier.HasPlaces) is > 0 and int placed ? placed + entry.RewardIndex - RankedRewards.Length : null;

    private void Project(LeaderboardEntry entry, long end)
    {
        entry.Name ??= "Unknown Player";
        PayoutProjection[] projections = entry.Projections ??= [];
        entry.ProjectedCurrency = entry.TotalEarnedCurrency + _projectionCalculator.CalculateEarningsByTime(projections, entry.SaveTime, end);
    }

    private void Place(LeaderboardEntry entry, int rank)
    {
        entry.Rank = rank;
        entry.RewardIndex = Array.FindLastIndex(RankedRewards, tier => tier.HasPlaces && tier.absoluteMinRank <= rank && rank <= tier.absoluteMaxRank);
        entry.Reward = RankedRewards.ElementAtOrDefault(entry.RewardIndex);
        if (entry.You) (SaveData.LastKnownRank, SaveData.LastKnownReward) = (rank, entry.RewardIndex);
    }
}
