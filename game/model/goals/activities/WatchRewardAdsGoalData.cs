/*
 * Holds the settings of a goal that counts rewarded videos and ad tickets, and builds the running
 * goal from them.
 */
namespace Veltrane;

public class WatchRewardAdsGoalData : CountGoalData
{
    public WatchRewardAdsGoalData() { }

    /// <summary>
    /// One amount covers both kinds: with a target of 5, three videos and two tickets complete the
    /// goal.
    /// </summary>
    public WatchRewardAdsGoalData(string id, string rewardId, int amount) : base(id, rewardId, amount) { }

    public WatchRewardAdsGoalData(WatchRewardAdsGoalData other) : base(other) { }

    public override IGoal CreateGoal(
        GoalSequenceSavedData goalSequenceSavedData, IDifficultyManager difficultyManager, IEventManager eventManager) =>
        new WatchRewardAdsGoal(this, goalSequenceSavedData, difficultyManager, eventManager);
}

public class WatchRewardAdsGoalDataAsset : GoalDataAsset<WatchRewardAdsGoalData>;
