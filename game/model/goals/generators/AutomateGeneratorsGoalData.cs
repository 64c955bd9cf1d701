/*
 * Holds the number of generators to automate and creates the AutomateGeneratorsGoal that counts
 * them.
 */
namespace Veltrane;

public class AutomateGeneratorsGoalData : CountGoalData
{
    public AutomateGeneratorsGoalData() { }

    public AutomateGeneratorsGoalData(string id, string rewardId, int amount) : base(id, rewardId, amount) { }

    /// <summary>
    /// Adds no fields of its own, so the base copies everything; a new field would have to be
    /// copied here.
    /// </summary>
    public AutomateGeneratorsGoalData(AutomateGeneratorsGoalData other) : base(other) { }

    public override IGoal CreateGoal(
        GoalSequenceSavedData goalSequenceSavedData, IDifficultyManager difficultyManager, IEventManager eventManager) =>
        new AutomateGeneratorsGoal(this, goalSequenceSavedData, difficultyManager, eventManager);
}

public class AutomateGeneratorsGoalDataAsset : GoalDataAsset<AutomateGeneratorsGoalData>;
