using System.Numerics;
using SkiaSharp;

namespace Lantern;

/// <summary>What about a graphic is changing right now. It is drawn quickly meanwhile, and once more, at its best, when it rests.</summary>
[Flags]
internal enum Unrest
{
    None = 0,

    /// <summary>Its scale or angle, or its place by parts of a pixel.</summary>
    Place = 1,

    /// <summary>Its own width or height.</summary>
    Size = 2,

    /// <summary>Its colour.</summary>
    Color = 4,
}

/// <summary>How a graphic was drawn last: what the renderer compares with.</summary>
internal struct Drawn
{
    /// <summary>Its place in the order of drawing, counted from 1; 0 when it isn't in the picture.</summary>
    public int Index;

    public int OrderVersion, PlaceVersion, LookVersion, MaterialVersion, ClipVersion, FineLook;
    public Clip? Clip;
    public float Alpha;
    public Color Color;

    /// <summary>From the node's coordinates to the picture's pixels.</summary>
    public Matrix3x2 ToPicture;

    public Vector2 Size;

    /// <summary>The pixels that it may have touched.</summary>
    public SKRectI Area;

    /// <summary>The pixels that it filled, if it steps from one to the next.</summary>
    public SKRectI Snapped;

    /// <summary>The pixels where nothing behind it can be seen.</summary>
    public SKRectI Opaque;

    public Unrest Unrest;

    /// <summary>The frame in which it counts as resting if nothing more changes.</summary>
    public int RestFrame;

    /// <summary>How many pixels a unit of the node gets.</summary>
    public readonly Vector2 Scale => new(
        new Vector2(ToPicture.M11, ToPicture.M12).Length(), new Vector2(ToPicture.M21, ToPicture.M22).Length());
}
