using Veltrane;

namespace UI;

/// <summary>The colours of one content by their keys.</summary>
public class ColorTheme : IDataAsset
{
    public List<ColorKey> Colors = [];
    public Color backgroundColor = ColorExtensions.Blank;
    public Color highLightColor = ColorExtensions.Blank;
    public Color progressDisplayBackgroundColor = ColorExtensions.Blank;
    public Color goalDisplayBackgroundColor = ColorExtensions.Blank;
    public Color goalItemBorder = ColorExtensions.Blank;
    public Color promotionsAccentA = ColorExtensions.Blank;
    public Color promotionsAccentB = ColorExtensions.Blank;

    /// <summary>White for a key that the theme doesn't have; the last entry counts where a key stands twice.</summary>
    public Color this[string key] => Colors.FindLast(color => color.Key == key)?.Value ?? ColorExtensions.Blank;

    public class ColorKey
    {
        public string Key = "";
        public Color Value = ColorExtensions.Blank;
    }
}
