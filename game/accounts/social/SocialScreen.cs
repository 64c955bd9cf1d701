namespace UI.Screens;

/// <summary>Where players see how their friends are doing. It isn't open yet.</summary>
[Unfinished("the friends' leaderboard")]
public class SocialScreen : GameScreen
{
    /// <summary>The leaderboard's button that finds friends, for tutorials to point at.</summary>
    public Button? FacebookConnect => null;
}
