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

    /// <summary>Like the hand of a clock.</summary>
    Radial,
}

/// <summary>Where a fill begins.</summary>
public enum FillOrigin
{
    Left,
    Top,
    Right,
    Bottom,
}
