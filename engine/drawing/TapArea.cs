using System.Numerics;

namespace Lantern;

/// <summary>Lets a thing of the world be tapped, inside a box around its node.</summary>
public sealed class TapArea : Surface
{
    public TapArea() => TakesTaps = true;

    public Vector2 Center { get; set; }

    /// <summary>In world units, before the node's scale.</summary>
    public Vector2 Size { get; set; } = Vector2.One;

    protected internal override Rect Extent => new(Center.X - Size.X / 2, Center.Y - Size.Y / 2, Size.X, Size.Y);

    // It lies where the picture of its object does.
    internal override (SortingLayer Layer, int Order)? OwnPlace(bool isInCanvas) =>
        Object.GetInChildren<WorldGraphic>()?.OwnPlace(isInCanvas);
}
