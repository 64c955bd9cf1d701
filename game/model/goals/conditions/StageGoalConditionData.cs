/*
 * Names the goal that a StageGoalCondition looks up on its stage, and creates that condition with
 * its saved state.
 */
namespace Veltrane;

public interface IStageGoalConditionData : IConditionData
{
    string GoalId { get; }
}

public class StageGoalConditionData : ConditionData, IStageGoalConditionData
{
    [GuidReference(typeof(IGoalData))]
    private string _goalId = null!;

    public string GoalId => _goalId;

    public override ICondition CreateCondition() => new StageGoalCondition(this, ConditionSaveData);
}

public class StageGoalConditionDataAsset : ConditionDataAsset<StageGoalConditionData>;
