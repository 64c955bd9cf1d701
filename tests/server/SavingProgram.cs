using Server;
using Veltrane;

namespace Tests.Server;

/// <summary>
/// A program of its own for <see cref="KillTests"/>: it tells what it finds saved, and then saves the next number and tells
/// that, until somebody kills it.
/// </summary>
internal static class SavingProgram
{
    public const string Name = "save-for-ever";

    public static void Run(string folder)
    {
        using GameHost host = new Device(folder).Start();
        // Starts in a moment: of the model only what hears of a save.
        var services = new DependencyContainer();
        services.Bind<IEventCalendar>(new EventCalendar(null!, null!, null!, null!));
        UserService.Instance.Initialize(services);
        host.SignIn();
        SharedSaveData save = PlayerSaveState.Instance.Root.SharedSave;
        int number = int.TryParse(save.LastSeenEventPopUpID, out int saved) ? saved : 0;
        Console.WriteLine(number);
        while (true)
        {
            save.LastSeenEventPopUpID = (++number).ToString();
            if (host.Await(UserService.Instance.SaveUserToServer())) Console.WriteLine(number);
        }
    }
}
