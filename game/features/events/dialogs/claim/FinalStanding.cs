using Core.Services.EventLeaderboards;
using static Core.Services.EventLeaderboards.EventLeaderboardsManager;

namespace UI.Modals.EventModals;

/// <summary>How an event's leaderboard has ended. The dialogs of the claim hand it on, for the event may be gone before the last one.</summary>
/// <param name="Entry">The player's own.</param>
/// <param name="Rewards">The tiers that have places.</param>
public sealed record FinalStanding(List<LeaderboardEntry> Leaderboard, LeaderboardEntry Entry, EventLeaderboardReward[] Rewards)
{
    /// <summary>The place of the player's tier among those; -1 without one.</summary>
    public int RankIndex => Array.IndexOf(Rewards, Entry.Reward);

    /// <summary>Ranks the held leaderboard. Null when there is none, or the player isn't on it.</summary>
    public static FinalStanding? Of(EventLeaderboardsManager leaderboards)
    {
        List<LeaderboardEntry> entries = leaderboards.RecalculateLeaderboard();
        if (entries.Find(entry => entry.You) is not { } own) return null;
        // From here on, the tier that was won is shown as the player's very place.
        if (own.Reward is { } won) won.absoluteMinRank = won.absoluteMaxRank = own.Rank;
        return new FinalStanding(entries, own, Array.FindAll(leaderboards.RankedRewards, tier => tier.HasPlaces));
    }
}
