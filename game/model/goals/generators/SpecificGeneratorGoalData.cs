/*
 * Holds the id of the one business a goal is about and sets the amount to 1, which suits goals
 * that happen once; subclasses that count override it.
 */
namespace Veltrane;

/// <summary>A goal about one business.</summary>
public abstract class SpecificGeneratorGoalData : GoalData
{
    [GuidReference(typeof(IGeneratorData))]
    protected string _generatorId = null!;

    protected SpecificGeneratorGoalData() { }

    protected SpecificGeneratorGoalData(string id, string rewardId, string generatorId) : base(id, rewardId) =>
        _generatorId = generatorId;

    protected SpecificGeneratorGoalData(SpecificGeneratorGoalData other) : base(other) => _generatorId = other._generatorId;

    public string generatorId => _generatorId;

    public override double amount => 1;
}
