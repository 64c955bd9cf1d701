using Core.Services.EventLeaderboards;

namespace Veltrane;

/// <summary>
/// What an event pays out, and when each of its milestones was completed. Event ends and completion times are in
/// epoch milliseconds.
/// </summary>
public interface IEventSettings
{
    IEventSettingsData eventSettingsData { get; }

    IEventSettingsSavedData eventSettingsSavedData { get; }

    /// <summary>Takes the data id of the content that is being loaded, and listens to its load.</summary>
    void Load(string? currentContentId);

    void Clear();

    bool CanCompleteMilestone(string milestoneId);

    /// <summary>Notes that the milestone is complete now. An unknown one is reported.</summary>
    void CompleteMilestone(string milestoneId);

    /// <summary>The milestone's reward. Only where the rewards are claimed; throws when there is none.</summary>
    MilestoneRewardTarget GetMilestoneRewardPair(string milestoneId);

    /// <summary>Takes over what the server pays, in the milestones' order.</summary>
    void SetMilestoneRewards(MilestoneReward[] milestoneRewards);

    /// <summary>The time may lie ahead. An unknown milestone is reported.</summary>
    void SetMilestoneCompletionTime(string milestoneId, long timestampInMilliseconds);

    bool CanClaimRewards(string? contentId, long eventEndTimestampInMilliseconds);

    /// <summary>Pays the rewards. Where that is not allowed, it is reported and nothing is paid.</summary>
    void ClaimRewards(string? contentId, long eventEndTimestampInMilliseconds);

    /// <summary>What the milestones earned that were complete when the event ended.</summary>
    CurrencyAmount[] GetRewards(long eventEndTimestampInMilliseconds);

    void SetLeaderboardRewards(EventLeaderboardReward[]? leaderboardRewards);

    EventLeaderboardReward[] GetLeaderboardRewards();

    /// <summary>Throws for a currency that no tier pays.</summary>
    ICurrency? GetLeaderboardRewardCurrency(string currencyId);

    /// <summary>Makes the milestones' reward currencies available, where the rewards are claimed.</summary>
    void UnlockRewards();

    /// <summary>What the player has of an event's currency, together with the goals that were reached but not claimed: there is no coming back for them.</summary>
    double GetLeftoverAmount(string eventCurrencyId);

    /// <summary>What the player's event currency is worth in that currency.</summary>
    double GetCurrencyRewardAmount(string rewardCurrencyId);

    /// <summary>Notes that the player has seen that the event runs.</summary>
    void SetEventOffered();

    /// <summary>Keeps the tiers with their ranks worked out anew.</summary>
    void UpdateEventLeaderboardRewards(EventLeaderboardReward[] rewards);
}
