/*
 * Types the entity of collector events, which must implement IBaseCollectorEntity.
 */
namespace Veltrane;

public abstract class BaseCollectorEvent : EntityEvent
{
    public IBaseCollectorEntity baseCollectorEntity => (IBaseCollectorEntity)entity;
}
