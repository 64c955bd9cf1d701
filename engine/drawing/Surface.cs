using System.Numerics;

namespace Lantern;

/// <summary>Something with an extent and a place in the order of drawing: what is drawn last is tapped first.</summary>
public abstract class Surface : Component
{
    private protected Surface() { }

    /// <summary>Whether a tap on it counts as one on its object, and reaches nothing below.</summary>
    public bool TakesTaps { get; set; }

    /// <summary>Whether it answers from the moment it comes up, also in the middle of fast taps: the player waits for it.</summary>
    public bool IsAwaited { get; set; }

    /// <summary>The canvas that it lies in, if any. Like all below, it is known after the order of drawing was worked out.</summary>
    internal Canvas? Canvas { get; set; }
    internal Fader? Fader { get; set; }
    internal Clip? Clip { get; set; }

    /// <summary>False for the outline of a mask that isn't seen itself.</summary>
    internal bool IsShown { get; set; }

    /// <summary>The frame in which it came up last.</summary>
    internal int ShownSince { get; private set; }

    /// <summary>The extent in the node's own coordinates.</summary>
    protected internal virtual Rect Extent => Node is LayoutRect rect ? rect.Rect : default;

    /// <summary>A layer and order of its own, for what doesn't simply follow the tree.</summary>
    internal virtual (SortingLayer Layer, int Order)? OwnPlace(bool isInCanvas) => null;

    /// <summary>Whether a point of the world lies on it.</summary>
    internal bool IsAt(Vector2 world)
    {
        if (!Matrix3x2.Invert(Node.LocalToWorld, out Matrix3x2 back))
            return false;
        var point = Vector2.Transform(world, back);
        return Extent.Contains(point);
    }

    protected override void OnEnabled()
    {
        ShownSince = GameTime.Frame;
        DrawOrder.Current.MarkStale();
    }

    protected override void OnDisabled() => DrawOrder.Current.MarkStale();
}
