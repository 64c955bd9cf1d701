/*
 * Announces whether the event button can be invoked; the publisher must set the flag each time,
 * since a return keeps it.
 */
namespace Veltrane;

public class EventButtonMainStateChangedEvent : PooledEvent
{
    public override Type[] dispatchAs => DispatchAs<EventButtonMainStateChangedEvent>.Own;

    public bool isInInvokableState { get; set; }
}
