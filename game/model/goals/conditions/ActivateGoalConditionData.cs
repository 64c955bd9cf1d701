/*
 * Ties a condition to the id of one goal and creates the ActivateGoalCondition that compares
 * active goals with that id.
 */
namespace Veltrane;

public interface IActivateGoalConditionData : IConditionData
{
    string goalId { get; }
}

public class ActivateGoalConditionData : ConditionData, IActivateGoalConditionData
{
    [GuidReference(typeof(IGoalData))]
    private string _goalId = null!;

    public string goalId => _goalId;

    public override ICondition CreateCondition() => new ActivateGoalCondition(this, ConditionSaveData);
}

public class ActivateGoalConditionDataAsset : ConditionDataAsset<ActivateGoalConditionData>;
