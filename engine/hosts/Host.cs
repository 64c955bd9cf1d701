using System.Globalization;
using System.Numerics;

namespace Lantern;

/// <summary>
/// Runs the program frame by frame. One host at a time: making one forgets all state of the one before.
/// The derived class says when a frame comes, what the user did, and where the picture goes.
/// </summary>
public abstract class Host : IDisposable
{
    /// <summary>When this much time passes in a frame or between two, the machine slept.</summary>
    private static readonly TimeSpan LongestGap = TimeSpan.FromSeconds(5);

    /// <summary>How long quitting waits for work that is under way.</summary>
    private static readonly TimeSpan QuitPatience = TimeSpan.FromSeconds(5);

    private readonly SynchronizationContext? _contextBefore = SynchronizationContext.Current;
    private readonly FolderLock _folderLock;
    private readonly MainThreadContext _posts;
    private readonly PlatformWork.InFlight _work;
    private readonly World _world;
    private readonly SceneDirector _scenes;
    private readonly FrameClock _clock;
    private readonly AppNotices _notices;
    private readonly Action _savePreferences;
    private readonly Action _draw;
    private long _lastFrame;
    private DateTimeOffset _lastUtc;
    private readonly ProcessState _state;
    private bool _isResuming, _isRefocusing, _isQuitRequested;

    /// <exception cref="IOException">The data folder can't be used, or another program uses it.</exception>
    protected Host(HostOptions options)
    {
        Options = options;
        Device = options.Device;
        _folderLock = new FolderLock(options.DataFolder);
        Current?.IsForgotten = true;
        ProcessState.Reset();
        _state = ProcessState.Current;
        // What is written on one device is read on another: numbers look the same on all.
        CultureInfo.CurrentCulture = CultureInfo.DefaultThreadCurrentCulture = CultureInfo.InvariantCulture;
        Clock.Provider = options.Time;
        _posts = ProcessState.Of<MainThreadContext>();
        SynchronizationContext.SetSynchronizationContext(_posts);
        _work = ProcessState.Of<PlatformWork.InFlight>();
        _world = ProcessState.Of<World>();
        _scenes = ProcessState.Of<SceneDirector>();
        _clock = ProcessState.Of<FrameClock>();
        _notices = ProcessState.Of<AppNotices>();
        Input = ProcessState.Of<InputQueue>();
        ProcessState.Set<Host>(this);
        _savePreferences = ProcessState.Of<PreferenceStore>().SaveIfDue;
        _draw = Draw;
        _lastUtc = Clock.Provider.GetUtcNow();
    }

    public static Host? Current => ProcessState.Find<Host>();

    /// <summary>The current one; an error when there is none.</summary>
    public static Host Running => Current ?? throw new InvalidOperationException("No host runs.");

    public HostOptions Options { get; }

    public DeviceProfile Device { get; set; }

    public abstract Vector2 ScreenSize { get; }

    public abstract string Clipboard { get; set; }

    public virtual bool KeepsScreenOn { get; set; }

    /// <summary>What the device feels, in g. One that stands still feels only its weight.</summary>
    public virtual Vector3 Acceleration { get; set; } = -Vector3.UnitY;

    /// <summary>While paused no frame runs, but posts and awaits go on.</summary>
    public bool IsPaused { get; private set; }

    public bool IsFocused { get; private set; } = true;

    /// <summary>While it is set, the program isn't told that it has regained the focus.</summary>
    public bool HoldsFocusBack { get; set; }

    /// <summary>
    /// Whether the machine has slept since the last frame or, asked within one, since that began: the program is told of it before the next one.
    /// </summary>
    // Some systems stop the timestamps while they sleep; the time of day shows it everywhere.
    public bool HasSlept => Clock.Provider.GetUtcNow() - _lastUtc > LongestGap + FrameTime;

    /// <summary>Whether the program has ended: no more frames come.</summary>
    public bool HasQuit { get; private set; }

    /// <summary>Whether it was disposed, or another one took its place.</summary>
    protected bool IsForgotten { get; private set; }

    internal InputQueue Input { get; }

    protected bool IsInFrame { get; private set; }

    protected TimeSpan FrameTime => TimeSpan.FromSeconds(1.0 / _clock.TargetFrameRate);

    /// <summary>Lets the program end after the current frame, or in the next one.</summary>
    public virtual void RequestQuit() => _isQuitRequested = true;

    /// <summary>Lets the window in the background stand out, until the player turns to it.</summary>
    public abstract void AskForAttention();

    /// <summary>Ends the program if it still runs, and forgets it.</summary>
    public virtual void Dispose()
    {
        if (IsForgotten)
            return;
        IsForgotten = true;
        // Who disposes of it may not have been there when it was made.
        ProcessState.Current = _state;
        End();
        _posts.Close();
        _folderLock.Dispose();
        SynchronizationContext.SetSynchronizationContext(_contextBefore);
        ProcessState.Reset();
        GC.SuppressFinalize(this);
    }

    /// <summary>Shows a dialog, and tells it by <see cref="NativeDialog.Press"/>, in a later frame, how it ended.</summary>
    protected internal abstract void Show(NativeDialog dialog);

    /// <summary>Hands a web or mail address to the system.</summary>
    protected internal abstract void Open(Uri address);

    /// <summary>Draws what changed. Called once in each frame, after layout.</summary>
    protected abstract void Draw();

    /// <summary>Lets a moment pass while the program waits for work to end.</summary>
    protected abstract void Wait(TimeSpan time);

    /// <summary>Starts what is new and settles the layout: nothing is drawn before that.</summary>
    protected void PrepareDrawing()
    {
        _world.StartNewcomers();
        Guard.Run(Layout.Update, "Layout");
    }

    protected void SetPaused(bool paused)
    {
        if (paused == IsPaused && !_isResuming)
            return;
        _isResuming = IsPaused && !paused;
        if (!paused || IsPaused)
            return;
        IsPaused = true;
        TellPaused(true);
    }

    protected void SetFocused(bool focused)
    {
        if (focused == IsFocused && !_isRefocusing)
            return;
        _isRefocusing = !IsFocused && focused;
        if (focused || !IsFocused)
            return;
        IsFocused = false;
        Input.ReleaseAll();
        TellFocused(false);
    }

    /// <summary>Ends the program without a word to it: nothing more runs, and nothing more is saved.</summary>
    protected void Abort() => HasQuit = true;

    protected void TellLowMemory() => AppNotices.Tell(_notices.LowMemory);

    /// <summary>One frame. While the program is paused, only posts and awaits get their turn.</summary>
    protected void RunFrame()
    {
        if (IsInFrame)
            throw new InvalidOperationException("A frame can't run inside another one.");
        if (HasQuit)
            return;
        IsInFrame = true;
        try
        {
            bool hasSlept = HasSlept;
            _lastUtc = Clock.Provider.GetUtcNow();
            if (!IsPaused && hasSlept)
            {
                SetPaused(true);
                SetPaused(false);
            }
            if (!IsPaused || _isResuming)
                CountFrame(isBack: _isResuming || _clock.Frame == 0);
            _posts.RunPosted();
            TellOfReturn();
            if (!IsPaused)
                RunHooks();
            // A machine that fell asleep in the middle of this frame is noticed by the next one.
            if (!HasSlept)
                _lastUtc = Clock.Provider.GetUtcNow();
        }
        finally
        {
            IsInFrame = false;
        }
        if (_isQuitRequested)
            End();
    }

    private void RunHooks()
    {
        Input.NextFrame();
        _scenes.Run();
        _world.CallAll(Hook.Input);
        while (_clock.TakeFixedStep())
            _world.CallAll(Hook.FixedStep);
        _world.CallAll(Hook.Frame);
        _world.Routines.Run(isFrameEnd: false);
        Guard.Run(Motion.Step, "Animating");
        _world.CallAll(Hook.Animation);
        _world.CallAll(Hook.LateFrame);
        PrepareDrawing();
        Guard.Run(Mixer.Step, "Sound");
        Guard.Run(_draw, "Drawing");
        _world.CallAll(Hook.FrameEnd);
        _world.Routines.Run(isFrameEnd: true);
        _world.Graves.Close();
        Guard.Run(_savePreferences, "Saving the preferences");
    }

    /// <param name="isBack">Whether time passed that wasn't played: this frame is then one like any other.</param>
    private void CountFrame(bool isBack)
    {
        TimeSpan passed = isBack ? FrameTime : Clock.Provider.GetElapsedTime(_lastFrame);
        _lastFrame = Clock.Provider.GetTimestamp();
        _clock.NextFrame(passed.TotalSeconds);
    }

    private void TellOfReturn()
    {
        if (_isResuming)
        {
            // The player may have travelled meanwhile.
            TimeZoneInfo.ClearCachedData();
            IsPaused = _isResuming = false;
            TellPaused(false);
        }
        if (!_isRefocusing || IsPaused || HoldsFocusBack)
            return;
        _isRefocusing = false;
        IsFocused = true;
        // After a journey the system may learn the zone only when it is back on the net.
        TimeZoneInfo.ClearCachedData();
        TellFocused(true);
    }

    private void TellPaused(bool paused)
    {
        Mixer.Hold(paused);
        _world.CallAll(Hook.AppPaused, paused);
        AppNotices.Tell(_notices.Paused, paused);
        if (paused)
            Guard.Run(ProcessState.Of<PreferenceStore>().Finish, "Saving the preferences");
    }

    private void TellFocused(bool focused)
    {
        _world.CallAll(Hook.AppFocused, focused);
        AppNotices.Tell(_notices.Focused, focused);
    }

    /// <summary>Saves everything now: the system may end the program right after this, or let it go on.</summary>
    internal void SaveAtOnce()
    {
        if (IsInFrame || HasQuit)
            return;
        AppNotices.Tell(_notices.SessionEnding);
        LetWorkEnd();
        ProcessState.Of<PreferenceStore>().Finish();
    }

    /// <summary>Ends the program now, with everything saved.</summary>
    internal void End()
    {
        if (HasQuit)
            return;
        HasQuit = true;
        _world.CallAll(Hook.AppQuit);
        Guard.Run(LetWorkEnd, "Ending the last work");
        _world.End();
        Guard.Run(ProcessState.Of<PreferenceStore>().Finish, "Saving the preferences");
    }

    /// <summary>The same from another thread, while the main one waits for something that may never come.</summary>
    protected void EndHere()
    {
        ProcessState.Current = _state;
        _posts.MoveToThisThread();
        End();
    }

    private void LetWorkEnd()
    {
        long start = Clock.Provider.GetTimestamp();
        _posts.RunPosted();
        // What comes back from one piece of work may start the next: a few rounds more than there is work.
        for (int idle = 0; idle < 5; idle = _work.IsEmpty ? idle + 1 : 0)
        {
            if (Clock.Provider.GetElapsedTime(start) > QuitPatience)
            {
                Log.Error($"The program ended before this was done: {_work}");
                return;
            }
            Wait(TimeSpan.FromMilliseconds(5));
            _posts.RunPosted();
        }
    }
}
