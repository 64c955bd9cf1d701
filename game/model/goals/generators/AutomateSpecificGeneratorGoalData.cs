/*
 * Describes a goal about automating one business, chosen by generatorId, with the amount of 1 that
 * SpecificGeneratorGoalData gives. CreateGoal passes this object and the saved progress to a new
 * AutomateSpecificGeneratorGoal.
 */
namespace Veltrane;

public class AutomateSpecificGeneratorGoalData : SpecificGeneratorGoalData
{
    public AutomateSpecificGeneratorGoalData() { }

    public AutomateSpecificGeneratorGoalData(string id, string rewardId, string generatorId) : base(id, rewardId, generatorId) { }

    public AutomateSpecificGeneratorGoalData(AutomateSpecificGeneratorGoalData other) : base(other) { }

    public override IGoal CreateGoal(
        GoalSequenceSavedData goalSequenceSavedData, IDifficultyManager difficultyManager, IEventManager eventManager) =>
        new AutomateSpecificGeneratorGoal(this, goalSequenceSavedData, difficultyManager, eventManager);
}

public class AutomateSpecificGeneratorGoalDataAsset : GoalDataAsset<AutomateSpecificGeneratorGoalData>;
