/*
 * Adds one to its slot's progress for each MilestoneCompleteEvent, so the amount in the goal's
 * record is a number of milestones.
 */
namespace Veltrane;

/// <summary>Counts completed milestones of events.</summary>
public class CompleteMilestonesTypeGoal(
    CompleteMilestonesTypeGoalData goalData, GoalSequenceSavedData goalSequenceSavedData, IDifficultyManager difficultyManager,
    IEventManager eventManager)
    : EagerGoal<CompleteMilestonesTypeGoalData>(
        goalData, goalSequenceSavedData, difficultyManager, eventManager, new CompleteMilestonesTypeGoalExtendedData())
{
    /// <summary>
    /// Listens without naming a target, so milestones of different events add up in one count.
    /// </summary>
    protected override void SubscribeEventListener() => Listen<MilestoneCompleteEvent>(OnMilestoneComplete);

    protected void OnMilestoneComplete(MilestoneCompleteEvent milestoneCompleteEvent) => IncreaseProgress(1);
}

/// <summary>The type has no texts; reading them throws.</summary>
public class CompleteMilestonesTypeGoalExtendedData : GoalExtendedData
{
    public override string GoalTitle => throw new NotImplementedException();

    public override string GoalWording => throw new NotImplementedException();
}
