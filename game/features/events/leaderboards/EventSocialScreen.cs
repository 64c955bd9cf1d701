/*
 * Sets up its tabs in Initialize and then decides in OnEnabled whether they offer the event's
 * leaderboard or only the friends. That is decided anew at each enabling until the leaderboard has
 * been offered; from then on Refresh updates it along with the friends.
 */
using Core;
using Core.Services.EventLeaderboards;
using UI.Modals.EventModals;
using Veltrane;

namespace UI.Screens;

/// <summary>Takes the social screen's place during an event: the friends, and the event's leaderboard once the player has joined one.</summary>
public class EventSocialScreen : GameScreen
{
    [Authored]
    private LeaderboardTabs tabs = null!;

    [Authored]
    private Picture background = null!;

    private ScreenManager screenManager = null!;
    private bool initializedEventLeaderboard;

    public override void Initialize(DependencyContainer container)
    {
        base.Initialize(container);
        screenManager = container.Resolve<ScreenManager>();
        screenManager.ActiveModal?.Close();
        background.ShowIfAny(container.Resolve<IEventCalendar>().CurrentEventCalendarItem?.Preview().loadingBackground.Asset);
        tabs.Initialize(container);
        _initialized = true;
        // An enabling before this point was turned away by the guard on _initialized, so it is
        // made up for here.
        OnEnabled();
    }

    public override void Refresh()
    {
        tabs.friendsLeaderboard.Refresh();
        if (initializedEventLeaderboard) tabs.eventLeaderboard.Refresh();
    }

    public void DisplayRewardsModal() => screenManager.ShowModal<EventLeaderboardRewardsModal>(forceToTopOfQueue: false);

    public void Close() => screenManager.CurrentScreen = Type.MainScreen;

    protected override void OnEnabled()
    {
        // A player who joins later gets the leaderboard at the next enabling. Once offered it
        // stays, and OfferEventLeaderboard isn't called again.
        if (!_initialized || initializedEventLeaderboard) return;
        initializedEventLeaderboard =
            DependencyContainer.Resolve<EventLeaderboardsManager>().SaveData.InLeaderboard && PexilRemoteConfig.Instance.EventLeaderboardUIEnabled;
        if (initializedEventLeaderboard) tabs.OfferEventLeaderboard(DependencyContainer);
        else tabs.OfferOnlyFriends();
    }
}
