/*
 * Holds the settings of a goal that counts event milestones, with no field beyond those of its
 * base, and builds the running goal from them.
 */
namespace Veltrane;

public class CompleteMilestonesTypeGoalData : AmountGoalData
{
    public CompleteMilestonesTypeGoalData() { }

    public CompleteMilestonesTypeGoalData(string id, string rewardId, double amount) : base(id, rewardId, amount) { }

    public CompleteMilestonesTypeGoalData(CompleteMilestonesTypeGoalData other) : base(other) { }

    public override bool isContentSpecific => true;

    /// <summary>
    /// The goal gets this record itself, not a copy.
    /// </summary>
    public override IGoal CreateGoal(
        GoalSequenceSavedData goalSequenceSavedData, IDifficultyManager difficultyManager, IEventManager eventManager) =>
        new CompleteMilestonesTypeGoal(this, goalSequenceSavedData, difficultyManager, eventManager);
}

public class CompleteMilestonesTypeGoalDataAsset : GoalDataAsset<CompleteMilestonesTypeGoalData>;
