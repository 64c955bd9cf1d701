using Veltrane;

namespace UI.Modals.EventModals;

/// <summary>A dialog about the calendar's event, in an <see cref="EventModal"/> frame.</summary>
public abstract class FramedEventModal : Modal
{
    protected IEventCalendar _eventCalendar = null!;
    protected EventModal _eventModal = null!;

    /// <summary>Null once the server has withdrawn it.</summary>
    protected IEventCalendarItem? CurrentEvent => _eventCalendar.CurrentEventCalendarItem;

    public override void Initialize()
    {
        base.Initialize();
        _eventCalendar = DependencyContainer.Resolve<IEventCalendar>();
        _eventModal = Get<EventModal>()!;
    }
}
