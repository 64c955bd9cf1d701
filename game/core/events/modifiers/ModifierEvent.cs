/*
 * Base of events about one modifier, dropped on return to the pool.
 */
namespace Veltrane;

public abstract class ModifierEvent : PooledEvent
{
    public IModifier modifier { get; set; } = null!;

    public override void OnReturnToPool()
    {
        modifier = null!;
    }
}
