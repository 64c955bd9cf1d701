namespace Veltrane;

/// <summary>Counts rewarded videos, and the tickets spent in their place. It has no texts.</summary>
public class WatchRewardAdsGoal : Goal<WatchRewardAdsGoalData>
{
    public WatchRewardAdsGoal(
        WatchRewardAdsGoalData goalData, GoalSequenceSavedData goalSequenceSavedData, IDifficultyManager difficultyManager,
        IEventManager eventManager)
        : base(goalData, goalSequenceSavedData, difficultyManager, eventManager) => CheckAmount();

    protected override void SubscribeEventListener()
    {
        Listen<RewardedVideoWatchedEvent>(OnRewardedVideoWatched);
        Listen<AdTicketConsumedEvent>(OnAdTicketConsumed);
    }

    protected void OnRewardedVideoWatched(RewardedVideoWatchedEvent rewardedVideoWatchedEvent) =>
        CountOne<RewardedVideoWatchedEvent>(OnRewardedVideoWatched);

    protected void OnAdTicketConsumed(AdTicketConsumedEvent adTicketConsumedEvent) =>
        CountOne<AdTicketConsumedEvent>(OnAdTicketConsumed);

    /// <summary>Completing the goal ends only this listener; the other one goes on telling its events.</summary>
    private void CountOne<T>(EventHandler<T> listener) where T : IEvent
    {
        _goalSequenceSavedData.Progress(1);
        if (normalizedProgress >= 1) _eventManager.UnsubscribeEventListener(listener);
        SendOnProgress();
    }
}
