using System.Numerics;
using SkiaSharp;

namespace Lantern;

/// <summary>The visible part of a picture that is filled by and by, in steps of one pixel of the screen.</summary>
/// <param name="Pixels">The picture's size on the screen.</param>
internal readonly record struct PictureFill(FillMethod Method, FillOrigin Origin, float Wanted, Vector2 Pixels)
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

    /// <summary>The filled part of a circle, clockwise from its origin, with y pointing down.</summary>
    public SKPath Sector(Rect area)
    {
        float x = area.Center.X, y = -area.Center.Y, radius = area.Size.Length();
        using var path = new SKPathBuilder();
        path.MoveTo(x, y);
        path.ArcTo(new SKRect(x - radius, y - radius, x + radius, y + radius), 180 + 90 * (int)Origin, 360 * Amount, forceMoveTo: false);
        path.Close();
        return path.Detach();
    }
}
