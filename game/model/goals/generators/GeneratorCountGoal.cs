namespace Veltrane;

/// <summary>The base of the goals that count the businesses which have reached something.</summary>
/// <typeparam name="TAction">What brings a business there.</typeparam>
public abstract class GeneratorCountGoal<TData, TAction>(
    TData goalData, GoalSequenceSavedData goalSequenceSavedData, IDifficultyManager difficultyManager, IEventManager eventManager,
    GoalExtendedData goalExtendedData)
    : StageGeneratorsGoal<TData>(goalData, goalSequenceSavedData, difficultyManager, eventManager, goalExtendedData)
    where TData : class, IGoalData
    where TAction : IAction
{
    protected abstract EventHandler<TAction> Listener { get; }

    public override void Activate()
    {
        _goalSequenceSavedData.SetProgression(_generators.Count(HasReached));
        SubscribeEventListener();
        SendOnProgress();
    }

    protected abstract bool HasReached(IGenerator generator);

    /// <summary>Follows each business that isn't there yet, whether or not the goal is complete.</summary>
    protected override void SubscribeEventListener()
    {
        foreach (IGenerator generator in _generators)
        {
            if (!HasReached(generator)) Listen(Listener, generator);
        }
    }

    protected void Check(IGenerator generator)
    {
        if (!HasReached(generator)) return;
        _eventManager.UnsubscribeEventListener(Listener, generator);
        if (normalizedProgress >= 1) return;
        _goalSequenceSavedData.Progress(1);
        SendOnProgress();
    }
}
