using BenchmarkDotNet.Configs;
using BenchmarkDotNet.Diagnosers;
using BenchmarkDotNet.Jobs;
using BenchmarkDotNet.Loggers;
using BenchmarkDotNet.Reports;
using BenchmarkDotNet.Running;
using BenchmarkDotNet.Toolchains.InProcess.Emit;
using Perfolizer.Horology;

namespace Benchmarks;

/// <summary>What is too brief for a stopwatch.</summary>
internal sealed class ModelTrial : Trial
{
    // Half a millisecond would do for players, but would let it get ten times slower unnoticed.
    private static readonly Bar DayAway = new("24 hours away", 0.25, "ms");
    private static readonly Bar Bus = new("bus: an event to ten listeners", 2, "times ten plain calls"), BusBytes = new("bus: allocation", 0, "bytes");

    public override Bar[] Bars => [DayAway, Bus, BusBytes];

    public override void Run(string dataFolder, Predicate<Bar> isWanted)
    {
        if (isWanted(DayAway)) DayAway.Tell(Nanoseconds(Measure<EconomyBenchmarks>()[0]) / 1e6);
        if (!isWanted(Bus) && !isWanted(BusBytes)) return;
        if (Measure<BusBenchmarks>() is not [var plain, var queued]) return;
        Bus.Tell(Nanoseconds(queued) / Nanoseconds(plain), $"{Nanoseconds(queued):0} ns against {Nanoseconds(plain):0} ns");
        BusBytes.Tell(queued.GcStats.GetBytesAllocatedPerOperation(queued.BenchmarkCase)!.Value);
    }

    private static double Nanoseconds(BenchmarkReport report) => report.ResultStatistics!.Median;

    private static BenchmarkReport[] Measure<T>()
    {
        // Few and short: each day away moves the clock on, which must not leave the calendar.
        Job job = Job.Default.WithToolchain(InProcessEmitToolchain.Instance).WithIterationTime(TimeInterval.FromMilliseconds(200)).WithWarmupCount(6).WithIterationCount(11);
        IConfig config = ManualConfig.CreateEmpty().AddJob(job).AddDiagnoser(MemoryDiagnoser.Default).AddLogger(NullLogger.Instance)
            .WithOptions(ConfigOptions.DisableLogFile).WithArtifactsPath(Path.Combine(AppContext.BaseDirectory, "artifacts"));
        return [.. BenchmarkRunner.Run<T>(config).Reports];
    }
}
