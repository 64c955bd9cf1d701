namespace Veltrane;

public interface ITimedRewardsManager
{
    /// <summary>Replaces a timed reward of the same id.</summary>
    void RegisterTimedReward(ITimedReward timedReward);

    void RegisterTimedRewards(ITimedReward[] timedRewards);

    /// <summary>Nothing, after an exception event, for an unknown id.</summary>
    ITimedReward? GetTimedReward(string timedRewardId);
}
