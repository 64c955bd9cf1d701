namespace MobileConsole;

public static class ExitCommand
{
    public static readonly ConsoleCommandInfo Info = new("EXIT", "Exit the application", "EXIT");

    public static void Execute(string[] args) => App.Quit();
}
