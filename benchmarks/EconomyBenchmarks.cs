using BenchmarkDotNet.Attributes;
using Core;
using Tests.Economy;
using Veltrane;

namespace Benchmarks;

/// <summary>
/// A town with ten automated businesses, two boosts and three collectors.
/// A day away must be caught up in 5 ms, and a tick with nothing due must not allocate.
/// </summary>
// Each run moves the clock on by a day: more of them would leave the calendar.
[MemoryDiagnoser, SimpleJob(warmupCount: 3, iterationCount: 10)]
public class EconomyBenchmarks : HostBenchmarks
{
    private readonly Town _town;
    private readonly TimedBoost[] _boosts;
    private readonly CollectorEntity[] _collectors;

    public EconomyBenchmarks()
    {
        OpenHost();
        Host.Await(PexilRemoteConfig.Instance.Initialize());
        _town = Host.NewTown();
        for (int i = 1; i <= 10; i++) _town.AddOwnedBusiness($"business{i}", new { baseSpeed = 0.3 * i }, units: 10 * i);
        _boosts = [.. Enumerable.Range(2, 2).Select(i => _town.AddBoost($"boost{i}", 3600 * i, 3600 * i, _town.PayoutModifier(null, i)))];
        _collectors = [.. Enumerable.Range(1, 3).Select(i => _town.AddCollector($"collector{i}"))];
        _town.Gain("fish", 100);
        _town.Open();
    }

    [Benchmark, Bar(Milliseconds = 5)]
    public double DayAway()
    {
        foreach (TimedBoost boost in _boosts) boost.IncrementDuration();
        foreach (CollectorEntity collector in _collectors) collector.Collect(1);
        Host.Clock.Advance(TimeSpan.FromHours(24));
        _town.Offline.OnApplicationPaused(false);
        return _town.CashHeld;
    }

    [Benchmark, Bar(Bytes = 0)]
    public void TickWithNothingDue() => _town.Timers.ProcessSubscriptions();
}
