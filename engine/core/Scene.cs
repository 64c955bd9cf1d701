namespace Lantern;

/// <summary>A set of root objects that are loaded and unloaded together.</summary>
public sealed class Scene
{
    private readonly World _world;

    internal Scene(string name, World world, bool isLive = true)
    {
        Name = name;
        _world = world;
        IsLoaded = isLive;
    }

    public string Name { get; }

    /// <summary>False before its objects come to life, and after it was unloaded. Nothing in it is active then.</summary>
    public bool IsLoaded { get; private set; }

    public IReadOnlyList<Node> Roots => RootList;

    internal List<Node> RootList { get; } = [];

    public override string ToString() => Name;

    internal void GoLive()
    {
        IsLoaded = true;
        List<Component> changed = _world.BorrowList();
        foreach (Node root in RootList)
        {
            if (root.Object.Active)
                root.Object.MarkActive(true, changed);
        }
        _world.Settle(changed, on: true);
        _world.ReturnList(changed);
    }

    internal void End()
    {
        // First, so that what the last hooks make here stays without life.
        IsLoaded = false;
        while (RootList.Count > 0)
            RootList[0].Object.End();
    }
}
