using System.Diagnostics;
using System.Numerics;
using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using SDL;
using SkiaSharp;
using static SDL.SDL3;

namespace Lantern;

/// <summary>
/// Runs the program in a window, in real time. An inactive window has lost the focus, a minimised one is paused,
/// closing it ends the program.
/// </summary>
public unsafe class WindowHost : Host
{
    /// <summary>While no frame runs: how long a post waits that another has left behind, and how long a wish to quit.</summary>
    private const int BusyPauseMilliseconds = 100, QuietPauseMilliseconds = 1000;

    /// <summary>How far apart frames come that nobody sees.</summary>
    private const int CoveredPauseMilliseconds = 200;

    /// <summary>How long the program has to end by itself when there is no screen any more.</summary>
    private const int LostScreenPauseMilliseconds = 1000;

    private const int FramesBeforeDialog = 3;

    /// <summary>Of a screen at 100 %.</summary>
    private const float UsualDpi = 96;

    /// <summary>What the system puts around the picture, at 100 %: twice a title bar, since it centres the picture without one.</summary>
    private const int FrameSize = 64;

    private readonly Renderer _renderer;
    private readonly Queue<(NativeDialog Dialog, int Frame)> _dialogs = [];
    private readonly SdlSoundOutput _sound = new();
    private readonly SDL_Window* _window;
    private readonly WindowPicture _picture;
    private (int Width, int Height) _size;
    private bool _isExposed, _waitsForAnswer, _waitsForEvent;
    private long _frameDue;

    /// <summary>Opens the window.</summary>
    /// <exception cref="NoDisplayException">There is no display, or it can't be used.</exception>
    public WindowHost(WindowOptions options) : base(options)
    {
        _renderer = new Renderer(); // Not before: it belongs to the state that the base class has just made.
        SDL_SetHint("SDL_VIDEO_X11_XINPUT2", "0"); // With it, a quick click arrives twice under a window manager that watches clicks.
        SDL_SetHint(SDL_HINT_MOUSE_FOCUS_CLICKTHROUGH, "1"); // The click that brings the window to the front counts.
        SDL_SetHint(SDL_HINT_VIDEO_ALLOW_SCREENSAVER, "1");
        SDL_SetHint(SDL_HINT_APP_ID, options.Identifier);
        LinuxLibraries.SkipMissingWayland();
        if (!SDL_Init(SDL_InitFlags.SDL_INIT_VIDEO))
            throw new NoDisplayException(SDL_GetError() ?? "unknown reason");
        LinuxLibraries.SaveWhenX11IsLost();
        LinuxLibraries.TellWhenWaylandIsLost(EndWithoutScreen);
        _window = OpenWindow(options);
        _picture = new WindowPicture(_window);
        SDL_SetWindowMinimumSize(_window, 180, 320);
        SDL_StartTextInput(_window);
        Device = Device with { Dpi = UsualDpi * SDL_GetWindowDisplayScale(_window) };
        SetIcon(options);
        FollowSize();
        SDL_AddEventWatch(&Watch, 0);
        WindowsSession.SaveBeforeItEnds(_window);
        Mixer.Output = _sound;
        _frameDue = Clock.Provider.GetTimestamp();
    }

    public override Vector2 ScreenSize => new(_size.Width, _size.Height);

    public override string Clipboard
    {
        get => SDL_GetClipboardText() ?? "";
        set => SDL_SetClipboardText(value);
    }

    /// <summary>Counts while the window has the focus: a game in a corner of the screen keeps nobody's computer awake.</summary>
    public override bool KeepsScreenOn
    {
        get;
        set
        {
            field = value;
            LetScreenSleep(!value || !IsFocused);
        }
    }

    /// <summary>Wayland never says that a window is minimised, only that nothing of it can be seen.</summary>
    private bool IsCovered => SDL_GetWindowFlags(_window).HasFlag(SDL_WindowFlags.SDL_WINDOW_OCCLUDED);

    private TimeSpan TimeLeft => Clock.Provider.GetElapsedTime(Clock.Provider.GetTimestamp(), _frameDue);

    /// <summary>For a program that can't start: shows the message without a window, if there is a display, and waits until it was read.</summary>
    public static void TellWithoutWindow(NativeDialog message) => SystemDialog.Ask(null, message);

    /// <summary>While the main thread waits for a dialog's answer, whoever asks from another one ends the program in its place.</summary>
    public override void RequestQuit()
    {
        base.RequestQuit();
        if (!Interlocked.Exchange(ref _waitsForAnswer, false))
            return;
        EndHere();
        Environment.Exit(0);
    }

    /// <summary>Runs until the program ends.</summary>
    public void Run()
    {
        for (RunTurn(); !HasQuit; RunTurn())
            AwaitFrame();
    }

    public override void Dispose()
    {
        SDL_RemoveEventWatch(&Watch, 0);
        base.Dispose();
        _renderer.Dispose();
        _picture.Dispose();
        SDL_DestroyWindow(_window);
        _sound.Dispose();
        // Not all of the library: that would wait for a sound server that hangs.
        SDL_QuitSubSystem(SDL_InitFlags.SDL_INIT_VIDEO);
        GC.SuppressFinalize(this);
    }

    /// <summary>Not at once, so that the scene that belongs to it is there behind it.</summary>
    protected internal override void Show(NativeDialog dialog) => _dialogs.Enqueue((dialog, GameTime.Frame + FramesBeforeDialog));

    public override void AskForAttention() => SDL_FlashWindow(_window, SDL_FlashOperation.SDL_FLASH_UNTIL_FOCUSED);

    protected internal override void Open(Uri address)
    {
        if (!SDL_OpenURL(address.AbsoluteUri))
            Log.Warning($"The system can't open an address: {SDL_GetError()}");
    }

    /// <summary>Takes what the user did and runs a frame.</summary>
    protected void RunTurn()
    {
        TakeEvents();
        FollowSize();
        // A graphics card may have forgotten everything in its sleep.
        _isExposed |= HasSlept;
        RunFrame();
        AskDialogs();
    }

    /// <summary>Sleeps until the next frame is due, or a tap asks for it.</summary>
    protected void AwaitFrame()
    {
        _frameDue += (long)(FrameTime.TotalSeconds * Clock.Provider.TimestampFrequency);
        // An event, such as the window's return, ends the wait.
        if (IsPaused)
            AwaitEvent(null, ProcessState.Of<MainThreadContext>().WakeAtNextPost(Wake) ? QuietPauseMilliseconds : BusyPauseMilliseconds);
        else if (IsCovered)
            AwaitEvent(null, CoveredPauseMilliseconds);
        while (!IsPaused && Input.IsDown && !Input.HasRelease && TimeLeft.TotalMilliseconds >= 1 && AwaitEvent(null, (int)TimeLeft.TotalMilliseconds))
            TakeEvents();
        if (TimeLeft is { Ticks: > 0 } left && !IsPaused && !Input.HasRelease)
            SDL_DelayNS((ulong)left.TotalNanoseconds);
        else
            _frameDue = Clock.Provider.GetTimestamp();
    }

    protected virtual void TakeEvents()
    {
        SDL_Event e;
        while (AwaitEvent(&e, 0))
            Take(e);
    }

    protected override void Draw()
    {
        if (IsCovered)
            return;
        bool hasChanged = _renderer.Draw(_picture.Canvas);
        // A window that was covered or minimised has lost its pixels, also those that haven't changed.
        if (_isExposed)
            _picture.Show([new SKRectI(0, 0, _size.Width, _size.Height)]);
        else if (hasChanged)
            _picture.Show(_renderer.ChangedParts);
        _isExposed = false;
        if (GameTime.Frame == 1)
            Log.Info($"The window is up after {(Clock.UtcNow - Process.GetCurrentProcess().StartTime.ToUniversalTime()).TotalMilliseconds:0} ms.");
    }

    protected override void Wait(TimeSpan time) => Thread.Sleep(time);

    private static void Wake()
    {
        var nothing = new SDL_Event { type = (uint)SDL_EventType.SDL_EVENT_USER };
        SDL_PushEvent(&nothing);
    }

    private static void LetScreenSleep(bool may) => _ = may ? SDL_EnableScreenSaver() : SDL_DisableScreenSaver();

    private static SDL_Window* OpenWindow(WindowOptions options)
    {
        // As high as the screen comfortably allows, in the shape of a phone.
        SDL_DisplayID display = SDL_GetPrimaryDisplay();
        SDL_Rect usable = default;
        SDL_GetDisplayUsableBounds(display, &usable);
        // Where the system enlarges windows by itself, as under Wayland, this is 1.
        float scale = Math.Max(1, SDL_GetDisplayContentScale(display));
        int height = Math.Clamp(Math.Min(usable.h, usable.w * 16 / 9) - (int)(FrameSize * scale), 320, (int)(960 * scale));
        const SDL_WindowFlags Flags = SDL_WindowFlags.SDL_WINDOW_RESIZABLE | SDL_WindowFlags.SDL_WINDOW_HIGH_PIXEL_DENSITY;
        SDL_Window* window = SDL_CreateWindow(options.Title, height * 9 / 16, height, Flags);
        return window != null ? window : throw new NoDisplayException(SDL_GetError() ?? "unknown reason");
    }

    /// <summary>Every call that may wait for the system's events goes this way: see <see cref="EndWithoutScreen"/>.</summary>
    private bool AwaitEvent(SDL_Event* e, int milliseconds)
    {
        _waitsForEvent = true;
        bool hasCome = SDL_WaitEventTimeout(e, milliseconds);
        if (!Interlocked.Exchange(ref _waitsForEvent, false))
            Thread.Sleep(Timeout.Infinite); // The program is being ended.
        return hasCome;
    }

    /// <summary>
    /// Called on another thread when the Wayland server has gone. The main one hears of it too and ends the program, unless the library
    /// of the window's frame waits for ever for events: then it ends here.
    /// </summary>
    private void EndWithoutScreen()
    {
        do
        {
            Thread.Sleep(LostScreenPauseMilliseconds);
            if (HasQuit)
                return;
        }
        while (!Interlocked.Exchange(ref _waitsForEvent, false));
        EndHere();
        Environment.Exit(0);
    }

    private void SetIcon(WindowOptions options)
    {
        if (options.Icon == null)
            return;
        Sprite sprite = Assets.Sprite(options.Icon);
        using var icon = new SKBitmap((int)sprite.Size.X, (int)sprite.Size.Y);
        using (var canvas = new SKCanvas(icon))
            sprite.Draw(canvas, null);
        SDL_Surface* pixels = SDL_CreateSurfaceFrom(icon.Width, icon.Height, SDL_PixelFormat.SDL_PIXELFORMAT_ARGB8888, icon.GetPixels(), icon.RowBytes);
        SDL_SetWindowIcon(_window, pixels);
        SDL_DestroySurface(pixels);
    }

    private void FollowSize()
    {
        int width, height;
        SDL_GetWindowSizeInPixels(_window, &width, &height);
        if (_size == (width, height) || width <= 0 || height <= 0)
            return;
        _size = (width, height);
        _picture.Resize(width, height);
        _renderer.ForgetPicture();
    }

    /// <summary>While the player holds the window's border or title, Windows keeps the program inside a loop of its own: the game goes on from here.</summary>
    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    private static SDLBool Watch(nint data, SDL_Event* e)
    {
        if (e->Type == SDL_EventType.SDL_EVENT_WINDOW_EXPOSED && e->window.data1 != 0 && Current is WindowHost { IsInFrame: false } host)
            Guard.Run(host.RunHeldFrame, "A frame while the window is held");
        return true;
    }

    private void RunHeldFrame()
    {
        _isExposed = true;
        FollowSize();
        RunFrame();
    }

    private void Take(in SDL_Event e)
    {
        switch (e.Type)
        {
            case SDL_EventType.SDL_EVENT_QUIT:
                RequestQuit();
                break;
            case SDL_EventType.SDL_EVENT_WINDOW_FOCUS_GAINED:
                SetFocused(true);
                LetScreenSleep(!KeepsScreenOn);
                break;
            case SDL_EventType.SDL_EVENT_WINDOW_FOCUS_LOST:
                SetFocused(false);
                LetScreenSleep(true);
                break;
            case SDL_EventType.SDL_EVENT_WINDOW_MINIMIZED or SDL_EventType.SDL_EVENT_WINDOW_HIDDEN:
                SetPaused(true);
                break;
            case SDL_EventType.SDL_EVENT_WINDOW_RESTORED or SDL_EventType.SDL_EVENT_WINDOW_MAXIMIZED or SDL_EventType.SDL_EVENT_WINDOW_SHOWN:
                SetPaused(false);
                break;
            case SDL_EventType.SDL_EVENT_WINDOW_EXPOSED:
                _isExposed = true;
                break;
            case SDL_EventType.SDL_EVENT_LOW_MEMORY:
                TellLowMemory();
                break;
            case SDL_EventType.SDL_EVENT_MOUSE_MOTION:
                Input.Add(new PointerEvent(PointerAction.Move, ToScreen(e.motion.x, e.motion.y)));
                break;
            case SDL_EventType.SDL_EVENT_MOUSE_BUTTON_DOWN when e.button.Button == SDLButton.SDL_BUTTON_LEFT:
                Input.Add(new PointerEvent(PointerAction.Press, ToScreen(e.button.x, e.button.y)));
                break;
            case SDL_EventType.SDL_EVENT_MOUSE_BUTTON_UP when e.button.Button == SDLButton.SDL_BUTTON_LEFT:
                Input.Add(new PointerEvent(PointerAction.Release, ToScreen(e.button.x, e.button.y)));
                break;
            case SDL_EventType.SDL_EVENT_MOUSE_WHEEL:
                Input.Add(new PointerEvent(PointerAction.Wheel, ToScreen(e.wheel.mouse_x, e.wheel.mouse_y), new Vector2(e.wheel.x, e.wheel.y)));
                break;
            case SDL_EventType.SDL_EVENT_KEY_DOWN or SDL_EventType.SDL_EVENT_KEY_UP when WindowKeys.Of(e.key.key) is not Key.None and var key:
                Input.Add(key, e.key.down);
                break;
            case SDL_EventType.SDL_EVENT_TEXT_INPUT:
                Input.Type(Marshal.PtrToStringUTF8((nint)e.text.text) ?? "");
                break;
        }
    }

    /// <summary>From the window's units, which count from the top, to pixels from the bottom.</summary>
    private Vector2 ToScreen(float x, float y)
    {
        float density = SDL_GetWindowPixelDensity(_window);
        return new Vector2(x * density, _size.Height - y * density);
    }

    /// <summary>Between two frames, since the system's dialogs let the program wait.</summary>
    private void AskDialogs()
    {
        while (_dialogs.TryPeek(out var next) && GameTime.Frame >= next.Frame)
        {
            NativeDialog dialog = _dialogs.Dequeue().Dialog;
            _waitsForAnswer = true;
            int? answer = SystemDialog.Ask(_window, dialog);
            if (!Interlocked.Exchange(ref _waitsForAnswer, false))
                Thread.Sleep(Timeout.Infinite); // The program is being ended.
            if (answer is not { } button)
                DismissUnseen(dialog);
            else
                MainThread.Post(button < 0 ? dialog.Dismiss : () => dialog.Press(button));
        }
    }

    /// <summary>Who asked may try again as soon as the dialog has gone: that must not go round in circles at full speed.</summary>
    private static void DismissUnseen(NativeDialog dialog)
    {
        Log.Warning($"The system can't show a dialog: {SDL_GetError()}. It says: {dialog.Title}. {dialog.Message}");
        Clock.Delay(TimeSpan.FromSeconds(10)).ContinueWith(_ => MainThread.Post(dialog.Dismiss));
    }
}
