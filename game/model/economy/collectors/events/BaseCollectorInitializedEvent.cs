/*
 * Carries the state a collector starts in, and clears it when returned to the pool.
 */
namespace Veltrane;

public abstract class BaseCollectorInitializedEvent : BaseCollectorEvent
{
    public GeneratorStateType currentState { get; set; }

    public override void OnReturnToPool()
    {
        base.OnReturnToPool();
        currentState = default;
    }
}
