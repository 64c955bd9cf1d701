/*
 * Shows the final standing under the completed event's colours and background, and its button
 * leads on to the rewards dialog with the same standing.
 */
using Core;
using UI.Screens;

namespace UI.Modals.EventModals;

/// <summary>The leaderboard as the event has left it.</summary>
public class EventClaimLeaderboardRankingModal : FramedEventModal
{
    [Authored]
    private LeaderboardTabs tabs = null!;

    [Authored]
    private Button rewardButton = null!;

    [Authored]
    private Picture background = null!;

    private FinalStanding? _standing;

    public override Button? PositiveButton => rewardButton;

    /// <summary>
    /// OnStarted reads the standing to build the list, so it must be handed over before then.
    /// </summary>
    public void SetLeaderboardRewardsValues(FinalStanding standing) => _standing = standing;

    public void ViewClaim()
    {
        Close();
        _screenManager.ShowModal<EventClaimLeaderboardRewardsModal>(forceToTopOfQueue: true)?.SetLeaderboardRewardsValues(_standing);
    }

    protected override void OnStarted()
    {
        // The completed event is asked for here, not CurrentEvent, since the standing belongs to
        // an event that is over.
        if (_eventCalendar.CompletedEventCalendarItem?.Preview() is { } looks)
        {
            background.ShowIfAny(looks.loadingBackground.Asset);
            _eventModal.SetTheme(looks.ColorTheme);
        }
        rewardButton.Clicked.Add(ViewClaim);
        tabs.Initialize(DependencyContainer);
        // With the leaderboard switched off, only the friends' tab is offered and the standing
        // isn't drawn, though the button still passes it on.
        if (!PexilRemoteConfig.Instance.EventLeaderboardUIEnabled)
        {
            tabs.OfferOnlyFriends();
            return;
        }
        tabs.OfferEventLeaderboard(DependencyContainer);
        tabs.eventLeaderboard.GenerateLeaderboardDisplay(_standing?.Leaderboard);
    }
}
