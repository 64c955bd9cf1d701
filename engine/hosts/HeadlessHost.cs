using System.Diagnostics;
using System.Numerics;
using SkiaSharp;

namespace Lantern;

/// <summary>
/// Runs the program without a window: frames come when they are asked for, under a clock that stands still between them.
/// Everything that it does to the program is done, and has had its frame, when the call returns.
/// </summary>
public class HeadlessHost : Host
{
    private static readonly TimeSpan WorkPatience = TimeSpan.FromSeconds(20), ThreadPatience = TimeSpan.FromSeconds(10);

    private readonly List<NativeDialog> _dialogs = [];
    private readonly Renderer _renderer;
    private Vector2 _size;
    private SKBitmap _picture;
    private SKCanvas _canvas;
    private long _timeLeftOver;

    public HeadlessHost(HeadlessOptions options) : base(options with { Time = options.Clock })
    {
        Clock = options.Clock;
        _size = new Vector2(options.Width, options.Height);
        // Not before the base class has made a new process state.
        _renderer = new Renderer();
        (_picture, _canvas) = NewPicture(_size);
    }

    public ManualClock Clock { get; }

    public override Vector2 ScreenSize => _size;

    public override string Clipboard { get; set; } = "";

    /// <summary>The system's dialogs that wait for an answer, the oldest first.</summary>
    public IReadOnlyList<NativeDialog> Dialogs => _dialogs;

    /// <summary>The web and mail addresses that the program opened.</summary>
    public List<Uri> OpenedAddresses { get; } = [];

    /// <summary>How often the window has asked for attention.</summary>
    public int CallsForAttention { get; private set; }

    public override void AskForAttention() => CallsForAttention++;

    /// <summary>Runs frames, each after the time that the target frame rate gives it.</summary>
    public virtual void Step(int frames = 1)
    {
        for (int i = 0; i < frames && !HasQuit; i++)
        {
            long share = TimeSpan.TicksPerSecond + _timeLeftOver;
            _timeLeftOver = share % GameTime.TargetFrameRate;
            Wait(new TimeSpan(share / GameTime.TargetFrameRate));
            RunFrame();
        }
    }

    /// <summary>Runs the frames of so much time. To let time pass without frames, as when the machine sleeps, advance the clock.</summary>
    public void Run(TimeSpan time)
    {
        DateTimeOffset end = Clock.GetUtcNow() + time;
        while (Clock.GetUtcNow() < end && !HasQuit)
            Step();
    }

    public void Run(double seconds) => Run(TimeSpan.FromSeconds(seconds));

    /// <summary>Runs frames until it is so; false when that takes longer than the limit (a minute of the clock).</summary>
    public bool RunUntil(Func<bool> isSo, TimeSpan? limit = null)
    {
        DateTimeOffset end = Clock.GetUtcNow() + (limit ?? TimeSpan.FromMinutes(1));
        while (!isSo())
        {
            if (Clock.GetUtcNow() >= end || HasQuit)
                return false;
            Step();
        }
        return true;
    }

    /// <summary>Runs frames until the task has ended, and throws what it failed with.</summary>
    public void Await(Task task, TimeSpan? limit = null)
    {
        // A minute of the clock may be a blink in which another thread did not get its turn.
        long start = Stopwatch.GetTimestamp();
        while (!RunUntil(() => task.IsCompleted, limit))
        {
            if (HasQuit || Stopwatch.GetElapsedTime(start) > ThreadPatience)
                throw new TimeoutException("The task did not end in time.");
            Thread.Sleep(1);
            limit = TimeSpan.Zero;
            Step();
        }
        task.GetAwaiter().GetResult();
    }

    /// <summary>Runs frames until the task has ended, and gives its result.</summary>
    public T Await<T>(Task<T> task, TimeSpan? limit = null)
    {
        Await((Task)task, limit);
        return task.Result;
    }

    /// <summary>Taps an active object, given by its name or a part of its path. An error if a finger couldn't: it is covered or off the screen.</summary>
    public void Tap(string nameOrPath) => Tap(TapTarget.Find(nameOrPath));

    /// <summary>Presses and releases there, with a frame for each.</summary>
    public void Tap(Vector2 screen)
    {
        Press(screen);
        Release(screen);
    }

    public void Press(Vector2 screen) => Point(PointerAction.Press, screen);

    public void Move(Vector2 screen) => Point(PointerAction.Move, screen);

    public void Release(Vector2 screen) => Point(PointerAction.Release, screen);

    /// <summary>Presses, moves evenly for so many seconds, and releases.</summary>
    public void Drag(Vector2 from, Vector2 to, double seconds = 0.2)
    {
        Press(from);
        int frames = Math.Max(1, (int)Math.Round(seconds * GameTime.TargetFrameRate));
        for (int i = 1; i <= frames; i++)
            Move(Vector2.Lerp(from, to, (float)i / frames));
        Release(to);
    }

    /// <summary>Turns the wheel by so many notches; up is positive.</summary>
    public void Scroll(Vector2 screen, float notches)
    {
        Input.Add(new PointerEvent(PointerAction.Wheel, screen, new Vector2(0, notches)));
        Step();
    }

    public void Type(string text)
    {
        Input.Type(text);
        Step();
    }

    /// <summary>Presses and releases the key, with a frame for each.</summary>
    /// <param name="held">For how many frames more it is held; it repeats in each.</param>
    public void PressKey(Key key, int held = 0)
    {
        for (int i = 0; i <= held; i++)
        {
            Input.Add(key, down: true);
            Step();
        }
        Input.Add(key, down: false);
        Step();
    }

    /// <summary>Presses the button with this text in a dialog of the system, and runs a frame.</summary>
    public void Answer(string button)
    {
        NativeDialog dialog = _dialogs.Find(dialog => dialog.Buttons.Contains(button))
            ?? throw new InvalidOperationException($"No dialog with a button \"{button}\" is open, but: {string.Join(", ", _dialogs.Select(d => d.Title))}");
        _dialogs.Remove(dialog);
        dialog.Press(dialog.Buttons.ToList().IndexOf(button));
        Step();
    }

    /// <summary>What the screen shows now. The caller disposes it.</summary>
    public SKBitmap Capture()
    {
        PrepareDrawing();
        // What moved is drawn at its best once it has kept still for some frames.
        for (int i = 0; i < 5; i++)
            _renderer.Draw(_canvas);
        return _picture.Copy();
    }

    /// <summary>Saves what the screen shows now as a PNG file.</summary>
    public void SavePicture(string file)
    {
        using SKBitmap picture = Capture();
        using FileStream stream = File.Create(file);
        picture.Encode(stream, SKEncodedImageFormat.Png, 100);
    }

    public override void Dispose()
    {
        bool wasRunning = !IsForgotten;
        base.Dispose();
        // The clock may outlive the program; what waited for it must not go on in the next one.
        if (wasRunning)
            Clock.ForgetTimers();
        _renderer.Dispose();
        _canvas.Dispose();
        _picture.Dispose();
        GC.SuppressFinalize(this);
    }

    public void Pause() => SetPaused(true);

    /// <summary>Ends the pause and runs the next frame, before which the program is told.</summary>
    public void Resume()
    {
        SetPaused(false);
        Step();
    }

    /// <summary>Gives the window the focus or takes it. The program is told of a regained focus before its next frame, which this runs.</summary>
    public void Focus(bool focused)
    {
        SetFocused(focused);
        if (focused)
            Step();
    }

    /// <summary>Gives the window another size in pixels.</summary>
    public void Resize(int width, int height)
    {
        _canvas.Dispose();
        _picture.Dispose();
        _size = new Vector2(width, height);
        (_picture, _canvas) = NewPicture(_size);
        _renderer.ForgetPicture();
        Step();
    }

    /// <summary>Tells the program that the system has little memory left.</summary>
    public void RunLowOnMemory() => TellLowMemory();

    /// <summary>Ends the program as its closed window would.</summary>
    public void Quit()
    {
        RequestQuit();
        Step();
    }

    /// <summary>Ends the program as a power cut would, between two frames.</summary>
    public void Kill()
    {
        Wait(TimeSpan.Zero);
        Abort();
        Dispose();
    }

    protected internal override void Show(NativeDialog dialog) => _dialogs.Add(dialog);

    protected internal override void Open(Uri address) => OpenedAddresses.Add(address);

    /// <summary>Only for a picture: see <see cref="Capture"/>.</summary>
    protected override void Draw() { }

    protected override void Wait(TimeSpan time)
    {
        Clock.Advance(time);
        ProcessState.Of<PlatformWork.InFlight>().WaitWhileBusy(WorkPatience);
    }

    private static (SKBitmap Picture, SKCanvas Canvas) NewPicture(Vector2 size)
    {
        var picture = new SKBitmap(new SKImageInfo((int)size.X, (int)size.Y, SKImageInfo.PlatformColorType, SKAlphaType.Premul));
        return (picture, new SKCanvas(picture));
    }

    private void Point(PointerAction action, Vector2 screen)
    {
        Input.Add(new PointerEvent(action, screen));
        Step();
    }
}
