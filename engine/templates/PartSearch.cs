namespace Lantern;

/// <summary>Finds the parts that references such as "#Panel/Title" mean.</summary>
internal sealed class PartSearch
{
    private readonly ILookup<string, Part> _byName;
    private readonly Faults _faults;

    public PartSearch(Part root, Faults faults)
    {
        _byName = All(root).ToLookup(part => part.Name);
        _faults = faults;
    }

    /// <summary>Null, and a fault, when the reference leads nowhere or to several.</summary>
    /// <param name="path">Without the leading #.</param>
    public Part? Find(string path, Part from, Setting setting)
    {
        if (path == ".")
            return from;
        if (path.StartsWith('/'))
        {
            if (setting.Scope.Root?.Child(path) is { } exact)
                return exact;
            _faults.Add(setting, $"#{path} leads nowhere");
            return null;
        }

        string[] names = path.Split('/', StringSplitOptions.RemoveEmptyEntries);
        // The nearest wins: whose way here goes up the least. What the same file names goes before the insides of templates.
        Part[] nearest = names.Length == 0 ? [] : [.. _byName[names[^1]]
            .Where(part => EndsWith(part, names) && IsReachable(part, from))
            .GroupBy(part => StepsUp(from, part, setting.Scope)).Where(group => group.Key >= 0)
            .MinBy(group => group.Key) ?? Enumerable.Empty<Part>()];
        Part[] own = [.. nearest.Where(part => part.NamedBy.Contains(setting.Scope))];
        switch (own.Length > 0 ? own : nearest)
        {
            case [var found]:
                return found;
            case []:
                _faults.Add(setting, $"#{path} leads nowhere");
                return null;
            case var several:
                _faults.Add(setting, $"#{path} can be {string.Join(" or ", several.Select(part => "#" + PathOf(part)))}");
                return null;
        }
    }

    private static IEnumerable<Part> All(Part part) => part.Children.SelectMany(All).Prepend(part);

    private static bool EndsWith(Part? part, string[] names)
    {
        for (int i = names.Length - 1; i >= 0; i--, part = part.Parent)
        {
            if (part?.Name != names[i])
                return false;
        }
        return true;
    }

    /// <summary>What lies inside a prototype exists only in its copies: nothing outside can refer to it.</summary>
    private static bool IsReachable(Part part, Part from)
    {
        for (Part? above = part.Parent; above != null; above = above.Parent)
        {
            if (above.IsPrototype && !from.IsBelow(above))
                return false;
        }
        return true;
    }

    /// <summary>How far up from here a part lies that holds both; -1 when that is outside of the file that refers to it.</summary>
    private static int StepsUp(Part from, Part to, Scope scope)
    {
        int steps = 0;
        for (Part? above = from; above != null; above = above.Parent, steps++)
        {
            if (to.IsBelow(above))
                return steps;
            if (above == scope.Root)
                break;
        }
        return -1;
    }

    private static string PathOf(Part part) => part.Parent?.Parent == null ? part.Name : $"{PathOf(part.Parent)}/{part.Name}";
}
