namespace Veltrane;

/// <summary>
/// The base of goals that listen before they tell their progress, and also when they are complete: the next event then
/// changes nothing, is told, and ends it.
/// </summary>
public abstract class EagerGoal<TData>(
    TData goalData, GoalSequenceSavedData goalSequenceSavedData, IDifficultyManager difficultyManager, IEventManager eventManager,
    GoalExtendedData goalExtendedData)
    : Goal<TData>(goalData, goalSequenceSavedData, difficultyManager, eventManager, goalExtendedData)
    where TData : class, IGoalData
{
    public TData collectRewardTypeGoalData => _goalData;

    public override void Activate()
    {
        SubscribeEventListener();
        SendOnProgress();
    }
}
