using System.Numerics;
using SkiaSharp;

namespace Lantern;

/// <summary>Cuts a sprite and the rectangle that it fills into nine pairs of parts that belong together.</summary>
internal readonly ref struct NineSlice
{
    private readonly Vector4 _fromX, _fromY, _toX, _toY;

    /// <param name="source">The sprite's size, in the units that its border is in.</param>
    /// <param name="border">What keeps its thickness.</param>
    /// <param name="target">The pixels to fill.</param>
    /// <param name="scale">The pixels that a unit of the border gets.</param>
    public NineSlice(Vector2 source, Padding border, SKRectI target, float scale)
    {
        _fromX = new Vector4(0, border.Left, source.X - border.Right, source.X);
        _fromY = new Vector4(0, border.Top, source.Y - border.Bottom, source.Y);
        _toX = Cut(target.Left, target.Right, border.Left * scale, border.Right * scale);
        _toY = Cut(target.Top, target.Bottom, border.Top * scale, border.Bottom * scale);
    }

    /// <summary>One of the nine parts, line by line; either rectangle may be empty.</summary>
    public (SKRect From, SKRect To) this[int index]
    {
        get
        {
            (int row, int column) = (index / 3, index % 3);
            return (new SKRect(_fromX[column], _fromY[row], _fromX[column + 1], _fromY[row + 1]),
                new SKRect(_toX[column], _toY[row], _toX[column + 1], _toY[row + 1]));
        }
    }

    private static Vector4 Cut(int start, int end, float before, float after)
    {
        // Where both borders don't fit, they share the room.
        float fit = MathF.Min(1, (end - start) / MathF.Max(before + after, 0.001f));
        float first = start + MathF.Round(before * fit);
        float second = fit < 1 ? first : end - MathF.Round(after);
        return new Vector4(start, first, MathF.Max(first, second), end);
    }
}
