/*
 * Asks the event button for its state; the answer comes as a separate
 * EventButtonMainStateResponseEvent.
 */
namespace Veltrane;

public class DeeplinkMonitorRequestedEventButtonStateEvent : PooledEvent
{
    public override Type[] dispatchAs => DispatchAs<DeeplinkMonitorRequestedEventButtonStateEvent>.Own;
}
