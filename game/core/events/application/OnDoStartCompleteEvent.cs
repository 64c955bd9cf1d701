/*
 * A signal without payload that the start step is complete, delivered as its own type only.
 */
namespace Veltrane;

public class OnDoStartCompleteEvent : PooledEvent
{
    public override Type[] dispatchAs => DispatchAs<OnDoStartCompleteEvent>.Own;
}
