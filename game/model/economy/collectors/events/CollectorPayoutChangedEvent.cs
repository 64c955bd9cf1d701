/*
 * Reports a changed collector payout under two types, its own and BaseCollectorPayoutChangedEvent.
 * The collectorEntity cast throws when the entity is no ICollectorEntity.
 */
namespace Veltrane;

public class CollectorPayoutChangedEvent : BaseCollectorPayoutChangedEvent
{
    private static readonly Type[] _typesToDispatchAs =
        [typeof(CollectorPayoutChangedEvent), typeof(BaseCollectorPayoutChangedEvent)];

    public override Type[] dispatchAs => _typesToDispatchAs;

    public ICollectorEntity collectorEntity => (ICollectorEntity)entity;
}
