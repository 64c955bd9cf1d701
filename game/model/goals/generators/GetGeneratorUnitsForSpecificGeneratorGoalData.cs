/*
 * Describes a goal for a number of units of one business, with its own amount in place of the base
 * amount of 1. The goal gets this object itself and finds the business by its generatorId.
 */
namespace Veltrane;

public class GetGeneratorUnitsForSpecificGeneratorGoalData : SpecificGeneratorGoalData
{
    protected int _amount;

    public GetGeneratorUnitsForSpecificGeneratorGoalData() { }

    public GetGeneratorUnitsForSpecificGeneratorGoalData(string id, string rewardId, string generatorId, int amount)
        : base(id, rewardId, generatorId) =>
        _amount = Positive(amount);

    /// <summary>
    /// Positive is applied to the copied amount too, which is 0 if other was never filled.
    /// </summary>
    public GetGeneratorUnitsForSpecificGeneratorGoalData(GetGeneratorUnitsForSpecificGeneratorGoalData other) : base(other) =>
        _amount = Positive(other._amount);

    public override double amount => _amount;

    public override IGoal CreateGoal(
        GoalSequenceSavedData goalSequenceSavedData, IDifficultyManager difficultyManager, IEventManager eventManager) =>
        new GetGeneratorUnitsForSpecificGeneratorGoal(this, goalSequenceSavedData, difficultyManager, eventManager);
}

public class GetGeneratorUnitsForSpecificGeneratorGoalDataAsset : GoalDataAsset<GetGeneratorUnitsForSpecificGeneratorGoalData>;
