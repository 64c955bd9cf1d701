/*
 * Holds the content for its subclasses and drops it on return, so that spares do not keep it
 * alive.
 */
namespace Veltrane;

public abstract class ContentEvent : PooledEvent
{
    public IContent content { get; set; } = null!;

    public override void OnReturnToPool()
    {
        content = null!;
    }
}
