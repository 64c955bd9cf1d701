namespace Veltrane;

/// <summary>
/// What all goals share. A type says which events it listens to and what each is worth; the slot's record keeps the
/// progress and holds it at the target that was stored when the goal was offered.
/// </summary>
public abstract class Goal<TData> : IGoal where TData : class, IGoalData
{
    protected readonly TData _goalData;
    protected readonly GoalSequenceSavedData _goalSequenceSavedData;
    protected readonly IDifficultyManager _difficultyManager;
    protected readonly IEventManager _eventManager;
    private readonly GoalExtendedData? _goalExtendedData;
    private readonly Subscriptions _subscriptions = new();

    protected Goal(
        TData goalData, GoalSequenceSavedData goalSequenceSavedData, IDifficultyManager difficultyManager,
        IEventManager eventManager, GoalExtendedData? goalExtendedData = null)
    {
        _goalExtendedData = goalExtendedData;
        if (goalExtendedData is not null) goalExtendedData.Goal = this;
        _goalData = goalData;
        _goalSequenceSavedData = goalSequenceSavedData;
        _difficultyManager = difficultyManager;
        _eventManager = eventManager;
    }

    public IGoalData goalData => _goalData;

    public GoalExtendedData goalExtendedData =>
        _goalExtendedData ?? throw new NotImplementedException($"{GetType().Name} has neither title nor wording");

    public GoalSequenceSavedData goalSequenceSavedData => _goalSequenceSavedData;

    public virtual double targetProgression => Scale(_goalData.amount);

    public float normalizedProgress =>
        Math.Clamp((float)(_goalSequenceSavedData.Progression / targetProgression), 0f, 1f);

    public virtual bool canClaim => normalizedProgress >= 1;

    public void Claim()
    {
    }

    public virtual void Activate()
    {
        SendOnProgress();
        if (normalizedProgress < 1) SubscribeEventListener();
    }

    public virtual void Deactivate() => UnsubscribeEventListener();

    /// <summary>Begins to count, through <see cref="Listen"/>.</summary>
    protected abstract void SubscribeEventListener();

    protected void UnsubscribeEventListener() => _subscriptions.Clear();

    /// <summary>Hears the events addressed to the instance, or all of them without one, until the goal is complete.</summary>
    protected void Listen<T>(EventHandler<T> listener, object? instance = null) where T : IEvent =>
        _subscriptions.Add(_eventManager, listener, instance);

    protected void IncreaseProgress(double value)
    {
        _goalSequenceSavedData.Progress(value);
        if (normalizedProgress >= 1) UnsubscribeEventListener();
        SendOnProgress();
    }

    /// <summary>Changes the target that an earlier offer has stored.</summary>
    protected void StoreTarget() => _goalSequenceSavedData.SetTargetProgression(targetProgression);

    protected void SendOnProgress() => SendOnProgress(_goalSequenceSavedData.Progression, targetProgression, normalizedProgress);

    protected void SendOnProgress(double currentProgression, double targetProgression, float normalizedProgression)
    {
        GoalProgressedEvent progressed = _eventManager.GetEvent<GoalProgressedEvent>();
        progressed.goal = this;
        progressed.currentProgression = currentProgression;
        progressed.targetProgression = targetProgression;
        progressed.progressionPercentage = normalizedProgression;
        _eventManager.QueueEvent(progressed, this);
    }

    protected double Scale(double amount, double cap = 0) => _difficultyManager.Get(_goalData.difficultyIncrement, amount, cap);

    /// <summary>Reports a mistake of the designers. The goal stays in its slot.</summary>
    protected void Report(string message) => _eventManager.SendException(this, new InvalidGoalDataException(this, message));

    protected void CheckAmount()
    {
        if (_goalData.amount <= 0) Report("the amount from the goal data must be greater or equal 0");
    }
}
