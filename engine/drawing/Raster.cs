using System.Runtime.InteropServices;
using SkiaSharp;

namespace Lantern;

/// <summary>A sprite's pixels in one size.</summary>
internal sealed class Raster
{
    /// <param name="pixels">Those of the bitmap: the image keeps them.</param>
    public Raster(SKBitmap bitmap, SKData pixels, Padding border)
    {
        Bytes = bitmap.ByteCount;
        Opaque = FindOpaque(bitmap, border);
        ReachesEdges = HasInkAtEdges(bitmap);
        // What is known to be opaque is copied several times as fast.
        Image = SKImage.FromPixels(Opaque == bitmap.Info.Rect ? bitmap.Info.WithAlphaType(SKAlphaType.Opaque) : bitmap.Info, pixels);
    }

    public SKImage Image { get; }
    public long Bytes { get; }

    /// <summary>A part of it where nothing shines through, counted from the upper left corner.</summary>
    public SKRectI Opaque { get; }

    /// <summary>Whether anything can be seen in its outermost pixels.</summary>
    public bool ReachesEdges { get; }

    public long LastUse { get; set; }

    private static bool HasInkAtEdges(SKBitmap bitmap)
    {
        const uint Faint = 0x20FFFFFF;
        ReadOnlySpan<uint> pixels = MemoryMarshal.Cast<byte, uint>(bitmap.GetPixelSpan());
        for (int y = 0; y < bitmap.Height; y++)
        {
            ReadOnlySpan<uint> row = pixels.Slice(y * bitmap.RowBytes / 4, bitmap.Width);
            if (y == 0 || y == bitmap.Height - 1 ? row.ContainsAnyExceptInRange(0u, Faint) : row[0] > Faint || row[^1] > Faint)
                return true;
        }
        return false;
    }

    private static SKRectI FindOpaque(SKBitmap bitmap, Padding border)
    {
        var all = new SKRectI(0, 0, bitmap.Width, bitmap.Height);
        if (IsOpaque(bitmap, all))
            return all;
        // Round corners take a part of the border, or so much of what has none.
        int inset = Math.Min(bitmap.Width, bitmap.Height) / 8;
        int Edge(float thickness) => thickness > 0 ? (int)MathF.Ceiling(thickness) : inset;
        var inner = new SKRectI(Edge(border.Left), Edge(border.Top), bitmap.Width - Edge(border.Right), bitmap.Height - Edge(border.Bottom));
        if (Pixels.IsEmpty(inner) || !IsOpaque(bitmap, inner))
            return Pixels.Nothing;
        // Bars that lie edge to edge then leave no gap between what they cover.
        while (inner.Top > 0 && IsOpaque(bitmap, inner with { Top = inner.Top - 1, Bottom = inner.Top }))
            inner.Top--;
        while (inner.Bottom < bitmap.Height && IsOpaque(bitmap, inner with { Top = inner.Bottom, Bottom = inner.Bottom + 1 }))
            inner.Bottom++;
        return inner;
    }

    private static bool IsOpaque(SKBitmap bitmap, SKRectI area)
    {
        ReadOnlySpan<uint> pixels = MemoryMarshal.Cast<byte, uint>(bitmap.GetPixelSpan());
        int stride = bitmap.RowBytes / 4;
        for (int y = area.Top; y < area.Bottom; y++)
        {
            uint all = 0xFF000000;
            foreach (uint pixel in pixels.Slice(y * stride + area.Left, area.Width))
                all &= pixel;
            if (all != 0xFF000000)
                return false;
        }
        return true;
    }
}
