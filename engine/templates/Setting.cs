using System.Xml;
using System.Xml.Linq;

namespace Lantern;

/// <summary>One use of a file: names in its references are looked up from where they stand up to its root.</summary>
internal sealed class Scope(string file)
{
    public string File { get; } = file;
    public Part? Root { get; set; }
}

/// <summary>One authored value, as text or as an element, and where it was written.</summary>
internal sealed record Setting(string Name, string? Text, XElement? Element, Scope Scope, int Line)
{
    public static Setting Of(XAttribute attribute, Scope scope) =>
        new(attribute.Name.LocalName, attribute.Value, null, scope, attribute.Line);

    public static Setting Of(XElement element, Scope scope) =>
        // <Class.member> and <member> say the same.
        new(element.Name.LocalName[(element.Name.LocalName.LastIndexOf('.') + 1)..], null, element, scope, element.Line);
}

internal static class XmlLines
{
    extension(XObject node)
    {
        public int Line => ((IXmlLineInfo)node).LineNumber;
    }
}
