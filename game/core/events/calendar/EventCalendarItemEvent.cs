/*
 * Holds the calendar item for its subclasses and drops it on return, so an override must call the
 * base method.
 */
namespace Veltrane;

public abstract class EventCalendarItemEvent : PooledEvent
{
    public IEventCalendarItem eventCalendarItem { get; set; } = null!;

    public override void OnReturnToPool()
    {
        eventCalendarItem = null!;
    }
}
