/*
 * Reports a cleared calendar item; listeners subscribe to this type, as the base type is not in
 * its dispatch list.
 */
namespace Veltrane;

public class EventCalendarItemClearedEvent : EventCalendarItemEvent
{
    public override Type[] dispatchAs => DispatchAs<EventCalendarItemClearedEvent>.Own;
}
