using BenchmarkDotNet.Attributes;
using Veltrane;

namespace Benchmarks;

/// <summary>Publishing a pooled event to ten listeners, beside calling ten delegates that are looked up in a dictionary.</summary>
public class BusBenchmarks
{
    private const int Listeners = 10;
    private readonly Dictionary<Type, Action<TimeSkipEvent>[]> _delegates = [];
    private readonly TimeSkipEvent _event = new();
    private readonly IActionManager _bus;
    private double _sum;

    public BusBenchmarks()
    {
        var pools = new EventPools();
        pools.AddEventToPool(() => new TimeSkipEvent());
        _bus = new ActionManager(pools);
        for (int i = 0; i < Listeners; i++) _bus.SubscribeEventListener<TimeSkipEvent>(Hear);
        _delegates[typeof(TimeSkipEvent)] = [.. Enumerable.Repeat<Action<TimeSkipEvent>>(Hear, Listeners)];
    }

    [Benchmark(Baseline = true)]
    public double TenDelegates()
    {
        foreach (Action<TimeSkipEvent> listener in _delegates[typeof(TimeSkipEvent)]) listener(_event);
        return _sum;
    }

    [Benchmark]
    public double QueuedEvent()
    {
        TimeSkipEvent skip = _bus.GetEvent<TimeSkipEvent>();
        skip.TimeSkipped = 1;
        _bus.QueueEvent(skip);
        return _sum;
    }

    private void Hear(TimeSkipEvent skip) => _sum += skip.TimeSkipped;
}
