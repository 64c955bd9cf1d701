namespace Lantern;

/// <summary>
/// The loaded scenes. Loading and unloading happen at the start of the next frame. A scene's objects come to life together:
/// all are there before the first hook runs.
/// </summary>
public static class Scenes
{
    /// <summary>After a scene's objects were created and enabled, before they are started; true when it was loaded beside the others.</summary>
    public static event Action<Scene, bool>? Loaded
    {
        add => Director.Loaded += value;
        remove => Director.Loaded -= value;
    }

    /// <summary>Where new root objects go.</summary>
    public static Scene Active
    {
        get => World.Current.ActiveScene;
        set => World.Current.ActiveScene = value.IsLoaded ? value : throw new ArgumentException($"Scene \"{value}\" isn't loaded.");
    }

    /// <summary>All loaded scenes, without the objects that are kept between scenes.</summary>
    public static IReadOnlyList<Scene> All => World.Current.Scenes;

    /// <summary>Whether all loaded scenes are about to make room for another: what still goes on in them has no future.</summary>
    public static bool AreLeaving => Director.IsReplacing;

    private static SceneDirector Director => ProcessState.Of<SceneDirector>();

    public static Scene? Find(string name) => World.Current.Scenes.Find(scene => scene.Name == name);

    public static bool Has(string name) => Director.Source(name) != null;

    /// <summary>Loads a scene in place of all others, or beside them. Can be awaited, and yielded by a routine.</summary>
    public static SceneLoading Load(string name, bool additive = false) => Director.Load(name, additive);

    /// <summary>Adds a scene without objects. It does not become the active one.</summary>
    public static Scene CreateEmpty(string name)
    {
        var scene = new Scene(name, World.Current);
        World.Current.Scenes.Add(scene);
        return scene;
    }

    /// <summary>Destroys a scene with all its objects. Can be awaited, and yielded by a routine.</summary>
    public static SceneLoading Unload(Scene scene) => Director.Unload(scene);

    /// <summary>Moves all objects of one scene into the other; no hook runs. The first scene is gone then.</summary>
    public static void Merge(Scene from, Scene into)
    {
        if (from == into || !from.IsLoaded || !into.IsLoaded)
            throw new ArgumentException($"Scene \"{from}\" can't be merged into \"{into}\".");
        while (from.RootList.Count > 0)
            from.RootList[0].MoveToScene(into);
        World.Current.Remove(from, next: into);
    }
}
