/*
 * Describes a goal for a total number of units. The amount is the sum over all businesses, not a
 * number for each, so one business alone can supply it.
 */
namespace Veltrane;

public class GetTotalGeneratorUnitsGoalData : CountGoalData
{
    public GetTotalGeneratorUnitsGoalData() { }

    public GetTotalGeneratorUnitsGoalData(string id, string rewardId, int amount) : base(id, rewardId, amount) { }

    public GetTotalGeneratorUnitsGoalData(GetTotalGeneratorUnitsGoalData other) : base(other) { }

    public override IGoal CreateGoal(
        GoalSequenceSavedData goalSequenceSavedData, IDifficultyManager difficultyManager, IEventManager eventManager) =>
        new GetTotalGeneratorUnitsGoal(this, goalSequenceSavedData, difficultyManager, eventManager);
}

public class GetTotalGeneratorUnitsGoalDataAsset : GoalDataAsset<GetTotalGeneratorUnitsGoalData>;
