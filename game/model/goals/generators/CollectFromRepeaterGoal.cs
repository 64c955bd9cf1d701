namespace Veltrane;

/// <summary>Counts what the collectors were collected from: each cycle is one. It has no texts.</summary>
public class CollectFromRepeaterGoal : Goal<CollectFromRepeaterGoalData>
{
    public CollectFromRepeaterGoal(
        CollectFromRepeaterGoalData goalData, GoalSequenceSavedData goalSequenceSavedData, IDifficultyManager difficultyManager,
        IEventManager eventManager)
        : base(goalData, goalSequenceSavedData, difficultyManager, eventManager) => CheckAmount();

    protected override void SubscribeEventListener() => Listen<CollectFromCollectorPlayerAction>(HandleCollectFromRepeater);

    protected void HandleCollectFromRepeater(CollectFromCollectorPlayerAction collectFromCollectorPlayerAction) =>
        IncreaseProgress(collectFromCollectorPlayerAction.count);
}
