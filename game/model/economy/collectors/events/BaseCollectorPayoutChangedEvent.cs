/*
 * Carries the payout before and after a change, and zeroes both when the event returns to the
 * pool.
 */
namespace Veltrane;

public abstract class BaseCollectorPayoutChangedEvent : BaseCollectorEvent
{
    public double previousPayout { get; set; }

    public double currentPayout { get; set; }

    public override void OnReturnToPool()
    {
        base.OnReturnToPool();
        previousPayout = 0;
        currentPayout = 0;
    }
}
