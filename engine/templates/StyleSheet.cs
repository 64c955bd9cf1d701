using System.Globalization;
using System.Xml.Linq;

namespace Lantern;

/// <summary>The contents of styles.xml: the palette, the measures, and sets of attributes for objects and components.</summary>
internal sealed class StyleSheet
{
    private const string File = "styles.xml";
    private readonly Dictionary<string, Color> _colors = [];
    private readonly Dictionary<(string Class, string Name), List<Setting>> _sets = [];

    public StyleSheet(XElement? root, Faults faults)
    {
        var scope = new Scope(File);
        foreach (XElement element in root?.Elements() ?? [])
        {
            switch (element.Name.LocalName)
            {
                case "Palette":
                    foreach (XAttribute color in element.Attributes())
                        _colors[color.Name.LocalName] = Color.Parse(color.Value);
                    break;
                case "Measures":
                    break; // For drawings alone.
                default:
                    AddSet(element, scope, faults);
                    break;
            }
        }
    }

    /// <summary>A name of the palette, with alpha if wanted ("ink 0.5"), or what <see cref="Color.Parse"/> reads.</summary>
    public Color ReadColor(string text)
    {
        string[] words = text.Split(' ', StringSplitOptions.RemoveEmptyEntries);
        if (words.Length is 1 or 2 && _colors.TryGetValue(words[0], out Color color))
            return words.Length == 1 ? color : color.WithAlpha(float.Parse(words[1], CultureInfo.InvariantCulture));
        return Color.Parse(text);
    }

    /// <summary>The attributes of a named set, or of the one without a name, which all of that class begin with.</summary>
    public IReadOnlyList<Setting>? Find(string className, string name) => _sets.GetValueOrDefault((className, name));

    private void AddSet(XElement element, Scope scope, Faults faults)
    {
        string className = element.Name.LocalName;
        var settings = new List<Setting>();
        if (element.Attribute("from") is { } from)
        {
            if (Find(className, from.Value) is { } older)
                settings.AddRange(older);
            else
                faults.Add(File, from.Line, $"no <{className} name=\"{from.Value}\"> stands above");
        }
        settings.AddRange(element.Attributes().Where(attribute => attribute.Name.LocalName is not ("name" or "from"))
            .Select(attribute => Setting.Of(attribute, scope)));
        _sets[(className, element.Attribute("name")?.Value ?? "")] = settings;
    }
}
