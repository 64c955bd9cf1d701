/*
 * Becomes met when the goal named in its data is among the active goals of the stage or is created
 * later. CheckConditions covers the first case and the CreateGoalAction listener the second, and
 * both end in Check.
 */
namespace Veltrane;

/// <summary>A goal has been offered. Locked to its stage, the condition holds on no other, earlier or later.</summary>
public class ActivateGoalCondition(ActivateGoalConditionData conditionData, ConditionSavedData savedData)
    : Condition(conditionData, savedData)
{
    private readonly IActivateGoalConditionData _activateGoalConditionData = conditionData;

    public override void Load(DependencyContainer dependencyContainer)
    {
        base.Load(dependencyContainer);
        if (!SavedData.met) Listen<CreateGoalAction>(action => Check(action.goal));
    }

    public override void CheckConditions()
    {
        if (CurrentStage is not { } stage) return;
        if (ConditionData.LockToStage && ConditionData.StageIndex != stage.StageIndex())
        {
            SavedData.met = false;
            return;
        }
        foreach (IGoal? goal in stage.activeGoals) Check(goal);
    }

    public override string ReadableCondition() => "";

    private void Check(IGoal? goal)
    {
        // The met test keeps the loop over the active goals from announcing the condition twice.
        // An empty goal slot yields a null id and is passed over.
        if (!SavedData.met && goal?.goalData.id == _activateGoalConditionData.goalId) SetConditionMet();
    }
}
