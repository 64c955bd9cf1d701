/*
 * Reports a generator's payout before and after a change, so listeners can compare them without
 * keeping the old value themselves.
 */
namespace Veltrane;

public class GeneratorPayoutChangedEvent : GeneratorEvent
{
    public override Type[] dispatchAs => DispatchAs<GeneratorPayoutChangedEvent>.Own;

    public double previousPayout { get; set; }

    public double currentPayout { get; set; }

    public override void OnReturnToPool()
    {
        base.OnReturnToPool();
        previousPayout = 0;
        currentPayout = 0;
    }
}
