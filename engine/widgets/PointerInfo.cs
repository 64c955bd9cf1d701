using System.Numerics;

namespace Lantern;

/// <summary>What the pointer does, as its receivers are told. Good only during the call: the next event changes it.</summary>
public sealed class PointerInfo
{
    /// <summary>In pixels from the bottom left of the screen.</summary>
    public Vector2 Position { get; internal set; }

    /// <summary>The movement since the last event, in pixels.</summary>
    public Vector2 Delta { get; internal set; }

    /// <summary>Where the pointer was pressed last.</summary>
    public Vector2 PressPosition { get; internal set; }

    /// <summary>How many notches the wheel turned; up and right are positive.</summary>
    public Vector2 Wheel { get; internal set; }

    public bool IsDragging { get; internal set; }

    /// <summary>The topmost thing under the pointer, where it was last looked for.</summary>
    public SceneObject? Hit { get; internal set; }

    /// <summary>The position in the world of the main camera, which widgets are in too.</summary>
    public Vector3 WorldPosition => new(View.Current.ToWorld(Position), 0);
}
