using System.Text.RegularExpressions;
using System.Xml.Linq;

namespace Bake;

/// <summary>What drawings take from elsewhere: the palette and measures of styles.xml, as var(--name), and the shapes in art/parts.</summary>
public sealed partial class StyleValues(string contentFolder)
{
    private readonly Dictionary<string, string> _values = XDocument.Load(Path.Combine(contentFolder, "styles.xml")).Root!.Elements()
        .Where(element => element.Name.LocalName is "Palette" or "Measures")
        .Attributes().ToDictionary(value => value.Name.LocalName, value => value.Value);

    private readonly Repaints _repaints = new(contentFolder);

    /// <summary>Those of the content folder in which this file lies.</summary>
    public static StyleValues Around(string file)
    {
        string folder = Path.GetFullPath(file);
        while (!File.Exists(Path.Combine(folder, "styles.xml")))
            folder = Path.GetDirectoryName(folder) ?? throw BakeException.At(file, 1, "no styles.xml lies in a folder above this file");
        return new StyleValues(folder);
    }

    /// <summary>
    /// The drawings in a file, by their names in the pack, with all values filled in. Usually that is one. With data-variants="green:leaf red:brick"
    /// it is one for each of these, and var(--tone) stands for leaf, var(--tone-dark) for leaf-dark and so on. With data-levels="1 2 3" it is one for
    /// each level, without the elements whose own data-levels don't name it. Each may be followed by its <see cref="Repaints"/>.
    /// </summary>
    public IEnumerable<(string Name, string Svg)> Fill(string file) => Drawings(file).SelectMany(_repaints.Of);

    private IEnumerable<(string Name, string Svg)> Drawings(string file)
    {
        if (Path.GetFileName(Path.GetDirectoryName(file)) == "parts")
            return [];
        string svg = WithParts(File.ReadAllText(file), file), name = "art/" + Path.GetFileNameWithoutExtension(file);
        if (Levels().Match(svg) is { Success: true } levels)
            return levels.Groups[1].Value.Split(' ').Select(level => ($"{name}_{level}", Fill(AtLevel(svg, level), file)));
        if (Variants().Match(svg) is not { Success: true } variants)
            return Faces.With(name, svg).Select(drawing => (drawing.Name, Fill(drawing.Svg, file)));
        return variants.Groups[1].Value.Split(' ', StringSplitOptions.RemoveEmptyEntries).Select(variant => variant.Split(':') is [var ending, var family]
            ? ($"{name}_{ending}", Fill(svg.Replace("var(--tone", $"var(--{family}"), file))
            : throw BakeException.At(file, 1, $"a variant is written name:colour, not \"{variant}\""));
    }

    private static string AtLevel(string svg, string level) =>
        Levels().Replace(svg, own => own.Groups[1].Value.Split(' ').Contains(level) ? "" : "display=\"none\"");

    /// <summary>Puts the files of shapes that a drawing borrows from at its end, where they don't move its lines.</summary>
    private string WithParts(string svg, string file)
    {
        string[] borrowed = [.. PartsFile().Matches(svg).Select(use => use.Groups[1].Value).Distinct()];
        if (borrowed.Length == 0)
            return svg;
        IEnumerable<string> parts = borrowed.Select(name => Path.Combine(contentFolder, "art", "parts", name))
            .Select(path => File.Exists(path) ? File.ReadAllText(path) : throw BakeException.At(file, 1, $"there is no art/parts/{Path.GetFileName(path)}"));
        svg = PartsFile().Replace(svg, "href=\"#");
        return svg.Insert(svg.LastIndexOf("</svg>", StringComparison.Ordinal), $"<defs>{string.Concat(parts)}</defs>");
    }

    private string Fill(string svg, string file) => Variable().Replace(svg, match =>
        _values.TryGetValue(match.Groups[1].Value, out string? value)
            ? value
            : throw BakeException.At(file, 1 + svg.AsSpan(0, match.Index).Count('\n'), $"styles.xml has no colour or measure \"{match.Groups[1].Value}\""));

    [GeneratedRegex(@"var\(--([\w-]+)\)")]
    private static partial Regex Variable();

    [GeneratedRegex("data-variants=\"([^\"]*)\"")]
    private static partial Regex Variants();

    [GeneratedRegex("data-levels=\"([^\"]*)\"")]
    private static partial Regex Levels();

    [GeneratedRegex("href=\"([\\w-]+\\.svg)#")]
    private static partial Regex PartsFile();
}
