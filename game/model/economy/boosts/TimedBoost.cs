namespace Veltrane;

/// <summary>A boost that is on until the end time in the player's save, and then switches itself off.</summary>
public class TimedBoost(
    ITimedBoostData timedBoostData, TimedBoostSavedData timedBoostSavedData, IModifierManager modifierManager, IActionManager actionManager)
    : Boost(timedBoostData, timedBoostSavedData, modifierManager, actionManager), ITimerListener
{
    private ITimerService _timerService = null!;
    private uint _requestId;

    public ITimedBoostData timedBoostData { get; } = timedBoostData;
    public TimedBoostSavedData timedBoostSavedData { get; } = timedBoostSavedData;

    /// <summary>In seconds, never negative.</summary>
    public float TimeRemaining => TimeRemainingMs / 1000f;

    private long TimeRemainingMs => Math.Max(timedBoostSavedData.endTimestampMs - _timerService.timestampInMilliseconds, 0);

    /// <summary>The one that ends first comes first.</summary>
    public static TimedBoost[] SortByEnd(IEnumerable<TimedBoost> boosts) =>
        [.. boosts.OrderBy(boost => boost.timedBoostSavedData.endTimestampMs)];

    /// <summary>Follows the clock from now on. A boost that ran out while the game was closed stays on until the time away is caught up.</summary>
    public void Load(ITimerService timerService)
    {
        _timerService = timerService;
        _actionManager.SubscribeEventListener<IncrementTimedBoostAction>(OnIncrementTimedBoost, this);
        if (timedBoostSavedData.isActive) StartTimer(TimeRemaining);
    }

    /// <summary>Adds the time that the designers gave the boost, up to its limit.</summary>
    public void IncrementDuration()
    {
        var action = _actionManager.GetAction<IncrementTimedBoostAction>();
        action.Load(this, timedBoostData.duration);
        _actionManager.QueueAction(action, this);
    }

    /// <summary>Moves the end by that many seconds, up to the limit, and switches the boost on. The timer is the caller's to restart.</summary>
    public void IncrementDuration(float duration)
    {
        float left = Math.Min(TimeRemaining + duration, timedBoostData.maxDuration);
        timedBoostSavedData.SetEndTime(TimerUtil.ToTimestampMs(TimerUtil.AddSeconds(_timerService.now, left)));
        if (!timedBoostSavedData.isActive) Activate();
    }

    public override void Deactivate()
    {
        base.Deactivate();
        StopTimer();
    }

    /// <summary>Leaves it to the caller to end the boost.</summary>
    public void StopTimer() => _timerService.Unsubscribe(_requestId);

    public void OnTimerEnded(int count) => Deactivate();

    public void UpdateProgression(float progression)
    {
    }

    public void OnUnsubscribe()
    {
    }

    private void OnIncrementTimedBoost(IncrementTimedBoostAction action)
    {
        StopTimer();
        StartTimer(action.totalDuration);
    }

    private void StartTimer(float seconds) => _timerService.Subscribe(this, seconds, out _requestId);
}
