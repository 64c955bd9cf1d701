using System.Reflection;
using BenchmarkDotNet.Reports;

namespace Benchmarks;

/// <summary>What a benchmark may cost at the most. After a run, each that has one is held to it.</summary>
[AttributeUsage(AttributeTargets.Method)]
public sealed class BarAttribute : Attribute
{
    public double Milliseconds { get; set; } = double.PositiveInfinity;

    /// <summary>Allocated in one call; the class needs a MemoryDiagnoser.</summary>
    public double Bytes { get; set; } = double.PositiveInfinity;

    /// <summary>How many times the class's baseline.</summary>
    public double TimesBaseline { get; set; } = double.PositiveInfinity;
}

public static class Bar
{
    /// <summary>Prints who met their bars; false when one did not.</summary>
    public static bool Report(IEnumerable<Summary> summaries)
    {
        bool areMet = true;
        foreach (Summary summary in summaries)
        {
            double? baseline = summary.Reports.FirstOrDefault(report => summary.IsBaseline(report.BenchmarkCase))?.ResultStatistics?.Median;
            foreach (BenchmarkReport report in summary.Reports)
            {
                if (report.BenchmarkCase.Descriptor.WorkloadMethod.GetCustomAttribute<BarAttribute>() is not { } bar)
                    continue;
                double? time = report.ResultStatistics?.Median;
                areMet &= Check(report, time / 1e6, bar.Milliseconds, "ms")
                    & Check(report, report.GcStats.GetBytesAllocatedPerOperation(report.BenchmarkCase), bar.Bytes, "bytes")
                    & Check(report, time / baseline, bar.TimesBaseline, "times the baseline");
            }
        }
        return areMet;
    }

    private static bool Check(BenchmarkReport report, double? measured, double most, string unit)
    {
        if (double.IsPositiveInfinity(most))
            return true;
        bool isMet = measured <= most;
        Console.WriteLine($"{(isMet ? "met   " : "MISSED")} {report.BenchmarkCase.Descriptor.GetFilterName()}{report.BenchmarkCase.Parameters.DisplayInfo}: "
            + $"{(measured is { } number ? number.ToString("0.###") : "nothing measured")} of {most} {unit}");
        return isMet;
    }
}
