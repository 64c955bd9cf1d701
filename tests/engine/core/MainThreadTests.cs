namespace Tests.Engine.Core;

public sealed class MainThreadTests : IDisposable
{
    private readonly GameHost _host = new();

    public void Dispose() => _host.Dispose();

    [Fact]
    public void Posts_from_other_threads_run_in_the_next_frame()
    {
        int ranIn = 0;
        OnAnotherThread(() =>
        {
            Assert.False(MainThread.IsCurrent);
            MainThread.Post(() => ranIn = MainThread.IsCurrent ? GameTime.Frame : -1);
        });
        Assert.Equal(0, ranIn);
        _host.Step();
        Assert.Equal(1, ranIn);
    }

    [Fact]
    public void A_post_that_fails_is_logged_and_stops_no_other()
    {
        bool ran = false;
        _host.Expect("lost letter");
        MainThread.Post(() => throw new InvalidOperationException("lost letter"));
        MainThread.Post(() => ran = true);
        _host.Step();
        Assert.True(ran);
    }

    [Fact]
    public void Awaits_resume_on_the_main_thread()
    {
        _host.Await(Work());

        static async Task Work()
        {
            await Task.Run(() => Assert.False(MainThread.IsCurrent));
            Assert.True(MainThread.IsCurrent);
            int frame = GameTime.Frame;
            await Task.Yield();
            Assert.True(MainThread.IsCurrent);
            Assert.Equal(frame + 1, GameTime.Frame);
        }
    }

    [Fact]
    public void A_frame_waits_for_platform_work_but_not_for_its_delays()
    {
        // Really busy for a while: without the wait, the next frame would come long before.
        Task<int> busy = PlatformWork.Run("busy", () => Task.Run(() =>
        {
            Thread.Sleep(50);
            return 7;
        }));
        Assert.False(busy.IsCompleted);
        _host.Step();
        Assert.Equal(7, busy.Result);

        DateTime start = Clock.UtcNow;
        Task slow = PlatformWork.Run("slow", async () =>
        {
            using var timeout = new CancellationTokenSource(TimeSpan.FromMinutes(1), Clock.Provider);
            await Task.Delay(TimeSpan.FromSeconds(2), Clock.Provider, timeout.Token);
            await PlatformWork.Run("inner", () => Task.Run(() => Thread.Sleep(20)));
        });
        _host.Await(slow);
        Assert.InRange((Clock.UtcNow - start).TotalSeconds, 2, 2.1);

        Task failed = PlatformWork.Run("failing", () => throw new IOException("cable cut"));
        Assert.False(failed.IsCompleted);
        Assert.Throws<IOException>(() => _host.Await(failed));
    }

    private static void OnAnotherThread(Action action)
    {
        var thread = new Thread(() => action());
        thread.Start();
        thread.Join();
    }
}
