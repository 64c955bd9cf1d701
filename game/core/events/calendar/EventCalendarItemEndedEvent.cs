/*
 * Reports an ended calendar item, which the base class holds and drops on return.
 */
namespace Veltrane;

public class EventCalendarItemEndedEvent : EventCalendarItemEvent
{
    public override Type[] dispatchAs => DispatchAs<EventCalendarItemEndedEvent>.Own;
}
