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

    /// <summary>False where there are too few players for the tier's share.</summary>
    public bool HasPlaces => absoluteMinRank >= 1 && absoluteMaxRank >= 1;

    /// <summary>
    /// Gives the tiers, best first, their ranks among so many players. Those that have places get the first pictures in turn, so that
    /// the best of them looks like the best of all.
    /// </summary>
    public static void ShareOut(EventLeaderboardReward[] tiers, int players)
    {
        if (tiers is [{ originalRewardVisual: null or "" }, ..])
        {
            foreach (EventLeaderboardReward tier in tiers) tier.originalRewardVisual = tier.rewardVisual;
        }

        int before = 0, pictures = 0;
        foreach (EventLeaderboardReward tier in tiers)
        {
            int reach = Math.Max(tier.PlacesAmong(players), 0);
            tier.absoluteMaxRank = before > 0 ? Math.Max(reach, before + 1) : reach;
            tier.absoluteMinRank = tier.absoluteMaxRank > 0 ? before + 1 : 0;
            if (tier.HasPlaces) tier.rewardVisual = tiers[pictures++].originalRewardVisual;
            before = reach;
        }
    }

    /// <summary>The places of this tier and all better ones. In single precision: 0.7 of 10 is 7, where in double it would be 6.</summary>
    public int PlacesAmong(int players) => (int)MathF.Floor(minLeaderboardRank * players);

    public override string ToString() => $"rewardVisual={rewardVisual} | #rewards={rewards.Length}";
}
