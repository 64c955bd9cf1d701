namespace Veltrane;

/// <summary>The event button answers a <see cref="DeeplinkMonitorRequestedEventButtonStateEvent"/>.</summary>
public class EventButtonMainStateResponseEvent : PooledEvent
{
    public override Type[] dispatchAs => DispatchAs<EventButtonMainStateResponseEvent>.Own;

    public bool isInInvokableState { get; set; }
}
