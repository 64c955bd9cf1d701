/*
 * A signal without payload that the offerwall closed; its type is the whole message.
 */
namespace Veltrane;

public class OfferwallClosedEvent : PooledEvent
{
    public override Type[] dispatchAs => DispatchAs<OfferwallClosedEvent>.Own;
}
