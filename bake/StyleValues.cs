using System.Text.RegularExpressions;
using System.Xml.Linq;

namespace Bake;

/// <summary>The palette and measures of styles.xml, which drawings use as var(--name).</summary>
public sealed partial class StyleValues
{
    private readonly Dictionary<string, string> _values;

    public StyleValues(string contentFolder) =>
        _values = XDocument.Load(Path.Combine(contentFolder, "styles.xml")).Root!.Elements()
            .Where(element => element.Name.LocalName is "Palette" or "Measures")
            .Attributes().ToDictionary(value => value.Name.LocalName, value => value.Value);

    /// <summary>
    /// The drawings in a file, by their names in the pack, with all values filled in. Usually that is one. With data-variants="green:leaf red:brick"
    /// it is one for each of these, and var(--tone) stands for leaf, var(--tone-dark) for leaf-dark and so on.
    /// </summary>
    public IEnumerable<(string Name, string Svg)> Fill(string file)
    {
        string svg = File.ReadAllText(file), name = "art/" + Path.GetFileNameWithoutExtension(file);
        if (Variants().Match(svg) is not { Success: true } variants)
            return [(name, Fill(svg, file))];
        return variants.Groups[1].Value.Split(' ', StringSplitOptions.RemoveEmptyEntries).Select(variant => variant.Split(':') is [var ending, var family]
            ? ($"{name}_{ending}", Fill(svg.Replace("var(--tone", $"var(--{family}"), file))
            : throw BakeException.At(file, 1, $"a variant is written name:colour, not \"{variant}\""));
    }

    private string Fill(string svg, string file) => Variable().Replace(svg, match =>
        _values.TryGetValue(match.Groups[1].Value, out string? value)
            ? value
            : throw BakeException.At(file, 1 + svg.AsSpan(0, match.Index).Count('\n'), $"styles.xml has no colour or measure \"{match.Groups[1].Value}\""));

    [GeneratedRegex(@"var\(--([\w-]+)\)")]
    private static partial Regex Variable();

    [GeneratedRegex("data-variants=\"([^\"]*)\"")]
    private static partial Regex Variants();
}
