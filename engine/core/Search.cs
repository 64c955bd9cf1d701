namespace Lantern;

/// <summary>The look-ups in the tree: depth first, parents before children, siblings in order.</summary>
internal static class Search
{
    public static T? FirstBelow<T>(Node node, bool inactive) where T : class
    {
        if (!inactive && !node.Object.ActiveInTree)
            return null;
        if (node.Object.Get<T>() is { } own)
            return own;
        foreach (Node child in node)
        {
            if (FirstBelow<T>(child, inactive) is { } found)
                return found;
        }
        return null;
    }

    public static void AllBelow<T>(Node node, bool inactive, List<T> into) where T : class
    {
        if (!inactive && !node.Object.ActiveInTree)
            return;
        foreach (Component component in node.Object.Components)
        {
            if (component is T found)
                into.Add(found);
        }
        foreach (Node child in node)
            AllBelow(child, inactive, into);
    }

    public static T? FirstAbove<T>(Node node, bool inactive) where T : class
    {
        for (Node? at = node; at != null; at = at.Parent)
        {
            if ((inactive || at.Object.ActiveInTree) && at.Object.Get<T>() is { } found)
                return found;
        }
        return null;
    }

    public static T? FirstAnywhere<T>(bool inactive) where T : class
    {
        foreach (Scene scene in World.Current.AllScenes)
        {
            foreach (Node root in scene.RootList)
            {
                if (FirstBelow<T>(root, inactive) is { } found)
                    return found;
            }
        }
        return null;
    }

    public static List<T> AllAnywhere<T>(bool inactive) where T : class
    {
        var found = new List<T>();
        foreach (Scene scene in World.Current.AllScenes)
        {
            foreach (Node root in scene.RootList)
                AllBelow(root, inactive, found);
        }
        return found;
    }

    /// <summary>All active objects.</summary>
    public static IEnumerable<SceneObject> Active() =>
        World.Current.AllScenes.SelectMany(scene => scene.RootList).SelectMany(ActiveBelow);

    public static SceneObject? ByPath(string path) => AllByPath(path).FirstOrDefault();

    public static IEnumerable<SceneObject> AllByPath(string path)
    {
        bool fromRoot = path.StartsWith('/');
        string[] names = path.Split('/', StringSplitOptions.RemoveEmptyEntries);
        return names.Length == 0 ? [] : Active().Where(thing => EndsIn(thing.Node, names, fromRoot));
    }

    private static IEnumerable<SceneObject> ActiveBelow(Node node) =>
        node.Object.ActiveInTree ? node.Children.SelectMany(ActiveBelow).Prepend(node.Object) : [];

    private static bool EndsIn(Node node, string[] names, bool fromRoot)
    {
        Node? at = node;
        for (int i = names.Length - 1; i >= 0; i--, at = at.Parent)
        {
            if (at == null || at.Object.Name != names[i])
                return false;
        }
        return !fromRoot || at == null;
    }
}
