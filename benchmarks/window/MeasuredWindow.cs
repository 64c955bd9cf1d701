using System.Diagnostics;
using System.Numerics;
using System.Runtime;
using SDL;
using static SDL.SDL3;

namespace Benchmarks;

/// <summary>The program's own window on the raster surface, run frame by frame so that a trial can act and measure in between.</summary>
internal sealed class MeasuredWindow : WindowHost
{
    private static readonly Vector2 Size = new(540, 960);
    private static readonly TimeSpan Patience = TimeSpan.FromMinutes(2);

    private readonly ManualClock? _hurried;
    private TimeSpan _outside;

    /// <param name="clock">Under a manual one, each frame follows the last without a wait.</param>
    public MeasuredWindow(string dataFolder, TimeProvider clock)
        : base(new WindowOptions { Title = "Brindlewick, being measured", Icon = "icon", DataFolder = dataFolder, Time = clock })
    {
        _hurried = clock as ManualClock;
        if (ScreenSize != Size) throw new InvalidOperationException($"The screen leaves room for a window of {ScreenSize} only.");
    }

    public static string PictureFolder => Path.Combine(AppContext.BaseDirectory, "pictures");

    /// <summary>How long the last frame took without drawing and without asking the system for its events.</summary>
    public TimeSpan Updating { get; private set; }

    /// <summary>How long the last frame took.</summary>
    public TimeSpan Working { get; private set; }

    /// <summary>What the last frame allocated.</summary>
    public long Bytes { get; private set; }

    /// <summary>Waits for the next frame and runs it.</summary>
    public void Step()
    {
        if (_hurried is null) AwaitFrame();
        else Wait(FrameTime);
        (long began, long allocated, _outside) = (Stopwatch.GetTimestamp(), GC.GetAllocatedBytesForCurrentThread(), TimeSpan.Zero);
        RunTurn();
        Bytes = GC.GetAllocatedBytesForCurrentThread() - allocated;
        Working = Stopwatch.GetElapsedTime(began);
        Updating = Working - _outside;
    }

    public void Run(double seconds, Action? afterEachFrame = null)
    {
        for (DateTime end = Clock.UtcNow.AddSeconds(seconds); Clock.UtcNow < end;)
        {
            Step();
            afterEachFrame?.Invoke();
        }
    }

    public void RunUntil(Func<bool> isSo, string what)
    {
        for (DateTime end = Clock.UtcNow + Patience; !isSo(); Step())
        {
            if (Clock.UtcNow < end) continue;
            SavePicture("stuck");
            throw new TimeoutException($"Waited in vain for {what}.");
        }
    }

    /// <summary>Runs until the runtime has all but stopped compiling, which it does on a thread of its own.</summary>
    public void Settle(Action? afterEachFrame = null)
    {
        const int CalmSeconds = 3, MostSeconds = 60;
        for (int calm = 0, seconds = 0; calm < CalmSeconds && seconds < MostSeconds; seconds++)
        {
            TimeSpan before = JitInfo.GetCompilationTime();
            Run(1, afterEachFrame);
            calm = JitInfo.GetCompilationTime() - before < TimeSpan.FromMilliseconds(3) ? calm + 1 : 0;
        }
    }

    /// <summary>Runs so long, and gives the milliseconds of processor time that the whole process took in a second.</summary>
    public double Cost(double seconds, Action? afterEachFrame = null)
    {
        (long began, TimeSpan before) = (Stopwatch.GetTimestamp(), Environment.CpuUsage.TotalTime);
        Run(seconds, afterEachFrame);
        return (Environment.CpuUsage.TotalTime - before).TotalMilliseconds / Stopwatch.GetElapsedTime(began).TotalSeconds;
    }

    /// <summary>Presses an object, given by its name or the end of its path, and lets go: the next frame acts on it.</summary>
    public void Tap(string name) => Tap(TapTarget.Find(name));

    /// <summary>The same for a button that isn't there, and would do this.</summary>
    public void Tap(Action effect)
    {
        Tap(-Size);
        MainThread.Post(effect);
    }

    /// <summary>Up is positive.</summary>
    public void TurnWheel(int notches) => Input.Add(new PointerEvent(PointerAction.Wheel, Size / 2, new Vector2(0, notches)));

    public void SetMinimised(bool minimised)
    {
        SetFocused(!minimised);
        SetPaused(minimised);
    }

    public unsafe void SavePicture(string name)
    {
        Directory.CreateDirectory(PictureFolder);
        using SDLOpaquePointerArray<SDL_Window>? windows = SDL_GetWindows();
        SDL_SavePNG(SDL_GetWindowSurface(windows![0]), Path.Combine(PictureFolder, name + ".png"));
    }

    protected override void TakeEvents()
    {
        long began = Stopwatch.GetTimestamp();
        base.TakeEvents();
        _outside += Stopwatch.GetElapsedTime(began);
    }

    protected override void Draw()
    {
        long began = Stopwatch.GetTimestamp();
        base.Draw();
        _outside += Stopwatch.GetElapsedTime(began);
    }

    protected override void Wait(TimeSpan time)
    {
        if (_hurried is null)
        {
            base.Wait(time);
            return;
        }
        _hurried.Advance(time);
        ProcessState.Of<PlatformWork.InFlight>().WaitWhileBusy(Patience);
    }

    private void Tap(Vector2 place)
    {
        Input.Add(new PointerEvent(PointerAction.Press, place));
        Step();
        Input.Add(new PointerEvent(PointerAction.Release, place));
    }
}
