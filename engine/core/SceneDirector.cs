namespace Lantern;

/// <summary>Loads and unloads scenes between two frames.</summary>
internal sealed class SceneDirector
{
    private readonly World _world = World.Current;
    private readonly Queue<Action> _orders = new();
    private int _replacements;

    public Action<Scene, bool>? Loaded;
    public Func<string, Action?> Source = static name => TemplateLibrary.Current.Scene(name) is { } scene ? scene.BuildRoots : null;

    /// <summary>Whether a scene is on its way in place of all others, until these are gone.</summary>
    public bool IsReplacing => _replacements > 0;

    public SceneLoading Load(string name, bool additive)
    {
        Action build = Source(name) ?? throw new ArgumentException($"There is no scene \"{name}\".");
        var loading = new SceneLoading();
        if (!additive)
            _replacements++;
        _orders.Enqueue(() => Load(name, build, additive, loading));
        return loading;
    }

    public SceneLoading Unload(Scene scene)
    {
        var unloading = new SceneLoading();
        _orders.Enqueue(() =>
        {
            if (scene.IsLoaded)
                _world.Remove(scene, next: null);
            unloading.Finish(scene);
        });
        return unloading;
    }

    /// <summary>Carries out what was ordered before this frame.</summary>
    public void Run()
    {
        for (int count = _orders.Count; count > 0; count--)
            Guard.Run(_orders.Dequeue(), "Loading a scene");
    }

    private void Load(string name, Action build, bool additive, SceneLoading loading)
    {
        var scene = new Scene(name, _world, isLive: false);
        try
        {
            _world.Build(scene, build);
        }
        catch (Exception e)
        {
            // The scenes that are there stay.
            scene.End();
            if (!additive)
                _replacements--;
            Log.Exception(e, $"Loading scene \"{name}\"");
            loading.Fail(e);
            return;
        }
        Scene[] old = additive ? [] : [.. _world.Scenes];
        _world.Scenes.Add(scene);
        if (!additive)
            _world.ActiveScene = scene;
        foreach (Scene other in old)
            _world.Remove(other, next: scene);
        if (!additive)
            _replacements--;
        scene.GoLive();
        foreach (Action<Scene, bool> listener in Delegate.EnumerateInvocationList(Loaded))
            Guard.Run(() => listener(scene, additive), $"A listener to the loading of scene \"{name}\"");
        loading.Finish(scene);
    }
}
