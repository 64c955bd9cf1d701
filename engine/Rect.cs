using System.Numerics;

namespace Lantern;

/// <summary>An upright rectangle. X and Y are its lower left corner: y points up.</summary>
public readonly record struct Rect(float X, float Y, float Width, float Height)
{
    public static Rect FromEdges(float xMin, float yMin, float xMax, float yMax) => new(xMin, yMin, xMax - xMin, yMax - yMin);

    public float XMin => X;
    public float YMin => Y;
    public float XMax => X + Width;
    public float YMax => Y + Height;
    public Vector2 Min => new(X, Y);
    public Vector2 Max => new(XMax, YMax);
    public Vector2 Size => new(Width, Height);
    public Vector2 Center => new(X + Width / 2, Y + Height / 2);

    /// <summary>The lower and left edges belong to the rectangle, the upper and right ones don't.</summary>
    public bool Contains(Vector2 point) => point.X >= X && point.Y >= Y && point.X < XMax && point.Y < YMax;

    public bool Overlaps(Rect other) => other.X < XMax && X < other.XMax && other.Y < YMax && Y < other.YMax;

    /// <summary>The smallest rectangle around both.</summary>
    public Rect Union(Rect other) =>
        FromEdges(MathF.Min(X, other.X), MathF.Min(Y, other.Y), MathF.Max(XMax, other.XMax), MathF.Max(YMax, other.YMax));

    public Rect Expand(float by) => new(X - by, Y - by, Width + 2 * by, Height + 2 * by);
}
