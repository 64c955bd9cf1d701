/*
 * Holds the settings of a goal that counts claimed goals and builds the running goal from them; it
 * adds no fields to those of its base.
 */
namespace Veltrane;

public class CompleteGoalsTypeGoalData : AmountGoalData
{
    public CompleteGoalsTypeGoalData() { }

    public CompleteGoalsTypeGoalData(string id, string rewardId, double amount) : base(id, rewardId, amount) { }

    public CompleteGoalsTypeGoalData(CompleteGoalsTypeGoalData other) : base(other) { }

    /// <summary>
    /// True for each record of this type, whatever its fields hold.
    /// </summary>
    public override bool isContentSpecific => true;

    public override IGoal CreateGoal(
        GoalSequenceSavedData goalSequenceSavedData, IDifficultyManager difficultyManager, IEventManager eventManager) =>
        new CompleteGoalsTypeGoal(this, goalSequenceSavedData, difficultyManager, eventManager);
}

public class CompleteGoalsTypeGoalDataAsset : GoalDataAsset<CompleteGoalsTypeGoalData>;
