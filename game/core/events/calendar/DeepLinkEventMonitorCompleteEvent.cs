/*
 * A signal without payload that the deep link monitor is done, delivered as its own type only.
 */
namespace Veltrane;

public class DeepLinkEventMonitorCompleteEvent : PooledEvent
{
    public override Type[] dispatchAs => DispatchAs<DeepLinkEventMonitorCompleteEvent>.Own;
}
