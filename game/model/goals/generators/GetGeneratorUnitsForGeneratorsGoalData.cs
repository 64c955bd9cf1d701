/*
 * Describes a goal with two numbers: the units one business must own, and how many businesses must
 * own them. The goal takes the second as its target and tests single businesses against the first.
 */
namespace Veltrane;

public class GetGeneratorUnitsForGeneratorsGoalData : GoalData
{
    /// <summary>The units that a business must have.</summary>
    protected int _individualAmount;

    /// <summary>How many businesses must have them.</summary>
    protected int _generatorAmount;

    public GetGeneratorUnitsForGeneratorsGoalData() { }

    public GetGeneratorUnitsForGeneratorsGoalData(string id, string rewardId, int individualAmount, int generatorAmount)
        : base(id, rewardId)
    {
        _individualAmount = Positive(individualAmount);
        _generatorAmount = Positive(generatorAmount);
    }

    public GetGeneratorUnitsForGeneratorsGoalData(GetGeneratorUnitsForGeneratorsGoalData other) : base(other)
    {
        // Both numbers pass through Positive again, because other may come from the parameterless
        // constructor and still hold zeros.
        _individualAmount = Positive(other._individualAmount);
        _generatorAmount = Positive(other._generatorAmount);
    }

    /// <summary>
    /// The units per business, so it isn't the number that the progress runs up to.
    /// </summary>
    public override double amount => _individualAmount;

    public int generatorAmount => _generatorAmount;

    public override IGoal CreateGoal(
        GoalSequenceSavedData goalSequenceSavedData, IDifficultyManager difficultyManager, IEventManager eventManager) =>
        new GetGeneratorUnitsForGeneratorsGoal(this, goalSequenceSavedData, difficultyManager, eventManager);
}

public class GetGeneratorUnitsForGeneratorsGoalDataAsset : GoalDataAsset<GetGeneratorUnitsForGeneratorsGoalData>;
