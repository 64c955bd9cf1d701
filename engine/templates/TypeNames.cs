using System.Reflection;

namespace Lantern;

/// <summary>Finds classes by the short names that authors write. A name that two classes share needs its namespace.</summary>
internal static class TypeNames
{
    private static readonly Lock Gate = new();
    private static readonly HashSet<Assembly> Read = [];
    private static readonly Dictionary<string, List<Type>> ByName = [];

    public static Type? Component(string name, out string? fault)
    {
        Type[] found = Find(name, typeof(Component));
        fault = found.Length switch
        {
            0 => $"there is no component <{name}>",
            1 => null,
            _ => $"<{name}> can be {string.Join(" or ", found.Select(type => type.FullName))}: write it with its namespace",
        };
        return found.Length == 1 ? found[0] : null;
    }

    /// <summary>All classes with this name that can be made and are of the given kind.</summary>
    public static Type[] Find(string name, Type kind)
    {
        lock (Gate)
        {
            if (!ByName.ContainsKey(name))
                ReadNewAssemblies();
            return ByName.TryGetValue(name, out List<Type>? types) ? [.. types.Where(kind.IsAssignableFrom)] : [];
        }
    }

    private static void ReadNewAssemblies()
    {
        Assembly engine = typeof(Component).Assembly;
        string engineName = engine.GetName().Name!;
        foreach (Assembly assembly in AppDomain.CurrentDomain.GetAssemblies())
        {
            if (assembly.IsDynamic || assembly != engine && !assembly.GetReferencedAssemblies().Any(other => other.Name == engineName) || !Read.Add(assembly))
                continue;
            foreach (Type type in assembly.GetTypes())
            {
                if (type.IsAbstract || type.IsGenericTypeDefinition || type.IsNested && !type.IsNestedPublic)
                    continue;
                Add(type.Name, type);
                if (type.FullName != type.Name)
                    Add(type.FullName!, type);
            }
        }
    }

    private static void Add(string name, Type type)
    {
        if (!ByName.TryGetValue(name, out List<Type>? types))
            ByName[name] = types = [];
        types.Add(type);
    }
}
