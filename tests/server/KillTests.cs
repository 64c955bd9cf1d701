/*
 * Kills a real process at random moments while it saves, and checks that the next start finds no
 * less than the last confirmed save. Each device goes through its kills in turn, while the devices
 * run side by side.
 */
using System.Diagnostics;

namespace Tests.Server;

public class KillTests
{
    private const int Devices = 6, KillsPerDevice = 5;

    [Fact]
    public void A_program_killed_while_it_saves_comes_back_with_the_last_save_it_was_sure_of()
    {
        var chance = new Random(8);
        // All delays are drawn before the tasks start, because a seeded Random must not be shared
        // between threads.
        int[][] moments = [.. Enumerable.Range(0, Devices).Select(_ => Enumerable.Range(0, KillsPerDevice).Select(_ => chance.Next(60)).ToArray())];
        Task.WaitAll([.. moments.Select(delays => Task.Run(() => KillAgainAndAgain(delays)))]);
    }

    private static void KillAgainAndAgain(int[] delays)
    {
        using var device = new Device();
        int sure = 0;
        foreach (int delay in delays)
        {
            using Process game = Start(device);
            int found = int.Parse(game.StandardOutput.ReadLine() ?? "-1");
            // A kill can fall between writing a save and printing its number. With 12 confirmed,
            // 12 or 13 may be found, but never 11.
            Assert.True(found == sure || found == sure + 1, $"{sure} was saved, and {found} found");
            game.StandardOutput.ReadLine();
            Thread.Sleep(delay);
            game.Kill();
            string[] rest = game.StandardOutput.ReadToEnd().Split('\n', StringSplitOptions.RemoveEmptyEntries);
            game.WaitForExit();
            // The line read before the sleep is not in the rest. If nothing followed it, that line
            // confirmed found + 1.
            sure = rest.Length > 0 ? int.Parse(rest[^1]) : found + 1;
        }
    }

    private static Process Start(Device device)
    {
        // What runs the tests is the runtime's own program, or one that was found by it.
        string runtime = Path.GetFileNameWithoutExtension(Environment.ProcessPath) == "dotnet" ? Environment.ProcessPath! : "dotnet";
        return Process.Start(new ProcessStartInfo(runtime, [typeof(KillTests).Assembly.Location, SavingProgram.Name, device.Folder]) { RedirectStandardOutput = true })!;
    }
}
