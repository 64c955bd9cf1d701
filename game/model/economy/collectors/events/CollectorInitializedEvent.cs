/*
 * Reports an initialized collector under two types, its own and BaseCollectorInitializedEvent. The
 * collectorEntity cast throws when the entity is no ICollectorEntity.
 */
namespace Veltrane;

public class CollectorInitializedEvent : BaseCollectorInitializedEvent
{
    private static readonly Type[] _typesToDispatchAs =
        [typeof(CollectorInitializedEvent), typeof(BaseCollectorInitializedEvent)];

    public override Type[] dispatchAs => _typesToDispatchAs;

    public ICollectorEntity collectorEntity => (ICollectorEntity)entity;
}
