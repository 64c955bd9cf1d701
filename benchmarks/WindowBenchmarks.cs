/*
 * Times whole child processes, from their launch until a certain line appears in their output, and
 * then kills them. Both game benchmarks share one data folder, which lasts until the cleanup.
 */
using System.Diagnostics;
using BenchmarkDotNet.Attributes;
using BenchmarkDotNet.Engines;

namespace Benchmarks;

/// <summary>How long a player waits for the window and for the town, from the start of the process on. Needs a display, a virtual one will do.</summary>
[SimpleJob(RunStrategy.Monitoring, warmupCount: 1, iterationCount: 11)]
public class WindowBenchmarks
{
    private readonly string _data = Directory.CreateTempSubdirectory("brindlewick-benchmark-").FullName;

    [GlobalCleanup]
    public void Cleanup() => Directory.Delete(_data, recursive: true);

    /// <summary>
    /// The limit of 1.5 for the game's window is a multiple of this time.
    /// </summary>
    [Benchmark(Baseline = true)]
    public void BareWindowUp() => Start(typeof(BareWindow).Assembly.Location, "The window is up", BareWindow.Argument);

    [Benchmark, Bar(TimesBaseline = 1.5)]
    public void GameWindowUp() => Start(typeof(Desktop.CommandLine).Assembly.Location, "The window is up", "--dev", "--data", _data);

    [Benchmark, Bar(Milliseconds = 2500)]
    public void TownPlayable() => Start(typeof(Desktop.CommandLine).Assembly.Location, "Brindlewick is ready", "--dev", "--data", _data);

    private static void Start(string program, string lastLine, params string[] arguments)
    {
        using var process = Process.Start(new ProcessStartInfo("dotnet", [program, .. arguments]) { RedirectStandardOutput = true })!;
        string? line;
        // Each read waits for the next line. Null means that the output ended without the awaited
        // one, and only the start of a line has to match.
        do line = process.StandardOutput.ReadLine();
        while (line is not null && !line.StartsWith(lastLine, StringComparison.Ordinal));
        if (line is null) throw new InvalidOperationException($"The program ended before it said \"{lastLine}\": is there a display?");
        // Waiting after the kill makes sure that the process is gone before the next one starts or
        // the folder is deleted.
        process.Kill();
        process.WaitForExit();
    }
}
