/*
 * Tells listeners whether a rewarded video is available; the flag falls back to false on return to
 * the pool.
 */
namespace Veltrane;

public class RewardedVideoAvailabilityChangedEvent : PooledEvent
{
    public override Type[] dispatchAs => DispatchAs<RewardedVideoAvailabilityChangedEvent>.Own;

    public bool availability { get; set; }

    public override void OnReturnToPool()
    {
        availability = false;
    }
}
