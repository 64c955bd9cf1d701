namespace UI.Screens;

/// <summary>Where players see how their friends are doing. It isn't open yet.</summary>
[Unfinished("the friends' leaderboard")]
public class SocialScreen : GameScreen;
