using MobileConsole;
using Server;

public static class ForceSaveCommand
{
    public static readonly ConsoleCommandInfo Info = new("save", "Forces the app to save", "save");

    public static void Execute(string[] args)
    {
        MobileConsoleHandler.LogMessage("Force saving the app");
        UserService.Instance.UserSaver.RequestSave(immediately: true, critical: false).DoNotAwait();
    }
}
