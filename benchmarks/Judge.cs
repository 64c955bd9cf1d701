/*
 * Measures the wanted bars and reports whether all were met. Run picks the bars by the words
 * given, and for each trial that has some left RunAlone saves a town into a temporary folder and
 * starts this same program again as a child process. The child prints its figures as marked lines,
 * and each bar then finds its own line in that output and judges it.
 */
using System.Diagnostics;
using System.Reflection;

namespace Benchmarks;

/// <summary>Runs the trials one after another and holds each figure to its bar.</summary>
internal static class Judge
{
    /// <summary>
    /// First argument of the child process; the switch in the main program recognises it and runs
    /// the trial instead of judging.
    /// </summary>
    public const string TrialArgument = "trial";

    private const string Usage = """
        dotnet run -c Release --project benchmarks -- [--day N] [WORD ...]

        Measures the bars whose names contain one of the words, or all of them, on a machine that does nothing else:
        """;

    private static readonly TimeSpan Patience = TimeSpan.FromMinutes(20);

    private static bool IsRelease => typeof(Judge).Assembly.GetCustomAttribute<AssemblyConfigurationAttribute>()?.Configuration == "Release";

    /// <summary>False when a bar was missed or not measured.</summary>
    public static bool Run(int day, string[] words)
    {
        Bar[] all = [.. Trial.All.SelectMany(trial => trial.Bars)];
        bool IsNamed(Bar bar, string word) => bar.Name.Contains(word, StringComparison.OrdinalIgnoreCase);
        // Every word must fit at least one bar, so a single mistyped word stops the whole run
        // before anything is measured. With no words the check passes and all bars are taken.
        if (!IsRelease || !words.All(word => all.Any(bar => IsNamed(bar, word))))
        {
            Console.Error.WriteLine($"Nothing was measured.\n\n{Usage}\n  {string.Join("\n  ", all.Select(bar => bar.Name))}");
            return false;
        }

        using var screen = new VirtualScreen();
        using var speaker = new SilentSpeaker();
        int met = 0, failed = 0;
        foreach (Trial trial in Trial.All)
        {
            Bar[] bars = [.. trial.Bars.Where(bar => words.Length == 0 || words.Any(word => IsNamed(bar, word)))];
            if (bars.Length == 0) continue;
            string[] output = RunAlone(trial, day, bars);
            // A trial that failed to run gives no output; its bars then count as not measured and
            // so as failed.
            foreach (Bar bar in bars) _ = bar.Judge(output) ? met++ : failed++;
        }
        Console.WriteLine($"Pictures of what was measured are in {MeasuredWindow.PictureFolder}\n{met} passed, {failed} failed");
        return failed == 0;
    }

    /// <summary>Starts one of the programs beside this one, with the runtime set up as it is for players.</summary>
    public static Process Start(Assembly program, params string[] arguments)
    {
        // The desktop program's runtime settings are handed to whichever program is started, in
        // place of its own.
        string settings = Path.ChangeExtension(typeof(Desktop.CommandLine).Assembly.Location, "runtimeconfig.json");
        return Process.Start(new ProcessStartInfo("dotnet", ["exec", "--runtimeconfig", settings, program.Location, .. arguments])
        {
            RedirectStandardOutput = true,
            RedirectStandardError = true,
        })!;
    }

    private static string[] RunAlone(Trial trial, int day, Bar[] bars)
    {
        DirectoryInfo folder = Directory.CreateTempSubdirectory("brindlewick-benchmark-");
        try
        {
            // The town is made here, in the parent, so that the child's process hasn't already run
            // the code that makes it.
            FullTown.Make(day, folder.FullName, trial.Time);
            using Process process = Start(typeof(Judge).Assembly, [TrialArgument, trial.Name, folder.FullName, .. bars.Select(bar => bar.Name)]);
            // Fires once, as the period is infinite. Killing the process tree closes its output,
            // which ends the blocking read below.
            using var watchdog = new Timer(_ => process.Kill(entireProcessTree: true), null, Patience, Timeout.InfiniteTimeSpan);
            // Read alongside the output: if nobody emptied the error pipe, a child with much to
            // say would block on it while this side waits for the output to end.
            Task<string> complaints = process.StandardError.ReadToEndAsync();
            string output = process.StandardOutput.ReadToEnd();
            process.WaitForExit();
            if (process.ExitCode != 0) Console.Error.WriteLine(complaints.Result);
            // Lines told before a failing exit are still judged. Line endings are evened out so
            // that no remark keeps a carriage return.
            return output.ReplaceLineEndings("\n").Split('\n');
        }
        catch (Exception failure)
        {
            Console.Error.WriteLine(failure);
            return [];
        }
        finally
        {
            folder.Delete(recursive: true);
        }
    }
}
