using UI.Modals;

namespace UI.EventButton;

/// <summary>Tells of an event that needs a newer version of the game.</summary>
public class EventButtonRequiresUpdate : EventButtonBase
{
    public override void OnClick() => Open<UpdateRequiredEventModal>()?.SetEvent(CurrentEvent);
}
