using UI.Modals.EventModals;
using Veltrane;

namespace UI.EventButton;

/// <summary>Counts down to the event's start.</summary>
public class EventButtonComingSoon : EventButtonCountdown
{
    public override void OnClick() => Open<EventComingSoonModal>();

    protected override float SecondsLeft(IEventCalendarItem item) => item.SecondsUntilStart;
}
