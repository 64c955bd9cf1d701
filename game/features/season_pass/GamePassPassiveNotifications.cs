namespace Features.GamePass;

/// <summary>Reminds players of the next season pass, of which there is none yet.</summary>
[Unfinished("no reminder is scheduled")]
public class GamePassPassiveNotifications
{
    /// <summary>Called when the player leaves the game.</summary>
    public void ScheduleGamePassPassiveNotification()
    {
    }
}
