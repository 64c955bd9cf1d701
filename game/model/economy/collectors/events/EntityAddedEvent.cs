/*
 * Carries the added entity through EntityEvent and takes its dispatch types from DispatchAs.
 */
namespace Veltrane;

public class EntityAddedEvent : EntityEvent
{
    public override Type[] dispatchAs => DispatchAs<EntityAddedEvent>.Own;
}
