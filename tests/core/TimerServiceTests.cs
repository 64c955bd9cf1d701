/*
 * Drives TimerService by hand through SetTime, in milliseconds, and compares what a recording
 * listener heard. Subscribe takes its duration in seconds, hands out an id and returns whether the
 * timer is still running. Each time that is set makes a pass over the subscriptions, which reports
 * either a progress or a number of ended rounds. The last test uses the frame event instead, for
 * which Frames stands in for the engine.
 */
using Veltrane;

namespace Tests.Core;

public class TimerServiceTests
{
    private readonly TimerService _timers = new(new Frames());
    private readonly Listener _listener = new();

    /// <summary>
    /// The test framework makes a new instance for each test, so each starts at time 0 with unused
    /// ids.
    /// </summary>
    public TimerServiceTests() => _timers.SetTime(0);

    [Fact]
    public void A_timer_tells_its_progress_and_then_once_its_end()
    {
        Assert.True(_timers.Subscribe(_listener, 5, out uint id));
        Assert.Equal(1u, id);
        // Of 5000 milliseconds, 1000 are 0.2 and 4000 are 0.8. The end comes at exactly 5000, and
        // 9000 is silent because the timer has been removed.
        foreach (long time in new[] { 1000, 4000, 5000, 9000 }) _timers.SetTime(time);
        Assert.Equal(["0.2", "0.8", "end 1"], _listener.Heard);
        Assert.False(_timers.Contains(id));
    }

    [Fact]
    public void A_loop_counts_what_it_missed_and_keeps_its_phase()
    {
        _timers.Subscribe(_listener, 10, out uint id, loop: true);
        DateTime firstEnd = _timers.subscriptions[id].endTime;
        // At 35.5 seconds three rounds of ten are over, told in one call. The phase is kept, so
        // 39,999 is 0.9999 of the fourth round and 40,000 ends it.
        foreach (long time in new[] { 35_500, 39_999, 40_000 }) _timers.SetTime(time);
        Assert.Equal(["end 3", "0.9999", "end 1"], _listener.Heard);
        Assert.Equal(firstEnd, _timers.subscriptions[id].endTime);
    }

    [Fact]
    public void A_start_in_the_past_is_evaluated_before_the_call_returns()
    {
        _timers.SetTime(20_000);
        // The timer ran from 0 to 5 seconds and it is now 20, so it ends inside the call, is not
        // kept and returns false. The loop below has ended 20 / 5 = 4 rounds and stays.
        Assert.False(_timers.Subscribe(_listener, 5, 0L, out uint id));
        Assert.False(_timers.Contains(id));
        Assert.True(_timers.Subscribe(_listener, 5, 0L, out _, loop: true));
        Assert.True(_timers.Subscribe(_listener, 10, 30_000L, out _));
        Assert.Equal(["end 1", "end 4"], _listener.Heard);
        // Setting the same time again still makes a pass. The loop is at the start of a round, and
        // the timer that begins at 30 seconds reports (20 - 30) / 10 = -1, so progress is not held
        // at zero.
        _timers.SetTime(20_000);
        Assert.Equal(["0", "-1"], _listener.Heard[2..]);
    }

    [Fact]
    public void Callbacks_may_add_remove_and_fail_during_a_pass()
    {
        uint second = 0;
        var first = new Listener { Ended = () => _timers.Unsubscribe(second) };
        var failing = new Listener { Ended = () => throw new InvalidOperationException("broken") };
        var adding = new Listener { Ended = () => _timers.Subscribe(_listener, 1, out _) };
        _timers.Subscribe(first, 1, out _);
        _timers.Subscribe(_listener, 1, out second);
        _timers.Subscribe(failing, 1, out uint broken);
        _timers.Subscribe(adding, 1, out _);

        _timers.SetTime(1000);
        // The first callback removed the second timer before its turn. Empty also shows that
        // Unsubscribe did not call OnUnsubscribe and that the timer added during the pass was not
        // visited in it.
        Assert.Empty(_listener.Heard);
        Assert.False(_timers.Contains(broken));

        _timers.SetTime(2000);
        Assert.Equal(["end 1"], _listener.Heard);
        Assert.Empty(_timers.subscriptions);
    }

    [Fact]
    public void Frames_move_the_clock_only_while_the_service_is_loaded_and_not_paused()
    {
        var frames = new Frames();
        var timers = new TimerService(frames);
        timers.Load();
        timers.SetTime(0);
        timers.Subscribe(_listener, 5, out _);
        // A loaded service starts paused, so this frame must not move the clock.
        frames.Run();
        Assert.Empty(_listener.Heard);

        timers.SetPaused(false);
        frames.Run();
        // The frame lasts only 0.016 seconds, yet the five-second timer ends: the update does not
        // add the frame's length to the time set above.
        Assert.Equal(["end 1"], _listener.Heard);

        timers.Cleanup();
        timers.SetTime(0);
        frames.Run();
        // After Cleanup the frame event no longer reaches the service, so the time stays as set,
        // and ids begin at 1 again.
        Assert.Equal(0, timers.timestampInMilliseconds);
        timers.Subscribe(_listener, 5, out uint id);
        Assert.Equal(1u, id);
    }

    private sealed class Listener : ITimerListener
    {
        public readonly List<string> Heard = [];
        public Action? Ended;

        public void UpdateProgression(float progression) => Heard.Add($"{progression}");

        public void OnTimerEnded(int count)
        {
            Heard.Add($"end {count}");
            Ended?.Invoke();
        }

        public void OnUnsubscribe() => Heard.Add("unsubscribed");
    }

    /// <summary>
    /// Only OnUpdate keeps its handlers; the other events exist for the interface and drop whatever
    /// is added.
    /// </summary>
    private sealed class Frames : IEngineEventListener
    {
        public event OnApplicationPausedHandler? OnApplicationPaused { add { } remove { } }

        public event OnUpdateHandler? OnUpdate;

        public event OnLateUpdateHandler? OnLateUpdate { add { } remove { } }

        public event OnFixedUpdateHandler? OnFixedUpdate { add { } remove { } }

        public void Run() => OnUpdate?.Invoke(0.016f, 0.016f);
    }
}
