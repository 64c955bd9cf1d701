namespace Lantern;

/// <summary>Slants and weights that a text asks of its font.</summary>
[Flags]
public enum FontStyle
{
    Normal = 0,
    Bold = 1,
    Italic = 2,
    BoldItalic = Bold | Italic,
}

/// <summary>
/// A typeface with its bolder and slanted companions. What it has no letters for comes from the system's fonts.
/// </summary>
public sealed class Font
{
    private static readonly Lock Loading = new();
    private static readonly Dictionary<string, Font> Loaded = [];

    private readonly FontFace[] _faces;

    private Font(string name, FontFace normal, FontFace bold, FontFace italic, FontFace boldItalic)
    {
        Name = name;
        _faces = [normal, bold, italic, boldItalic];
    }

    /// <summary>What texts use that name no other.</summary>
    public static Font Default { get; } = Parse("OpenSans-SemiBold");

    public string Name { get; }

    /// <summary>One of the fonts that come with the program, by the name of its file: "OpenSans-ExtraBold".</summary>
    public static Font Parse(string name)
    {
        lock (Loading)
        {
            if (Loaded.TryGetValue(name, out Font? font))
                return font;
            string file = FileOf(name) ?? throw new FormatException($"There is no font \"{name}\" in {Folder}.");
            // "Regular" gets "Bold", what is heavier already gets the next weight.
            string bolder = name.Replace("SemiBold", "ExtraBold").Replace("Regular", "Bold");
            return Loaded[name] = FromFiles(name, file, FileOf(bolder), FileOf(name.Replace("Regular", "") + "Italic"), FileOf(bolder + "Italic"));
        }
    }

    public override string ToString() => Name;

    internal FontFace Face(FontStyle style) => _faces[(int)style];

    private static string Folder => Path.Combine(AppContext.BaseDirectory, "fonts");

    private static string? FileOf(string name) =>
        Path.Combine(Folder, name + ".ttf") is var path && File.Exists(path) ? path : null;

    private static Font FromFiles(string name, string normal, string? bold, string? italic, string? boldItalic)
    {
        var plain = FontFace.Load(normal);
        FontFace heavy = bold == null || bold == normal ? plain.With(bold: bold == null, italic: false) : FontFace.Load(bold);
        return new Font(name, plain, heavy,
            italic == null ? plain.With(bold: false, italic: true) : FontFace.Load(italic),
            boldItalic == null ? heavy.With(bold: false, italic: true) : FontFace.Load(boldItalic));
    }
}
