/*
 * Becomes met when a MilestoneCompleteEvent carries the milestone id from its data.
 * CheckConditions is not overridden and does nothing, so only an event heard after Load can meet
 * it.
 */
namespace Veltrane;

/// <summary>A milestone of an event has been completed.</summary>
public class MilestoneCompleteCondition(MilestoneCompleteConditionData conditionData, ConditionSavedData savedData)
    : Condition(conditionData, savedData)
{
    private readonly IMilestoneCompleteConditionData _milestoneCompleteConditionData = conditionData;

    public override void Load(DependencyContainer dependencyContainer)
    {
        base.Load(dependencyContainer);
        // Has to follow base.Load, which resolves the action manager that Listen needs. A
        // condition saved as met needs no further events.
        if (!SavedData.met) Listen<MilestoneCompleteEvent>(OnMilestoneComplete);
    }

    public override string ReadableCondition() => "";

    private void OnMilestoneComplete(MilestoneCompleteEvent milestoneCompleteEvent)
    {
        if (milestoneCompleteEvent.milestone.milestoneData.id == _milestoneCompleteConditionData.MilestoneId) SetConditionMet();
    }
}
