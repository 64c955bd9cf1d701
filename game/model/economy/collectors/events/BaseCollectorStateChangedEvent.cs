/*
 * Carries both ends of a state change, and resets them on return to the pool so that no old state
 * is reused.
 */
namespace Veltrane;

public abstract class BaseCollectorStateChangedEvent : BaseCollectorEvent
{
    public GeneratorStateType currentState { get; set; }

    public GeneratorStateType previousState { get; set; }

    public override void OnReturnToPool()
    {
        base.OnReturnToPool();
        currentState = default;
        previousState = default;
    }
}
