using System.Numerics;

namespace Lantern;

/// <summary>Lets a thing of the world be tapped, inside a box or circle around its node.</summary>
public sealed class TapArea : Surface
{
    public TapArea() => TakesTaps = true;

    public Vector2 Center { get; set; }

    /// <summary>In world units, before the node's scale. Unused when there is a radius.</summary>
    public Vector2 Size { get; set; } = Vector2.One;

    /// <summary>Makes it a circle when above 0.</summary>
    public float Radius { get; set; }

    protected internal override Rect Extent
    {
        get
        {
            Vector2 size = Radius > 0 ? new Vector2(2 * Radius) : Size;
            return new Rect(Center.X - size.X / 2, Center.Y - size.Y / 2, size.X, size.Y);
        }
    }

    internal override bool Covers(Vector2 point) => Radius <= 0 || Vector2.DistanceSquared(point, Center) <= Radius * Radius;

    // It lies where the picture of its object does.
    internal override (SortingLayer Layer, int Order)? OwnPlace(bool isInCanvas) =>
        Object.GetInChildren<WorldGraphic>()?.OwnPlace(isInCanvas);
}
