namespace Lantern;

/// <summary>A set of root objects that are loaded and unloaded together.</summary>
public sealed class Scene
{
    internal Scene(string name, World world, bool isLive = true)
    {
        Name = name;
        World = world;
        IsLive = isLive;
    }

    public string Name { get; }

    /// <summary>Whether its objects live: no longer after it was unloaded.</summary>
    public bool IsLoaded => IsLive;

    public IReadOnlyList<Node> Roots => RootList;

    internal World World { get; }
    internal List<Node> RootList { get; } = [];

    /// <summary>While false, nothing in the scene is active: it is being built, or it is gone.</summary>
    internal bool IsLive { get; private set; }

    public override string ToString() => Name;

    internal void End()
    {
        while (RootList.Count > 0)
            RootList[0].Object.End();
        IsLive = false;
    }
}
