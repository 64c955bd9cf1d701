using Server;
using Veltrane;

namespace Tests.Server;

/// <summary>
/// A program of its own for <see cref="KillTests"/>: it tells what it finds saved, and then saves the next number and tells
/// that, until somebody kills it.
/// </summary>
internal static class SavingProgram
{
    public static void Main(string[] arguments)
    {
        var device = new Device(arguments[0]);
        var game = new PlayedTown(device);
        SharedSaveData save = PlayerSaveState.Instance.Root.SharedSave;
        int number = int.TryParse(save.LastSeenEventPopUpID, out int saved) ? saved : 0;
        Console.WriteLine(number);
        while (true)
        {
            save.LastSeenEventPopUpID = (++number).ToString();
            if (game.Host.Await(UserService.Instance.SaveUserToServer())) Console.WriteLine(number);
        }
    }
}
