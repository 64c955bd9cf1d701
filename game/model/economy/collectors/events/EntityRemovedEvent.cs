/*
 * Carries the removed entity through EntityEvent and takes its dispatch types from DispatchAs.
 */
namespace Veltrane;

public class EntityRemovedEvent : EntityEvent
{
    public override Type[] dispatchAs => DispatchAs<EntityRemovedEvent>.Own;
}
