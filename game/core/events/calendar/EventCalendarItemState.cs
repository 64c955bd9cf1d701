/*
 * Names the stages of a calendar item; Initializing is zero and so the value of an unset field.
 */
namespace Veltrane;

public enum EventCalendarItemState
{
    Initializing = 0,
    ComingSoon = 1,
    Running = 2,
    Ended = 3,
    Paused = 4,
    Cancelled = 5,
    Claimed = 6,
    Hidden = 7,
}
