using Veltrane;

namespace UI.Screens;

/// <summary>The friends' tab of the social screens and of an event's results.</summary>
[Unfinished("the friends, their ranking and the player's own row: Initialize and Refresh do nothing")]
public class FriendsLeaderboard : Component
{
    public void Initialize(DependencyContainer container)
    {
    }

    public void Refresh()
    {
    }
}
