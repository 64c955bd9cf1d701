using System.Diagnostics;
using System.Reflection;

namespace Benchmarks;

/// <summary>How long a player waits for the program itself, from the start of its process on: the middle one of several starts.</summary>
internal sealed class StartTrial : Trial
{
    private const int Starts = 9;
    private const string WindowLine = "The window is up", TownLine = "Brindlewick is ready";

    private static readonly Bar Window = new("start: window up", 1.5, "times a bare window"), Playable = new("start: playable", 2.5, "s");

    public override Bar[] Bars => [Window, Playable];

    public override DateTimeOffset Time => DateTimeOffset.UtcNow;

    public override void Run(string dataFolder, Predicate<Bar> isWanted)
    {
        // As after a new build: nothing is known yet of what will have to be compiled.
        File.Delete(Desktop.HeadStart.File);
        List<double> bare = [], window = [], town = [];
        for (int i = 0; i < Starts; i++)
        {
            bare.Add(SecondsUntil([WindowLine], typeof(BareWindow).Assembly, BareWindow.Argument)[0]);
            double[] game = SecondsUntil([WindowLine, TownLine], typeof(Desktop.CommandLine).Assembly, "--dev", "--data", dataFolder);
            window.Add(game[0]);
            town.Add(game[1]);
        }
        Window.Tell(Median(window) / Median(bare), $"{Median(window):0.00} s against {Median(bare):0.00} s");
        Playable.Tell(Median(town), $"the very first start after a build: {town[0]:0.00} s");
    }

    private static double Median(List<double> figures) => figures.Order().ElementAt(figures.Count / 2);

    private static double[] SecondsUntil(string[] lines, Assembly program, params string[] arguments)
    {
        long began = Stopwatch.GetTimestamp();
        using Process process = Judge.Start(program, arguments);
        process.BeginErrorReadLine();
        double[] seconds = Array.ConvertAll(lines, line =>
        {
            while (process.StandardOutput.ReadLine() is { } printed)
            {
                if (printed.StartsWith(line, StringComparison.Ordinal)) return Stopwatch.GetElapsedTime(began).TotalSeconds;
            }
            throw new InvalidOperationException($"The program ended before it said \"{line}\".");
        });
        if (!process.HasExited) AskToEnd(process);
        process.StandardOutput.ReadToEnd();
        process.WaitForExit();
        return seconds;
    }

    private static void AskToEnd(Process process)
    {
        if (OperatingSystem.IsWindows()) process.CloseMainWindow();
        else Process.Start(new ProcessStartInfo("sh", ["-c", $"kill {process.Id}"]) { RedirectStandardError = true })!.Dispose();
    }
}
