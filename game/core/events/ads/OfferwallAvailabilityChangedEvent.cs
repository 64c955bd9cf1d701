/*
 * Tells listeners whether the offerwall is available; the flag falls back to false on return to
 * the pool.
 */
namespace Veltrane;

public class OfferwallAvailabilityChangedEvent : PooledEvent
{
    public override Type[] dispatchAs => DispatchAs<OfferwallAvailabilityChangedEvent>.Own;

    public bool availability { get; set; }

    public override void OnReturnToPool()
    {
        availability = false;
    }
}
