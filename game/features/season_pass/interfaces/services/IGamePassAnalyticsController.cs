namespace Features.GamePass;

/// <summary>Reports the moments of a pass.</summary>
public interface IGamePassAnalyticsController
{
    void OnGamepassStateUpdated(IGamePassState state);

    /// <summary>From here on, events are reported for the data manager's current template.</summary>
    void Initialize();

    void OnClaimTask(ITask task);

    void OnStartTask(ITask task);

    void OnRewardStart(int tier, ITrack track);

    void OnRewardEnd(int tier, ITrack track);

    void OnClaimReward(IRewardObject? rewardObject, int tier, ITrack track);

    void OnPremiumUnlocked(ITrack track);

    void OnFinalize(int milestoneReachedValue, int prizesUnlockedValue, int unclaimedPrizesValue);

    void OnFtueStart(bool isOnMap);

    void OnFtueEnd(bool isOnMap);
}
