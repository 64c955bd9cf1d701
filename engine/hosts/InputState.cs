using System.Numerics;
using System.Text;

namespace Lantern;

/// <summary>What pointer and keys did since the last frame, and how they stand now.</summary>
public static class InputState
{
    private static InputQueue Input => ProcessState.Of<InputQueue>();

    /// <summary>In pixels from the bottom left of the screen.</summary>
    public static Vector2 PointerPosition => Input.Position;

    public static bool PointerDown => Input.IsDown;

    /// <summary>Whether it was pressed in this frame, even if it is up again.</summary>
    public static bool PointerPressed => Input.WasPressed;

    public static bool PointerReleased => Input.WasReleased;

    /// <summary>How many notches the wheel turned in this frame; up is positive.</summary>
    public static float Wheel => Input.Wheel;

    /// <summary>The earliest moment, by the unscaled clock, at which this frame's input was made: a long frame keeps it waiting.</summary>
    public static double Since => GameTime.UnscaledNowPrecise - GameTime.UnscaledDelta;

    /// <summary>All that the pointer did in this frame, in order.</summary>
    public static IReadOnlyList<PointerEvent> Events => Input.Events;

    /// <summary>The characters typed in this frame.</summary>
    public static string TypedText => Input.Text;

    /// <summary>The keys that went down in this frame, or repeat because they are held.</summary>
    public static IReadOnlyList<Key> Keys => Input.PressedKeys;

    /// <summary>The device's acceleration in g: a jolt shows that it is shaken.</summary>
    public static Vector3 Acceleration => Host.Running.Acceleration;

    /// <summary>Whether it was down at any time of this frame: programs that paste let go of everything at once.</summary>
    public static bool IsDown(Key key) => Input.HeldKeys.Contains(key);

    public static bool IsPressed(Key key) => Input.PressedKeys.Contains(key);

    /// <summary>Whether it went down in this frame. Unlike <see cref="IsPressed"/>, holding it doesn't repeat this.</summary>
    public static bool WentDown(Key key) => Input.NewKeys.Contains(key);
}

/// <summary>Collects what the host reports; each frame takes all of it at once.</summary>
internal sealed class InputQueue
{
    private readonly StringBuilder _typed = new();
    private readonly List<(Key Key, bool Down)> _keys = [];
    private readonly HashSet<Key> _releasedKeys = [];
    private List<PointerEvent> _waiting = [];

    public List<PointerEvent> Events { get; private set; } = [];
    public List<Key> PressedKeys { get; } = [];
    public List<Key> NewKeys { get; } = [];
    public HashSet<Key> HeldKeys { get; } = [];
    public Vector2 Position { get; private set; }
    public bool IsDown { get; private set; }
    public bool WasPressed { get; private set; }
    public bool WasReleased { get; private set; }
    public float Wheel { get; private set; }
    public string Text { get; private set; } = "";

    /// <summary>Whether the pointer was let go since the last frame.</summary>
    public bool HasRelease => _waiting.Exists(static pointer => pointer.Action == PointerAction.Release);

    public void Add(PointerEvent pointer) => _waiting.Add(pointer);

    public void Add(Key key, bool down) => _keys.Add((key, down));

    public void Type(string text) => _typed.Append(text);

    public void NextFrame()
    {
        WasPressed = WasReleased = false;
        Wheel = 0;
        Events.Clear();
        (Events, _waiting) = (_waiting, Events);
        foreach (PointerEvent pointer in Events)
            Take(pointer);
        PressedKeys.Clear();
        NewKeys.Clear();
        HeldKeys.ExceptWith(_releasedKeys);
        _releasedKeys.Clear();
        foreach ((Key key, bool down) in _keys)
        {
            if (!down)
            {
                _releasedKeys.Add(key);
                continue;
            }
            PressedKeys.Add(key);
            if (HeldKeys.Add(key) | _releasedKeys.Remove(key))
                NewKeys.Add(key);
        }
        _keys.Clear();
        if (_typed.Length > 0 || Text.Length > 0)
            Text = _typed.ToString();
        _typed.Clear();
    }

    /// <summary>Lets go of everything: whoever holds a key while another window comes to the front releases it there.</summary>
    public void ReleaseAll()
    {
        foreach (Key key in HeldKeys)
            _keys.Add((key, false));
        if (IsDown)
            _waiting.Add(new PointerEvent(PointerAction.Cancel, Position));
    }

    private void Take(PointerEvent pointer)
    {
        Position = pointer.Position;
        Wheel += pointer.Wheel.Y;
        if (pointer.Action == PointerAction.Press)
            IsDown = WasPressed = true;
        if (pointer.Action is not (PointerAction.Release or PointerAction.Cancel))
            return;
        IsDown = false;
        WasReleased = true;
    }
}
