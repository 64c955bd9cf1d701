/*
 * Holds how many claimed goals a StageGoalCountCondition needs at least, and creates that
 * condition.
 */
namespace Veltrane;

public class StageGoalCountConditionData : ConditionData
{
    private int goalCount;

    public int GoalCount => goalCount;

    public override ICondition CreateCondition() => new StageGoalCountCondition(this, ConditionSaveData);
}

public class StageGoalCountConditionDataAsset : ConditionDataAsset<StageGoalCountConditionData>;
