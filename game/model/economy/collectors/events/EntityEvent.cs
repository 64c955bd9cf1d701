/*
 * Holds the entity of a pooled event and drops it on return to the pool, so listeners must not
 * read it later.
 */
namespace Veltrane;

public abstract class EntityEvent : PooledEvent
{
    public IEntityController entity { get; set; } = null!;

    public override void OnReturnToPool() => entity = null!;
}
