using UI.Modals.EventModals;

namespace UI.EventButton;

/// <summary>Tells of an event that was cancelled or paused.</summary>
public class EventButtonAnnouncement : EventButtonBase
{
    public override void OnClick() => Open<EventAnnouncementModal>()?.SetCalendarEvent(Item!);
}
