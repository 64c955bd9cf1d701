using Core;
using Veltrane;

namespace UI.Screens;

/// <summary>Where players see how their friends are doing.</summary>
public class SocialScreen : GameScreen
{
    [Authored] private FriendsLeaderboard leaderboard = null!;

    private ScreenManager _screenManager = null!;

    /// <summary>The leaderboard's button that finds friends, for tutorials to point at.</summary>
    public Button? FacebookConnect => leaderboard.facebookConnect;

    public override void Initialize(DependencyContainer container)
    {
        base.Initialize(container);
        _screenManager = container.Resolve<ScreenManager>();
        leaderboard.Initialize(container);
        _initialized = true;
    }

    public override void Refresh() => leaderboard.Refresh();

    public void Close() => _screenManager.CurrentScreen = Type.MainScreen;
}
