using System.Numerics;

namespace Lantern;

public enum PointerAction
{
    Move,
    Press,
    Release,

    /// <summary>The system took the pointer away, as when the window loses the focus: a release that is no click.</summary>
    Cancel,
    Wheel,
}

/// <summary>One thing that the pointer did. Positions are pixels from the bottom left; the wheel counts notches, up and right are positive.</summary>
public readonly record struct PointerEvent(PointerAction Action, Vector2 Position, Vector2 Wheel = default);
