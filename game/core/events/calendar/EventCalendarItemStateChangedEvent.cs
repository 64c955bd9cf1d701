/*
 * Reports a calendar item's move from one state to another, with both states so that listeners can
 * react to the particular step.
 */
namespace Veltrane;

public class EventCalendarItemStateChangedEvent : EventCalendarItemEvent
{
    public override Type[] dispatchAs => DispatchAs<EventCalendarItemStateChangedEvent>.Own;

    public EventCalendarItemState currentState { get; set; }

    public EventCalendarItemState previousState { get; set; }

    public override void OnReturnToPool()
    {
        // The base call drops the calendar item, which this class does not clear itself.
        base.OnReturnToPool();
        currentState = EventCalendarItemState.ComingSoon;
        previousState = EventCalendarItemState.ComingSoon;
    }
}
