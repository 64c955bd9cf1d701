using System.Numerics;
using SkiaSharp;

namespace Lantern;

/// <summary>Where a clip lies in the picture, as the renderer saw it last.</summary>
internal struct ClipShape
{
    /// <summary>Rises when this clip or one above it changes.</summary>
    public int Version;

    public int AboveVersion, LookVersion;
    public Clip? Above;
    public Matrix3x2 ToPicture;
    public Rect Local;

    /// <summary>The clip's own rectangle in pixels.</summary>
    public SKRectI Own;

    /// <summary>Where anything can be seen at all, the clips above considered.</summary>
    public SKRectI Visible;

    /// <summary>Whether its own rectangle says it all: nothing is slanted, round or half transparent.</summary>
    public bool IsPlain;

    /// <summary>Whether the same holds for all clips above.</summary>
    public bool AreAllPlain;
}
