/*
 * Becomes met when the stage reports the goal from its data as complete.
 */
namespace Veltrane;

/// <summary>A goal of the condition's stage has been claimed.</summary>
public class StageGoalCondition(StageGoalConditionData conditionData, ConditionSavedData savedData)
    : StageGoalsCondition(conditionData, savedData)
{
    private readonly IStageGoalConditionData _stageGoalConditionData = conditionData;

    public override void Load(DependencyContainer dependencyContainer)
    {
        base.Load(dependencyContainer);
        // Counts a goal that was completed before Load, for which no new claim event would come.
        CheckConditions();
    }

    protected override bool IsReached(IStage stage) => stage.IsGoalComplete(_stageGoalConditionData.GoalId);
}
