namespace Lantern;

/// <summary>The look's named colours and measures, for code that draws or colours something itself.</summary>
public static class Styles
{
    public static Color Color(string name) =>
        TemplateLibrary.Current.Styles.TryGetColor(name, out Color color) ? color : throw Unknown("colour", name);

    /// <summary>A colour as authors write it: "leaf", "leaf 0.5" or "#RRGGBBAA".</summary>
    public static Color ReadColor(string text) => TemplateLibrary.Current.Styles.ReadColor(text);

    /// <summary>In canvas units.</summary>
    public static float Measure(string name) =>
        TemplateLibrary.Current.Styles.TryGetMeasure(name, out float measure) ? measure : throw Unknown("measure", name);

    private static KeyNotFoundException Unknown(string what, string name) => new($"styles.xml has no {what} \"{name}\".");
}
