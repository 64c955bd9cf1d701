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

    public string Fill(string svg, string file) => Variable().Replace(svg, match =>
        _values.TryGetValue(match.Groups[1].Value, out string? value)
            ? value
            : throw BakeException.At(file, 1 + svg.AsSpan(0, match.Index).Count('\n'), $"styles.xml has no colour or measure \"{match.Groups[1].Value}\""));

    [GeneratedRegex(@"var\(--([\w-]+)\)")]
    private static partial Regex Variable();
}
