using Veltrane;

namespace UI.Screens;

/// <summary>The event's leaderboard and the friends', one in front of the other. The button of the one in front can't be pressed.</summary>
public class LeaderboardTabs : Component
{
    [Authored]
    public FriendsLeaderboard friendsLeaderboard = null!;

    [Authored]
    public EventLeaderboard eventLeaderboard = null!;

    [Authored]
    private Button selectFriendsLeaderboardButton = null!;

    [Authored]
    private Button selectEventLeaderboardButton = null!;

    /// <summary>The friends are always there.</summary>
    public void Initialize(DependencyContainer container)
    {
        friendsLeaderboard.Initialize(container);
        selectFriendsLeaderboardButton.Clicked.Add(SelectFriendsLeaderboard);
        selectEventLeaderboardButton.Clicked.Add(SelectEventLeaderboard);
    }

    /// <summary>Sets the event's leaderboard up and puts it in front.</summary>
    public void OfferEventLeaderboard(DependencyContainer container)
    {
        eventLeaderboard.Initialize(container);
        selectEventLeaderboardButton.Object.SetActive(true);
        SelectEventLeaderboard();
    }

    public void OfferOnlyFriends()
    {
        SelectFriendsLeaderboard();
        selectEventLeaderboardButton.Object.SetActive(false);
    }

    public void SelectEventLeaderboard() => Select(ofEvent: true);

    public void SelectFriendsLeaderboard() => Select(ofEvent: false);

    private void Select(bool ofEvent)
    {
        friendsLeaderboard.Object.SetActive(!ofEvent);
        eventLeaderboard.Object.SetActive(ofEvent);
        selectFriendsLeaderboardButton.Interactable = ofEvent;
        selectEventLeaderboardButton.Interactable = !ofEvent;
    }
}
