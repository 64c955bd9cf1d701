namespace Server;

/// <summary>On how many days in a row the player came, and how many season passes they played.</summary>
public class UserStreakData
{
    public bool firstStreakUpdateToday;
    public int daysInCurrentStreak;
    public int daysInLongestStreak;
    public int gamePassesTotalPlayedCount;
    public int gamePassesFreePlayedCount;
    public int gamePassesPremiumPlayedCount;

    public string ToDebugString() =>
        $"firstStreakUpdateToday: {firstStreakUpdateToday}, daysInCurrentStreak: {daysInCurrentStreak}, " +
        $"daysInLongestStreak: {daysInLongestStreak}, gamePassesTotalPlayedCount: {gamePassesTotalPlayedCount}, " +
        $"gamePassesFreePlayedCount: {gamePassesFreePlayedCount}, gamePassesPremiumPlayedCount: {gamePassesPremiumPlayedCount}";
}
