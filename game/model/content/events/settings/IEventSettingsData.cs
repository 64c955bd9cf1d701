using Core.Services.EventLeaderboards;

namespace Veltrane;

/// <summary>The rewards of a timed event and where they can be claimed.</summary>
public interface IEventSettingsData : IStaticData
{
    /// <summary>The data id of the event's content.</summary>
    string eventContentId { get; }

    /// <summary>The data id of the content in which the rewards are claimed.</summary>
    string claimInContentId { get; }

    EventCurrencyRewardPair[] currencyRewards { get; }

    /// <summary>One for each milestone, in their order.</summary>
    MilestoneRewardTarget[] milestoneRewardTargets { get; }

    /// <summary>The leaderboard's tiers as the server last gave them.</summary>
    EventLeaderboardReward[] eventLeaderboardRewards { get; set; }

    /// <summary>What the milestone earns. Throws when it earns nothing.</summary>
    CurrencyAmount GetMappedCurrencyReward(string milestoneId);

    /// <summary>The exchange that pays the currency. Throws when there is none.</summary>
    EventCurrencyRewardPair GetCurrencyRewardPair(string rewardCurrencyId);

    IEventSettingsSavedData CreateSavedData();
}
