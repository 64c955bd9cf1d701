/*
 * Reports a generator's move between two states, so listeners can tell which one it left.
 */
namespace Veltrane;

public class GeneratorStateChangedEvent : GeneratorEvent
{
    public override Type[] dispatchAs => DispatchAs<GeneratorStateChangedEvent>.Own;

    public GeneratorStateType currentState { get; set; }

    public GeneratorStateType previousState { get; set; }

    public override void OnReturnToPool()
    {
        // The generator belongs to the base class, so without this call a spare would keep holding
        // it.
        base.OnReturnToPool();
        currentState = default;
        previousState = default;
    }
}
