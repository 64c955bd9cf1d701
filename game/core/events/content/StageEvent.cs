/*
 * Holds the stage for its subclasses and drops it on return; an override must call the base
 * method.
 */
namespace Veltrane;

public abstract class StageEvent : PooledEvent
{
    public IStage stage { get; set; } = null!;

    public override void OnReturnToPool()
    {
        stage = null!;
    }
}
