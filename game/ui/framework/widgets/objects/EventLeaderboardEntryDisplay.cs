namespace UI;

/// <summary>The parts of a row of an event's leaderboard, which the leaderboard fills.</summary>
public class EventLeaderboardEntryDisplay : Component
{
    [Authored]
    public Picture EntryBackground = null!;

    [Authored]
    public Picture RankNumberBackground = null!;

    [Authored]
    public Picture RewardIcon = null!;

    [Authored]
    public Label RankNumber = null!;

    [Authored]
    public Label PlayerName = null!;

    [Authored]
    public Label Score = null!;

    [Authored]
    public Label PlayerNumber = null!;
}
