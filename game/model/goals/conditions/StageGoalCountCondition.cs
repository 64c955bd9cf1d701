namespace Veltrane;

/// <summary>So many goals of the condition's stage have been claimed.</summary>
public class StageGoalCountCondition(StageGoalCountConditionData conditionData, ConditionSavedData savedData)
    : StageGoalsCondition(conditionData, savedData)
{
    private readonly StageGoalCountConditionData _stageGoalCountConditionData = conditionData;

    protected override bool IsReached(IStage stage) =>
        stage.stageSavedData.GetNumberOfClaimedGoals() >= _stageGoalCountConditionData.GoalCount;
}
