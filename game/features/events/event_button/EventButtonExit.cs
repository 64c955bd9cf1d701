using UI.Modals.EventModals;

namespace UI.EventButton;

/// <summary>Leads from the event back to the main game.</summary>
public class EventButtonExit : EventButtonBase
{
    public override void OnClick() => Open<EventExitModal>();
}
