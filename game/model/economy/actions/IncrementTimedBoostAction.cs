namespace Veltrane;

/// <summary>Adds time to a timed boost, and switches it on if it was off.</summary>
public class IncrementTimedBoostAction(ITimerService timerService) : PooledEvent, IAction
{
    public override Type[] dispatchAs => DispatchAs<IncrementTimedBoostAction>.Own;

    public TimedBoost boost { get; private set; } = null!;

    /// <summary>The seconds to add.</summary>
    public float duration { get; private set; }

    /// <summary>The whole seconds from now to the new end.</summary>
    public float totalDuration { get; private set; }

    /// <summary>The new end in seconds since 1970.</summary>
    public long expireTimestampInSeconds { get; private set; }

    public void Load(TimedBoost boost, float duration)
    {
        this.boost = boost;
        this.duration = duration;
    }

    public void Do()
    {
        boost.IncrementDuration(duration);
        long end = boost.timedBoostSavedData.endTimestampMs;
        totalDuration = (end - timerService.timestampInMilliseconds) / TimerUtil.SECONDS_TO_MILLISECONDS;
        expireTimestampInSeconds = end / TimerUtil.SECONDS_TO_MILLISECONDS;
    }

    public override void OnReturnToPool()
    {
        boost = null!;
        duration = 0;
        totalDuration = 0;
        expireTimestampInSeconds = 0;
    }
}
