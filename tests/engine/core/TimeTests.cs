namespace Tests.Engine.Core;

public sealed class TimeTests : IDisposable
{
    private readonly GameHost _host = new();

    public TimeTests() => Probe.Calls.Clear();

    public void Dispose() => _host.Dispose();

    [Fact]
    public void Each_clock_runs_as_it_should()
    {
        DateTime start = Clock.UtcNow;
        _host.Run(2);
        GameTime.Scale = 0.5f;
        _host.Run(2);
        AssertClocks(game: 3, unscaled: 4, real: 4);
        _host.Pause();
        _host.Run(10);
        AssertClocks(game: 3, unscaled: 4, real: 14);
        _host.Resume();
        _host.Run(2 - GameTime.UnscaledDelta);
        AssertClocks(game: 4, unscaled: 6, real: 16);
        Assert.Equal(16, (Clock.UtcNow - start).TotalSeconds, 3);
    }

    [Fact]
    public void The_frame_rate_can_be_changed_while_running()
    {
        GameTime.TargetFrameRate = 30;
        _host.Run(1);
        Assert.Equal(30, GameTime.Frame);
        Assert.Equal(1 / 30f, GameTime.Delta, 4);
        GameTime.TargetFrameRate = 10;
        _host.Run(1);
        Assert.Equal(40, GameTime.Frame);
        Assert.Equal(0.1f, GameTime.Delta, 4);
    }

    [Fact]
    public void A_hitch_moves_game_time_by_a_third_of_a_second_at_most()
    {
        _host.Step();
        float before = GameTime.Now;
        _host.Clock.Advance(TimeSpan.FromSeconds(2));
        _host.Step();
        Assert.Equal(1 / 3f, GameTime.Now - before, 3);
        Assert.True(GameTime.UnscaledDelta > 2);
    }

    [Fact]
    public void Pause_stops_frames_and_routines_while_the_save_at_pausing_can_finish()
    {
        var probe = new SceneObject("").Add<Probe>();
        bool isSaved = false;
        int steps = 0;
        probe.Do["paused"] = () => _ = Save();
        probe.StartRoutine(Count());
        _host.Step(2);
        Assert.Equal(3, steps);
        Probe.Take();

        _host.Pause();
        _host.Pause();
        Assert.Equal("paused", Probe.Take());
        _host.Run(1);
        Assert.True(isSaved);
        Assert.Equal("", Probe.Take());
        Assert.Equal(3, steps);

        _host.Resume();
        Assert.Equal("resumed frame late end", Probe.Take());
        Assert.Equal(4, steps);

        async Task Save()
        {
            await PlatformWork.Run("saving", () => Clock.Delay(300));
            isSaved = MainThread.IsCurrent;
        }

        System.Collections.IEnumerator Count()
        {
            while (true)
            {
                steps++;
                yield return null;
            }
        }
    }

    [Fact]
    public void A_machine_that_slept_counts_as_pause_and_resume()
    {
        var probe = new SceneObject("").Add<Probe>();
        _host.Step();
        Probe.Take();
        float before = GameTime.UnscaledNow;
        _host.Clock.Advance(TimeSpan.FromHours(8));
        _host.Step();
        Assert.Equal("paused resumed frame late end", Probe.Take());
        Assert.Equal(1f / GameTime.TargetFrameRate, GameTime.UnscaledNow - before, 3);

        // One that falls asleep in the middle of a frame wakes there.
        probe.Do["frame"] = () => _host.Clock.Advance(TimeSpan.FromHours(8));
        _host.Step();
        probe.Do.Clear();
        _host.Step();
        Assert.Equal("frame late end paused resumed frame late end", Probe.Take());

        // Setting the clock back is no sleep.
        _host.Clock.SetUtcNow(_host.Clock.GetUtcNow() - TimeSpan.FromDays(1));
        _host.Step();
        Assert.Equal("frame late end", Probe.Take());
    }

    [Fact]
    public void The_resume_notice_comes_before_the_focus_and_both_before_the_next_frame()
    {
        new SceneObject("").Add<Probe>();
        _host.Step();
        Probe.Take();
        var heard = new List<string>();
        App.Paused += paused => heard.Add("paused " + paused);
        App.Focused += focused => heard.Add("focused " + focused);
        _host.Focus(false);
        _host.Pause();
        _host.Focus(true);
        Assert.Equal("unfocused paused", Probe.Take());
        _host.Resume();
        Assert.Equal("resumed focused frame late end", Probe.Take());
        Assert.Equal(["focused False", "paused True", "paused False", "focused True"], heard);
    }

    [Fact]
    public void A_manual_clock_fires_timers_in_order_and_at_their_time()
    {
        var fired = new List<(string, double)>();
        DateTimeOffset start = _host.Clock.GetUtcNow();
        using ITimer second = Timer("second", 2);
        using ITimer first = Timer("first", 1);
        using ITimer ticking = Timer("tick", 0.8, 0.8);
        _host.Clock.Advance(TimeSpan.FromSeconds(2));
        Assert.Equal([("tick", 0.8), ("first", 1), ("tick", 1.6), ("second", 2)], fired);

        ITimer Timer(string name, double due, double period = 0) => _host.Clock.CreateTimer(
            _ => fired.Add((name, (_host.Clock.GetUtcNow() - start).TotalSeconds)),
            null,
            TimeSpan.FromSeconds(due),
            period == 0 ? Timeout.InfiniteTimeSpan : TimeSpan.FromSeconds(period));
    }

    private static void AssertClocks(float game, float unscaled, float real)
    {
        Assert.Equal(game, GameTime.Now, 2);
        Assert.Equal(unscaled, GameTime.UnscaledNow, 2);
        Assert.Equal(real, GameTime.RealNow, 2);
    }
}
