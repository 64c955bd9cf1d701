/*
 * Holds the generator for its subclasses and drops it on return; an override must call the base
 * method.
 */
namespace Veltrane;

public abstract class GeneratorEvent : PooledEvent
{
    public IGenerator generator { get; set; } = null!;

    public override void OnReturnToPool()
    {
        generator = null!;
    }
}
