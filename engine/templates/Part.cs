namespace Lantern;

/// <summary>One authored object, after the templates that it uses were put in place.</summary>
internal sealed class Part(Scope scope)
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
