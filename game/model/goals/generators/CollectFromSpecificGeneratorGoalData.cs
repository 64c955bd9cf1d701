/*
 * Describes a goal to collect from one business a number of times. It overrides the base amount of
 * 1 with its own _amount.
 */
namespace Veltrane;

public class CollectFromSpecificGeneratorGoalData : SpecificGeneratorGoalData
{
    protected int _amount;

    public CollectFromSpecificGeneratorGoalData() { }

    public CollectFromSpecificGeneratorGoalData(string id, string rewardId, string generatorId, int amount) : base(id, rewardId, generatorId) =>
        _amount = Positive(amount);

    /// <summary>
    /// Positive is applied again here, as other may come from the parameterless constructor, which
    /// leaves _amount at 0.
    /// </summary>
    public CollectFromSpecificGeneratorGoalData(CollectFromSpecificGeneratorGoalData other) : base(other) =>
        _amount = Positive(other._amount);

    public override double amount => _amount;

    public override IGoal CreateGoal(
        GoalSequenceSavedData goalSequenceSavedData, IDifficultyManager difficultyManager, IEventManager eventManager) =>
        new CollectFromSpecificGeneratorGoal(this, goalSequenceSavedData, difficultyManager, eventManager);
}

public class CollectFromSpecificGeneratorGoalDataAsset : GoalDataAsset<CollectFromSpecificGeneratorGoalData>;
