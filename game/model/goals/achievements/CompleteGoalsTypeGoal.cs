/*
 * Adds one to its slot's progress for each ClaimGoalAction, without looking at which goal was
 * claimed or what it paid.
 */
namespace Veltrane;

/// <summary>Counts the goals claimed in any slot.</summary>
public class CompleteGoalsTypeGoal(
    CompleteGoalsTypeGoalData goalData, GoalSequenceSavedData goalSequenceSavedData, IDifficultyManager difficultyManager,
    IEventManager eventManager)
    : EagerGoal<CompleteGoalsTypeGoalData>(
        goalData, goalSequenceSavedData, difficultyManager, eventManager, new CompleteGoalsTypeGoalExtendedData())
{
    protected override void SubscribeEventListener() => Listen<ClaimGoalAction>(OnClaimGoal);

    protected void OnClaimGoal(ClaimGoalAction claimGoalAction) => IncreaseProgress(1);
}

/// <summary>The type has no texts; reading them throws.</summary>
public class CompleteGoalsTypeGoalExtendedData : GoalExtendedData
{
    /// <summary>
    /// The throw comes on the read, not when this object is made, so the goal can count as long as
    /// no screen asks for its texts.
    /// </summary>
    public override string GoalTitle => throw new NotImplementedException();

    public override string GoalWording => throw new NotImplementedException();
}
