using System.Numerics;
using SkiaSharp;

namespace Lantern;

/// <summary>The visible part of a picture that is filled by and by, in steps of one pixel of the screen.</summary>
/// <param name="Pixels">The picture's size on the screen.</param>
internal readonly record struct PictureFill(FillMethod Method, FillOrigin Origin, bool IsClockwise, float Wanted, Vector2 Pixels)
{
    public bool IsStraight => Method <= FillMethod.Vertical;

    /// <summary>How many pixels the filled edge has come.</summary>
    public int Steps => (int)MathF.Round(Way * Wanted);

    /// <summary>The part that is seen, from 0 to 1.</summary>
    public float Amount => Steps / MathF.Max(Way, 1);

    /// <summary>The way of the filled edge from 0 to 1, in pixels.</summary>
    private float Way => Method switch
    {
        FillMethod.Horizontal => Pixels.X,
        FillMethod.Vertical => Pixels.Y,
        // Along the arc that the outermost point describes.
        _ => 2 * MathF.Max(Pixels.X, Pixels.Y),
    };

    /// <summary>The filled part of a bar.</summary>
    public Rect Part(Rect area)
    {
        if (Method == FillMethod.Horizontal)
        {
            float width = area.Width * Amount;
            return area with { X = Origin == FillOrigin.Right ? area.XMax - width : area.X, Width = width };
        }
        float height = area.Height * Amount;
        return area with { Y = Origin == FillOrigin.Top ? area.YMax - height : area.Y, Height = height };
    }

    /// <summary>The strip of a bar over which the edge has moved since it stood at so many steps.</summary>
    public Rect Since(int steps, Rect area)
    {
        Rect now = Part(area), before = (this with { Wanted = steps / MathF.Max(Way, 1) }).Part(area);
        (Vector2 one, Vector2 other) = now.Min == before.Min ? (now.Max, before.Max) : (now.Min, before.Min);
        (Vector2 min, Vector2 max) = (Vector2.Min(one, other), Vector2.Max(one, other));
        return Method == FillMethod.Horizontal ? area with { X = min.X, Width = max.X - min.X } : area with { Y = min.Y, Height = max.Y - min.Y };
    }

    /// <summary>The filled part of a circle, with y pointing down.</summary>
    public SKPath Sector(Rect area)
    {
        // Clockwise from the left: the middles of the edges, and the corners that follow them.
        Vector2 toEdge = Origin switch
        {
            FillOrigin.Left => new(-1, 0),
            FillOrigin.Top => new(0, -1),
            FillOrigin.Right => new(1, 0),
            _ => new(0, 1),
        };
        var toCorner = new Vector2(toEdge.X - toEdge.Y, toEdge.X + toEdge.Y);
        Vector2 middle = new(area.Center.X, -area.Center.Y), half = area.Size / 2;
        float quarter = 90 * (int)Origin;
        (Vector2 center, float turn, float start) = Method switch
        {
            FillMethod.Radial90 => (middle + toCorner * half, 90, quarter),
            FillMethod.Radial180 => (middle + toEdge * half, 180, quarter - 90),
            _ => (middle, 360f, quarter + 180),
        };
        float angle = turn * Amount;
        if (!IsClockwise)
            (start, angle) = (start + turn, -angle);
        float radius = area.Size.Length() * 2;
        using var path = new SKPathBuilder();
        path.MoveTo(center.X, center.Y);
        path.ArcTo(new SKRect(center.X - radius, center.Y - radius, center.X + radius, center.Y + radius), start, angle, forceMoveTo: false);
        path.Close();
        return path.Detach();
    }
}
