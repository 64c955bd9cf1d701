namespace Veltrane;

/// <summary>The scheduled event needs a newer version of the game.</summary>
public class EventCalendarItemNotSupportedEvent : PooledEvent
{
    public override Type[] dispatchAs => DispatchAs<EventCalendarItemNotSupportedEvent>.Own;
}
