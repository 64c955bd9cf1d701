/*
 * Reports a changed collector state under two types, its own and BaseCollectorStateChangedEvent.
 * The collectorEntity cast throws when the entity is no ICollectorEntity.
 */
namespace Veltrane;

public class CollectorStateChangedEvent : BaseCollectorStateChangedEvent
{
    private static readonly Type[] _typesToDispatchAs =
        [typeof(CollectorStateChangedEvent), typeof(BaseCollectorStateChangedEvent)];

    public override Type[] dispatchAs => _typesToDispatchAs;

    public ICollectorEntity collectorEntity => (ICollectorEntity)entity;
}
