using BenchmarkDotNet.Attributes;
using Core;
using Tests.Model.Economy;
using Veltrane;

namespace Benchmarks;

/// <summary>A town with ten automated businesses, two boosts and three collectors catches up on a day away.</summary>
public class EconomyBenchmarks
{
    private HeadlessHost _host = null!;
    private Town _town = null!;
    private TimedBoost[] _boosts = [];
    private CollectorEntity[] _collectors = [];

    [GlobalSetup]
    public void Open()
    {
        _host = new HeadlessHost(new HeadlessOptions { DataFolder = Directory.CreateTempSubdirectory("brindlewick-benchmark-").FullName });
        AuthoredData.ProvideAssets();
        _host.Await(PexilRemoteConfig.Instance.Initialize());
        _town = _host.NewTown();
        for (int i = 1; i <= 10; i++) _town.AddOwnedBusiness($"business{i}", new { baseSpeed = 0.3 * i }, units: 10 * i);
        _boosts = [.. Enumerable.Range(2, 2).Select(i => _town.AddBoost($"boost{i}", 3600 * i, 3600 * i, _town.PayoutModifier(null, i)))];
        _collectors = [.. Enumerable.Range(1, 3).Select(i => _town.AddCollector($"collector{i}"))];
        _town.Gain("fish", 100);
        _town.Open();
    }

    [GlobalCleanup]
    public void Close()
    {
        _host.Dispose();
        Directory.Delete(_host.Options.DataFolder, recursive: true);
    }

    [Benchmark]
    public double DayAway()
    {
        foreach (TimedBoost boost in _boosts) boost.IncrementDuration();
        foreach (CollectorEntity collector in _collectors) collector.Collect(1);
        _host.Clock.Advance(TimeSpan.FromHours(24));
        _town.Offline.OnApplicationPaused(false);
        return _town.CashHeld;
    }
}
