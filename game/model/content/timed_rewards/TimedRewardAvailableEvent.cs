namespace Veltrane;

/// <summary>A timed reward can be claimed now, or no longer.</summary>
public class TimedRewardAvailableEvent : PooledEvent
{
    public override Type[] dispatchAs => DispatchAs<TimedRewardAvailableEvent>.Own;

    public ITimedReward timedReward { get; set; } = null!;

    public override void OnReturnToPool() => timedReward = null!;
}
