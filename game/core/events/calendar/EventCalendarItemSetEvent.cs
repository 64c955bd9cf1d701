/*
 * Reports that a calendar item was set; the item itself is in the inherited property.
 */
namespace Veltrane;

public class EventCalendarItemSetEvent : EventCalendarItemEvent
{
    public override Type[] dispatchAs => DispatchAs<EventCalendarItemSetEvent>.Own;
}
