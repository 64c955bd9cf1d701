using System.Xml;
using System.Xml.Linq;

namespace Lantern;

/// <summary>What authors have to mend, each with file and line. Reading goes on after a fault, so that one run names them all.</summary>
internal sealed class Faults
{
    private readonly List<string> _lines = [];

    public IReadOnlyList<string> Lines => _lines;

    public void Add(string file, int line, string what) => _lines.Add($"content/{file}({line}): {what}");

    /// <summary>For what is read while the game runs: it goes on with what is right.</summary>
    public void Log()
    {
        foreach (string line in _lines)
            Lantern.Log.Error(line);
    }

    public void Add(Setting setting, string what) => Add(setting.Scope.File, setting.Line, what);
}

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

/// <summary>One authored object, after the templates that it uses were put in place.</summary>
internal sealed class Part(Scope scope, int line)
{
    /// <summary>The files that name it: the one it was written in and, for a template's root, those that put it there.</summary>
    public readonly List<Scope> NamedBy = [scope];

    public string Name = "";
    public Part? Parent;
    public readonly List<Part> Children = [];
    public readonly List<PartComponent> Components = [];

    /// <summary>The object's own attributes: its place, tag and so on.</summary>
    public readonly Dictionary<string, Setting> Attributes = [];

    /// <summary>At a template's root: the attributes that it offers to its users, and what each of them sets.</summary>
    public Dictionary<string, Setting>? Exposed;

    /// <summary>Whether only code makes it, from a field of the type <see cref="Template"/>.</summary>
    public bool IsPrototype;

    /// <summary>What it was compiled to.</summary>
    public PartBlueprint Blueprint = null!;

    public int Line => line;

    public Scope Scope => scope;

    public void Add(Part child)
    {
        child.Parent = this;
        Children.Add(child);
    }

    public bool IsBelow(Part other)
    {
        for (Part? part = this; part != null; part = part.Parent)
        {
            if (part == other)
                return true;
        }
        return false;
    }

    public Part? Child(string path)
    {
        Part? part = this;
        foreach (string name in path.Split('/', StringSplitOptions.RemoveEmptyEntries))
            part = part?.Children.Find(child => child.Name == name);
        return part;
    }
}

internal sealed class PartComponent(Type type, Scope scope, int line)
{
    public readonly Dictionary<string, Setting> Settings = [];
    public int Index;

    public Type Type => type;
    public Scope Scope => scope;
    public int Line => line;

    /// <summary>A later setting of the same member wins, but keeps the earlier one's turn.</summary>
    public void Set(Setting setting) => Settings[Member.Key(setting.Name)] = setting;
}

internal static class XmlLines
{
    extension(XObject node)
    {
        public int Line => ((IXmlLineInfo)node).LineNumber;
    }
}
