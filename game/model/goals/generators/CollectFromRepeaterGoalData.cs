/*
 * Describes a goal that counts collections from repeaters; the amount is kept by CountGoalData,
 * and CreateGoal hands this object with the saved progress to a new CollectFromRepeaterGoal.
 */
namespace Veltrane;

public class CollectFromRepeaterGoalData : CountGoalData
{
    public CollectFromRepeaterGoalData() { }

    public CollectFromRepeaterGoalData(string id, string rewardId, int amount) : base(id, rewardId, amount) { }

    public CollectFromRepeaterGoalData(CollectFromRepeaterGoalData other) : base(other) { }

    public override IGoal CreateGoal(
        GoalSequenceSavedData goalSequenceSavedData, IDifficultyManager difficultyManager, IEventManager eventManager) =>
        new CollectFromRepeaterGoal(this, goalSequenceSavedData, difficultyManager, eventManager);
}

public class CollectFromRepeaterGoalDataAsset : GoalDataAsset<CollectFromRepeaterGoalData>;
