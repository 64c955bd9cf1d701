/*
 * Shows the title and announcement of the event handed to SetCalendarEvent; the button closes the
 * dialog and, for a cancelled event, first queues the clearing of its saved data and hides it.
 */
using Veltrane;

namespace UI.Modals.EventModals;

/// <summary>Says why an event was cancelled or paused. Taking note of a cancelled one puts it away.</summary>
public class EventAnnouncementModal : FramedEventModal
{
    [Authored]
    private Label _messageDisplay = null!;

    [Authored]
    private Button _button = null!;

    private IEventCalendarItem? _calendarEvent;

    /// <summary>
    /// Writes to the frame that Initialize looks up, so it has to be called after that.
    /// </summary>
    public void SetCalendarEvent(IEventCalendarItem calendarEvent)
    {
        _calendarEvent = calendarEvent;
        _eventModal.SetTitle(calendarEvent.LocalizedTitle);
        _messageDisplay.Text = calendarEvent.Announcement ?? "";
    }

    protected override void OnStarted() => _button.Clicked.Add(OnButton);

    private void OnButton()
    {
        // A paused event, or none at all, skips this and keeps its saved data.
        if (_calendarEvent is { Cancelled: true } cancelled)
        {
            var bus = DependencyContainer.Resolve<IActionManager>();
            var clear = bus.GetAction<ClearEventSaveDataAction>();
            clear.Load(cancelled.EventSettings);
            bus.QueueAction(clear);
            cancelled.Hide();
        }
        Close();
    }
}
