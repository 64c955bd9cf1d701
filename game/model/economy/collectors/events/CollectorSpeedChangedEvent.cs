/*
 * Reports a changed collector speed under two types, its own and BaseCollectorSpeedChangedEvent.
 * The collectorEntity cast throws when the entity is no ICollectorEntity.
 */
namespace Veltrane;

public class CollectorSpeedChangedEvent : BaseCollectorSpeedChangedEvent
{
    private static readonly Type[] _typesToDispatchAs =
        [typeof(CollectorSpeedChangedEvent), typeof(BaseCollectorSpeedChangedEvent)];

    public override Type[] dispatchAs => _typesToDispatchAs;

    public ICollectorEntity collectorEntity => (ICollectorEntity)entity;
}
