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
