/*
 * Shows the description once through Fill, while Tick turns the remaining time into the subtitle.
 */
using Core.Utils;
using Localization;
using Veltrane;

namespace UI.Modals.EventModals;

/// <summary>The event's description and the time that is left. Nothing opens it so far.</summary>
public class EventDetailsModal : EventCountdownModal
{
    [Authored]
    private Label eventDescription = null!;

    [Authored]
    private Button button = null!;

    protected override void Fill()
    {
        button.Clicked.Add(Close);
        eventDescription.Text = CurrentEvent?.LocalizedDescription ?? "";
    }

    protected override bool Tick(IEventCalendarItem item)
    {
        float seconds = item.SecondsUntilEnd;
        _eventModal.SetSubtitle(seconds > 0 ? TimeConverter.PrettyTime(seconds) : Translator.Phrase("eventdetails_eventcomplete"));
        // At zero the closing phrase has just been set, and false ends the base class's routine
        // until the dialog comes into view again.
        return seconds > 0;
    }
}
