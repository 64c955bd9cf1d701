namespace Lantern;

public enum PictureMode
{
    /// <summary>Stretched over the whole rectangle.</summary>
    Plain,

    /// <summary>The sprite's border keeps its thickness, only the middle is stretched.</summary>
    Sliced,

    /// <summary>Repeated in its own size, from the lower left corner.</summary>
    Tiled,

    /// <summary>Only a part is shown, as large as <see cref="Picture.FillAmount"/>. Sliced if the sprite has a border.</summary>
    Filled,
}

public enum FillMethod
{
    Horizontal,
    Vertical,

    /// <summary>A quarter of a circle around a corner.</summary>
    Radial90,

    /// <summary>Half a circle around the middle of an edge.</summary>
    Radial180,

    /// <summary>A full circle around the middle.</summary>
    Radial360,
}

/// <summary>Where a fill begins. For <see cref="FillMethod.Radial90"/> the corner that follows the edge clockwise.</summary>
public enum FillOrigin
{
    Left,
    Top,
    Right,
    Bottom,
}
