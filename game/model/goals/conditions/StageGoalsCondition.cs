/*
 * Checks again after each claimed goal, and leaves it to the derived class's IsReached to say
 * whether that is enough.
 */
namespace Veltrane;

/// <summary>The base of the conditions about claimed goals.</summary>
public abstract class StageGoalsCondition(IConditionData conditionData, ConditionSavedData savedData)
    : StageBoundCondition(conditionData, savedData)
{
    public override void Load(DependencyContainer dependencyContainer)
    {
        base.Load(dependencyContainer);
        // A condition locked to stage 2 can't be met on stage 3, so it is reset and claims are not
        // listened for.
        if (ConditionData.LockToStage && CurrentStage is { } stage && ConditionData.StageIndex < stage.StageIndex())
            SavedData.met = false;
        else if (!SavedData.met)
            Listen<GoalClaimedEvent>(_ => CheckConditions());
    }
}
