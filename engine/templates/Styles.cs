namespace Lantern;

/// <summary>The look's named colours, for code that draws or colours something itself.</summary>
public static class Styles
{
    /// <summary>A colour as authors write it: "leaf", "leaf 0.5" or "#RRGGBBAA".</summary>
    public static Color ReadColor(string text) => TemplateLibrary.Current.Styles.ReadColor(text);
}
