/*
 * Reports that a generator began, with its state at that moment; the base call on return drops the
 * generator.
 */
namespace Veltrane;

public class GeneratorBeganEvent : GeneratorEvent
{
    public override Type[] dispatchAs => DispatchAs<GeneratorBeganEvent>.Own;

    public GeneratorStateType currentState { get; set; }

    public override void OnReturnToPool()
    {
        base.OnReturnToPool();
        currentState = default;
    }
}
