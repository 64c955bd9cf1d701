/*
 * A signal without payload that loading is complete, delivered as its own type only.
 */
namespace Veltrane;

public class OnLoadingCompleteEvent : PooledEvent
{
    public override Type[] dispatchAs => DispatchAs<OnLoadingCompleteEvent>.Own;
}
