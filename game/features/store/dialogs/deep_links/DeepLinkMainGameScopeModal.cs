using UI.Modals.EventModals;

namespace UI.Modals;

/// <summary>The link can only be redeemed in the main game: the player is asked next whether to leave the event.</summary>
public class DeepLinkMainGameScopeModal() : DeepLinkNoticeModal("main game scope")
{
    public void CloseAndReturnToEvent()
    {
        Close();
        _screenManager.ShowModal<EventExitModal>(forceToTopOfQueue: false);
    }

    protected override void OnAcknowledged() => CloseAndReturnToEvent();
}
