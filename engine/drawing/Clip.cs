using System.Numerics;

namespace Lantern;

/// <summary>Limits where others are drawn and tapped: a mask to its inside, a hole to its outside.</summary>
public abstract class Clip : Component
{
    private protected Clip() { }

    /// <summary>The next clip up, as of the last look at the tree.</summary>
    internal Clip? Above { get; set; }

    /// <summary>What the renderer remembers of the last time it was used.</summary>
    internal ClipShape Shape;

    /// <summary>Whether what lies inside is hidden instead of what lies outside.</summary>
    internal virtual bool IsHole => false;

    /// <summary>The graphic whose shape counts; none for the plain rectangle.</summary>
    internal virtual Graphic? Outline => null;

    /// <summary>The rectangle in the node's own coordinates.</summary>
    internal virtual Rect Area => Rect.Rect;

    /// <summary>Whether this clip and all above it leave a point of the world open for taps.</summary>
    internal bool IsOpenAt(Vector2 world)
    {
        for (Clip? clip = this; clip != null; clip = clip.Above)
        {
            if (!clip.IsTappable(world))
                return false;
        }
        return true;
    }

    protected override void OnEnabled() => DrawOrder.Current.MarkStale();

    protected override void OnDisabled() => DrawOrder.Current.MarkStale();

    private protected bool IsInside(Vector2 world) =>
        Matrix3x2.Invert(Node.LocalToWorld, out Matrix3x2 back) && Area.Contains(Vector2.Transform(world, back));

    /// <summary>Whether what is clipped can be tapped there.</summary>
    private protected virtual bool IsTappable(Vector2 world) => IsInside(world);
}
