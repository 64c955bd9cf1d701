using BenchmarkDotNet.Attributes;
using Tests.Ui.Main;

namespace Benchmarks;

/// <summary>Ten businesses of the first day that run by themselves, on a raster surface of 540 × 960.</summary>
[MemoryDiagnoser]
public class StreetBenchmarks : HostBenchmarks
{

    [GlobalSetup(Target = nameof(SecondOfPlay))]
    public void OpenQuickly() => Open(times: 20);

    /// <summary>The bars run on, but nobody collects anything.</summary>
    [GlobalSetup(Target = nameof(FrameWithoutNewTexts))]
    public void OpenSlowly() => Open(times: 0.000001);

    [Benchmark, Bar(Milliseconds = 150)]
    public void SecondOfPlay() => Host.Run(seconds: 1);

    [Benchmark, Bar(Bytes = 0)]
    public void FrameWithoutNewTexts() => Host.Step();

    private void Open(double times)
    {
        OpenHost(draws: true);
        var street = new Street(Host);
        street.Hurry(times, seconds: 1_000_000_000);
        for (int i = 0; i < 10; i++)
        {
            if (i < 5) street.Open(i, customers: 30 + 20 * i, automated: true);
            street.Show(i % 5, 780 - 520 * i, left: i % 2 == 0);
        }
        Host.Run(seconds: 3);
    }
}
