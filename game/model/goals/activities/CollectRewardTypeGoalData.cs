/*
 * Adds to the base's settings the id of the reward whose grants count, and builds the running goal
 * from them.
 */
namespace Veltrane;

public class CollectRewardTypeGoalData : AmountGoalData
{
    /// <summary>The reward whose grants count.</summary>
    [GuidReference(typeof(IRewardData))]
    protected string _targetRewardId = null!;

    public CollectRewardTypeGoalData() { }

    public CollectRewardTypeGoalData(string id, string rewardId, string targetRewardId, double amount) : base(id, rewardId, amount) =>
        _targetRewardId = targetRewardId;

    public CollectRewardTypeGoalData(CollectRewardTypeGoalData other) : base(other) => _targetRewardId = other._targetRewardId;

    public string targetRewardId => _targetRewardId;

    /// <summary>
    /// The goal comes back without its reward: the caller has to find the one with targetRewardId
    /// and pass it to SetTargetReward before activating.
    /// </summary>
    public override IGoal CreateGoal(
        GoalSequenceSavedData goalSequenceSavedData, IDifficultyManager difficultyManager, IEventManager eventManager) =>
        new CollectRewardTypeGoal(this, goalSequenceSavedData, difficultyManager, eventManager);
}

public class CollectRewardTypeGoalDataAsset : GoalDataAsset<CollectRewardTypeGoalData>;
