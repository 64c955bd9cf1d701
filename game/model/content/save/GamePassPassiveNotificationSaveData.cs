using Veltrane;

namespace Core;

/// <summary>The reminders that bring a player back to the season pass.</summary>
public class GamePassPassiveNotificationSaveData
{
    /// <summary>In seconds since 1970; 0 = never.</summary>
    public double LevelReminderLastShown;

    /// <summary>The pass that the last reminder between two passes was for.</summary>
    public string GamePassOid = "";

    /// <summary>The main game's record, made on first use; null until the player's state is loaded.</summary>
    public static GamePassPassiveNotificationSaveData? Instance => PlayerSaveState.LoadedMainSave is { } save
        ? save.GamePassPassiveNotificationSaveData ??= new GamePassPassiveNotificationSaveData()
        : null;

    public void ClearData()
    {
        GamePassOid = "";
        LevelReminderLastShown = 0;
    }
}
