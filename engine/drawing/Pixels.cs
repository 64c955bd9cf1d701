using System.Numerics;
using SkiaSharp;

namespace Lantern;

/// <summary>Small helpers between the engine's values and the drawing library's.</summary>
internal static class Pixels
{
    public static readonly SKRectI Nothing = SKRectI.Empty;

    public static SKRectI Intersect(SKRectI a, SKRectI b)
    {
        var both = new SKRectI(Math.Max(a.Left, b.Left), Math.Max(a.Top, b.Top), Math.Min(a.Right, b.Right), Math.Min(a.Bottom, b.Bottom));
        return both.Left >= both.Right || both.Top >= both.Bottom ? Nothing : both;
    }

    public static SKRectI Union(SKRectI a, SKRectI b) =>
        IsEmpty(a) ? b : IsEmpty(b) ? a
        : new SKRectI(Math.Min(a.Left, b.Left), Math.Min(a.Top, b.Top), Math.Max(a.Right, b.Right), Math.Max(a.Bottom, b.Bottom));

    public static bool Overlap(SKRectI a, SKRectI b) => a.Left < b.Right && b.Left < a.Right && a.Top < b.Bottom && b.Top < a.Bottom;

    public static bool Contains(SKRectI outer, SKRectI inner) =>
        outer.Left <= inner.Left && outer.Top <= inner.Top && outer.Right >= inner.Right && outer.Bottom >= inner.Bottom;

    public static bool IsEmpty(SKRectI area) => area.Left >= area.Right || area.Top >= area.Bottom;

    public static long Count(SKRectI area) => IsEmpty(area) ? 0 : (long)area.Width * area.Height;

    /// <summary>The upright rectangle around a transformed one; y points down in the result.</summary>
    public static SKRect Around(Rect local, in Matrix3x2 toPicture)
    {
        Vector2 a = Vector2.Transform(local.Min, toPicture), b = Vector2.Transform(local.Max, toPicture);
        Vector2 c = Vector2.Transform(new Vector2(local.XMin, local.YMax), toPicture), d = Vector2.Transform(new Vector2(local.XMax, local.YMin), toPicture);
        Vector2 min = Vector2.Min(Vector2.Min(a, b), Vector2.Min(c, d)), max = Vector2.Max(Vector2.Max(a, b), Vector2.Max(c, d));
        return new SKRect(min.X, min.Y, max.X, max.Y);
    }

    /// <summary>All pixels that the rectangle touches, and one more around for soft edges.</summary>
    public static SKRectI Touched(SKRect area) => new(
        Clamp(MathF.Floor(area.Left) - 1), Clamp(MathF.Floor(area.Top) - 1), Clamp(MathF.Ceiling(area.Right) + 1), Clamp(MathF.Ceiling(area.Bottom) + 1));

    /// <summary>The rectangle with its edges moved to the nearest borders between pixels.</summary>
    public static SKRectI Snapped(SKRect area) =>
        new(Clamp(MathF.Round(area.Left)), Clamp(MathF.Round(area.Top)), Clamp(MathF.Round(area.Right)), Clamp(MathF.Round(area.Bottom)));

    public static SKMatrix ToMatrix(in Matrix3x2 m) => new(m.M11, m.M21, m.M31, m.M12, m.M22, m.M32, 0, 0, 1);

    public static SKColor ToColor(Color color, float alpha = 1) =>
        new(Channel(color.R), Channel(color.G), Channel(color.B), Channel(color.A * alpha));

    private static byte Channel(float value) => (byte)(Math.Clamp(value, 0, 1) * 255 + 0.5f);

    private static int Clamp(float pixel) => (int)Math.Clamp(pixel, -100_000, 100_000);
}
