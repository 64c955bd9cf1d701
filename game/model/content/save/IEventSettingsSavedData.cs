namespace Veltrane;

public interface IEventSettingsSavedData
{
    MilestoneCompletionInfo?[]? milestoneCompletionInfo { get; }

    /// <summary>The running event has been presented to the player.</summary>
    bool offered { get; }
    bool rewardsClaimed { get; set; }

    /// <summary>Sets the milestone's time, in milliseconds since 1970. An unknown milestone changes nothing.</summary>
    void CompleteMilestone(string milestoneId, long completionTime);
    void SetRewardsClaimable();
    void SetOffered();

    /// <summary>The last known balance, 0 when none was seen.</summary>
    double GetEventCurrencyAmount(string currencyId);
    void Reset();
}
