using Core.Analytics;
using Core.Auth;

namespace DefaultNamespace;

/// <summary>Tells the device's game service how far the player has come.</summary>
public class Achievements
{
    private const float Complete = 101;

    public static Achievements Instance => ProcessState.Of<Achievements>();

    public string START_SEASON_3 => "CgkI1diNkZMCEAIQAQ";

    public string START_DAY_5 => "CgkI1diNkZMCEAIQAg";

    public string START_DAY_10 => "CgkI1diNkZMCEAIQAw";

    public string START_DAY_15 => "CgkI1diNkZMCEAIQBA";

    public string START_DAY_25 => "CgkI1diNkZMCEAIQBQ";

    /// <param name="stageID">The stage's index, from 0.</param>
    public void StageReached(int stageID)
    {
        string? id = stageID switch
        {
            2 => START_SEASON_3,
            4 => START_DAY_5,
            9 => START_DAY_10,
            14 => START_DAY_15,
            24 => START_DAY_25,
            _ => null,
        };
        if (id != null) ReportProgress(id, Complete);
    }

    /// <summary>Unlocks it, whatever the progress. For a player who isn't signed in it is lost.</summary>
    public void ReportProgress(string id, float progress)
    {
        if (!SocialServices.PlayGames.IsAuthenticated)
        {
            Debug.LogWarning("Not logged into GPGs, can't unlock achievement");
            return;
        }
        AnalyticsMediator.Report(platform => platform.OnAchievementProgress(id, progress));
        Unlock(id).DoNotAwait();
    }

    private static async Task Unlock(string id)
    {
        if (!await SocialServices.PlayGames.UnlockAchievementAsync(id)) Debug.LogError($"Failed to report achievement progress for {id}!");
    }
}
