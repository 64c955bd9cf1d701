/*
 * Adds one to its slot's progress for each TimeSkipEvent; the amount is checked once, when the
 * goal is built.
 */
namespace Veltrane;

/// <summary>Counts time skips, whatever their length. It has no texts.</summary>
public class UseTimeSkipGoal : Goal<UseTimeSkipGoalData>
{
    /// <summary>
    /// Passes no texts object to the base class, so screens must not ask this goal for a title or
    /// wording.
    /// </summary>
    public UseTimeSkipGoal(
        UseTimeSkipGoalData goalData, GoalSequenceSavedData goalSequenceSavedData, IDifficultyManager difficultyManager,
        IEventManager eventManager)
        : base(goalData, goalSequenceSavedData, difficultyManager, eventManager) => CheckAmount();

    protected override void SubscribeEventListener() => Listen<TimeSkipEvent>(OnTimeSkip);

    protected void OnTimeSkip(TimeSkipEvent timeSkipEvent) => IncreaseProgress(1);
}
