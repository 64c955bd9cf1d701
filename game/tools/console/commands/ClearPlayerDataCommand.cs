namespace MobileConsole;

/// <summary>Forgets what the device knows of the player; what the game server has stays.</summary>
public static class ClearPlayerDataCommand
{
    public static readonly ConsoleCommandInfo Info = new("ClearPlayerData", "Clears the saved player data and closes the application", "Clear player data");

    public static void Execute(string[] args)
    {
        Preferences.DeleteAll();
        App.Quit();
    }
}
