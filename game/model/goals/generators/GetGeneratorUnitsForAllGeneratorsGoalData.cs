/*
 * Describes the goal for units of every business. The amount is what each business must own; the
 * number of businesses isn't stored here, as the goal takes it from the stage it is given.
 */
namespace Veltrane;

public class GetGeneratorUnitsForAllGeneratorsGoalData : CountGoalData
{
    public GetGeneratorUnitsForAllGeneratorsGoalData() { }

    public GetGeneratorUnitsForAllGeneratorsGoalData(string id, string rewardId, int amount) : base(id, rewardId, amount) { }

    public GetGeneratorUnitsForAllGeneratorsGoalData(GetGeneratorUnitsForAllGeneratorsGoalData other) : base(other) { }

    public string GoalTitle => "Get customers";

    public override IGoal CreateGoal(
        GoalSequenceSavedData goalSequenceSavedData, IDifficultyManager difficultyManager, IEventManager eventManager) =>
        new GetGeneratorUnitsForAllGeneratorsGoal(this, goalSequenceSavedData, difficultyManager, eventManager);
}

public class GetGeneratorUnitsForAllGeneratorsGoalDataAsset : GoalDataAsset<GetGeneratorUnitsForAllGeneratorsGoalData>;
