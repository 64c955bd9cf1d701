/*
 * Runs typed lines through the command shell and shows its output together with the game's log.
 * SetState only picks a target height; OnLateFrame reads the keys and has Slide move the window
 * there over the next frames. EnterCommand logs a line, runs it and then logs any error the shell
 * holds. Shell, log, history and completion live in one Parts object, which OnEnabled replaces
 * before it uses them, and which the static members open to other code such as the commands.
 */
using System.Numerics;
using Tools;

namespace Vuxo.DebugTerminal;

public enum TerminalState
{
    /// <summary>
    /// Zero, so that _state starts out closed.
    /// </summary>
    Close = 0,
    OpenSmall = 1,
    OpenFull = 2,
}

/// <summary>A command line with the log above it, which slides down from the top of the screen.</summary>
public class Terminal : Component
{
    private const int CompletionGap = 4;

    [Authored]
    private LayoutRect _window = null!;

    [Authored]
    private TerminalLogView _log = null!;

    [Authored]
    private TextBox _input = null!;

    /// <summary>Shown with <see cref="_showGuiButtons"/>: "Small" and "Full" below the window, "| run" in it.</summary>
    [Authored]
    private LayoutGroup _sizeButtons = null!;

    [Authored]
    private Button _smallButton = null!, _fullButton = null!, _runButton = null!;

    /// <summary>The full window's share of the screen, and the small one's share of that.</summary>
    [Authored(Optional = true)]
    private float _maxHeight = 0.7f, _smallTerminalRatio = 0.33f;

    /// <summary>In pixels a second.</summary>
    [Authored(Optional = true)]
    private float _toggleSpeed = 360;

    /// <summary>Toggles the small window, and with Shift the full one.</summary>
    [Authored(Optional = true)]
    private Key _toggleHotkey = Key.Backquote;

    /// <summary>
    /// Read in OnEnabled, like the shake settings, so a change takes effect when the terminal is
    /// next enabled.
    /// </summary>
    [Authored(Optional = true)]
    private int _bufferSize = 512;

    [Authored(Optional = true)]
    private bool _showOnError, _showGuiButtons, _rightAlignButtons, _shakeToShow = true;

    [Authored(Optional = true)]
    private TerminalState _shakeOpenState = TerminalState.OpenSmall;

    [Authored(Optional = true)]
    private float _accelerometerUpdateInterval = 0.016f, _lowPassKernalWidth = 1, _shakeDetectionThreshold = 2;

    private TerminalState _state;
    /// <summary>
    /// Both in screen pixels from the top. Slide moves the first towards the second, and they are
    /// equal at rest.
    /// </summary>
    private float _openPosition, _openTarget;
    private ShakeDetector? _shake;
    private LogFeed? _feed;

    /// <summary>
    /// Looked up at each use, as are the three below, because enabling a terminal puts new Parts in
    /// place; a kept reference would go on filling the old log.
    /// </summary>
    public static CommandLog Buffer => ProcessState.Of<Parts>().Buffer;

    public static CommandShell Shell => ProcessState.Of<Parts>().Shell;

    public static CommandHistory History => ProcessState.Of<Parts>().History;

    public static CommandAutocomplete Autocomplete => ProcessState.Of<Parts>().Autocomplete;

    public static bool IssuedError => Shell.IssuedErrorMessage is not null;

    /// <summary>Closed, and done sliding.</summary>
    public bool IsClosed => _state == TerminalState.Close && _openPosition == _openTarget;

    public static void Log(string format, params object?[] args) => Log(TerminalLogType.ShellMessage, format, args);

    /// <summary>
    /// The format is parsed for braces, so text from outside belongs in the arguments.
    /// </summary>
    public static void Log(TerminalLogType type, string format, params object?[] args) => Buffer.HandleLog(string.Format(format, args), "", type);

    /// <summary>Asked for the small window while it is open further than that, it closes.</summary>
    public void SetState(TerminalState state)
    {
        // On a screen 1000 pixels high, the defaults give 700 for full and 231 for small. They are
        // worked out at each call, so a new screen size counts from the next one.
        float full = App.ScreenSize.Y * _maxHeight, small = full * _smallTerminalRatio;
        _state = state == TerminalState.OpenSmall && _openPosition > small ? TerminalState.Close : state;
        _openTarget = _state switch { TerminalState.OpenSmall => small, TerminalState.OpenFull => full, _ => 0 };
        _input.Text = "";
        // Gives up the selection, so that keys no longer go into a command line that is sliding
        // away.
        if (_state == TerminalState.Close && _input.IsEdited) PointerInput.Current?.Select(null);
    }

    /// <summary>
    /// Asking for the state it is in closes it; asking for another goes through SetState, so small
    /// during full closes too.
    /// </summary>
    public void ToggleState(TerminalState state) => SetState(_state == state ? TerminalState.Close : state);

    protected override void OnCreated()
    {
        _input.Submitted.Add(_ => EnterCommand());
        _runButton.Clicked.Add(EnterCommand);
        _smallButton.Clicked.Add(() => ToggleState(TerminalState.OpenSmall));
        _fullButton.Clicked.Add(() => ToggleState(TerminalState.OpenFull));
        _runButton.Object.SetActive(_showGuiButtons);
        _sizeButtons.Object.SetActive(_showGuiButtons);
        _sizeButtons.ChildAlignment = _rightAlignButtons ? Alignment.UpperRight : Alignment.UpperLeft;
    }

    protected override void OnEnabled()
    {
        // Must come first: the feed writes to Buffer and the commands go into Shell. Each enabling
        // thus starts with an empty log and history and no variables.
        ProcessState.Set(new Parts { Buffer = new CommandLog(_bufferSize) });
        _shake = _shakeToShow ? new ShakeDetector(_accelerometerUpdateInterval, _lowPassKernalWidth, _shakeDetectionThreshold) : null;
        _feed = new LogFeed(HandleLog);
        Shell.RegisterCommands();
        // Registration issues errors for duplicate names and missing fronts, but the shell holds
        // just the last one.
        LogIssuedError();
        foreach (string name in Shell.Commands.Keys) Autocomplete.Register(name);
    }

    protected override void OnDisabled() => _feed?.Dispose();

    // Late, so that the hotkey's own character never stays in the command line.
    protected override void OnLateFrame()
    {
        // One branch a frame: the hotkey goes before the other keys, and a shake counts only once
        // the window is closed and at rest.
        if (InputState.IsPressed(_toggleHotkey)) ToggleState(InputState.IsDown(Key.Shift) ? TerminalState.OpenFull : TerminalState.OpenSmall);
        else if (_state != TerminalState.Close) TakeKeys();
        else if (IsClosed && _shake?.IsShaken() == true) SetState(_shakeOpenState);
        // After the keys, so that a new target starts the slide in the same frame.
        if (_openPosition != _openTarget) Slide();
    }

    private static void LogIssuedError()
    {
        if (IssuedError) Log(TerminalLogType.Error, "Error: {0}", Shell.IssuedErrorMessage);
    }

    private void TakeKeys()
    {
        // With Escape the command line isn't picked up again in the same frame. Otherwise it is
        // edited as soon as nothing is selected, and anything else that is selected keeps the
        // selection.
        if (InputState.IsPressed(Key.Escape)) SetState(TerminalState.Close);
        else if (PointerInput.Current is { Selected: null }) _input.Edit();
        // The arrows and Tab may belong to another control, so they count only while the command
        // line is edited.
        if (!_input.IsEdited) return;
        if (InputState.IsPressed(Key.Up)) _input.Text = History.Previous();
        if (InputState.IsPressed(Key.Down)) _input.Text = History.Next();
        if (InputState.IsPressed(Key.Tab)) CompleteCommand();
    }

    private void Slide()
    {
        // At 360 pixels a second and a frame of 1/60 s, a step is 6 pixels, so 231 pixels take
        // about 0.64 s. Unscaled time keeps it sliding while the game's time stands still.
        float step = _toggleSpeed * GameTime.UnscaledDelta, pixelsPerUnit = Get<Canvas>()!.PixelsPerUnit;
        // Clamps the target to one step around the position, which lands on it exactly: from 228
        // towards 231 with a step of 6 it gives 231. The tests for equality rely on that.
        _openPosition = Math.Clamp(_openTarget, _openPosition - step, _openPosition + step);
        float open = _openPosition / pixelsPerUnit, height = Math.Max(_openPosition, _openTarget) / pixelsPerUnit;
        _window.Object.SetActive(_openPosition > 0);
        // An opening window has its final height from the start, and a closing one keeps its
        // height, so the log isn't resized while it slides.
        if (_state != TerminalState.Close) _window.SetSize(Axis.Vertical, height);
        // With nothing open, the window lies its whole height above the top edge; fully open, it
        // lies at 0.
        _window.AnchoredPosition = new Vector2(0, _window.Height - open);
        _sizeButtons.Rect.AnchoredPosition = new Vector2(0, -open);
        _log.ScrollToEnd();
    }

    private void EnterCommand()
    {
        string line = _input.Text;
        _input.Text = "";
        // Logged before it runs, so that the output follows it. A blank line is logged too, but
        // History leaves it out and the shell does nothing with it.
        Log(TerminalLogType.Input, "{0}", line);
        History.Push(line);
        Shell.RunCommand(line);
        LogIssuedError();
    }

    private void CompleteCommand()
    {
        string line = _input.Text;
        string[] matches = Autocomplete.Complete(ref line);
        _input.Text = line;
        // No match, or a single one that is now written out, leaves nothing to choose from. This
        // also keeps Max from an empty array, where it would throw.
        if (matches.Length < 2) return;
        // Columns are as wide as the longest match and the gap: "clear" and "config" are each
        // padded to 10.
        int width = matches.Max(match => match.Length) + CompletionGap;
        Log("{0}", string.Concat(matches.Select(match => match.PadRight(width))));
    }

    private void HandleLog(string text, string stackTrace, LogType type)
    {
        // Only from closed and at rest: SetState(OpenSmall) would close a window that is open
        // further. A failed assertion doesn't open it.
        if (_showOnError && IsClosed && type is (LogType.Error or LogType.Exception)) SetState(TerminalState.OpenSmall);
        Buffer.HandleLog(text, stackTrace, (TerminalLogType)type);
    }

    private sealed class Parts
    {
        public readonly CommandShell Shell = new();
        public readonly CommandHistory History = new();
        public readonly CommandAutocomplete Autocomplete = new();
        /// <summary>
        /// Keeps nothing, as a log of 0 items removes each line it adds; OnEnabled gives one of
        /// _bufferSize instead.
        /// </summary>
        public CommandLog Buffer = new(maxItems: 0);
    }
}
