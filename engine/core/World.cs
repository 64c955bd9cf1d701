namespace Lantern;

/// <summary>All that lives in one run of the program: its scenes, and which components want to be called when.</summary>
internal sealed class World
{
    private readonly HookList[] _lists = [.. HookSet.Repeating.Select(hook => new HookList(hook))];
    private readonly List<Component> _newcomers = [];
    private readonly Stack<List<Component>> _spareLists = [];
    private Scene? _sceneInWork;
    private int _lastId;

    public World()
    {
        Graves = new Graves();
        Kept = new Scene("kept", this);
        Scenes.Add(ActiveScene = new Scene("", this));
    }

    public static World Current => ProcessState.Of<World>();

    public Graves Graves { get; }
    public Routines Routines { get; } = new();
    public List<Scene> Scenes { get; } = [];

    /// <summary>The scene of the objects that survive scene loads.</summary>
    public Scene Kept { get; }

    public Scene ActiveScene { get; set; }

    /// <summary>Where new roots go: the active scene, or the one that is being built.</summary>
    public Scene SceneForRoots => _sceneInWork ?? ActiveScene;

    /// <summary>Rises with every change of any node: the source of <see cref="Node.Version"/>.</summary>
    public int Version { get; set; }

    /// <summary>Rises when a node comes, goes, changes its parent or its place among its siblings, or when an object is switched on or off.</summary>
    public int TreeVersion { get; set; }

    public IEnumerable<Scene> AllScenes => Scenes.Append(Kept);

    public int NextId() => ++_lastId;

    public void Enter(Component component, HookSet hooks, bool isNew)
    {
        if (isNew)
            _newcomers.Add(component);
        if (!hooks.HasRepeating)
            return;
        foreach (Hook hook in HookSet.Repeating)
        {
            if (hooks.Has(hook))
                ListOf(hook).Add(component);
        }
    }

    public void Leave(Component component, HookSet hooks)
    {
        if (!hooks.HasRepeating)
            return;
        foreach (Hook hook in HookSet.Repeating)
        {
            if (hooks.Has(hook))
                ListOf(hook).Remove(component);
        }
    }

    /// <summary>Calls a hook on all that have it, once everyone who came since the last call has had its started hook.</summary>
    public void CallAll(Hook hook, bool argument = false)
    {
        StartNewcomers();
        ListOf(hook).Call(argument);
    }

    public void StartNewcomers()
    {
        int waiting = 0;
        // Who is started may bring others along: they get their turn in the same go.
        for (int i = 0; i < _newcomers.Count; i++)
        {
            if (!_newcomers[i].Start())
                _newcomers[waiting++] = _newcomers[i];
        }
        _newcomers.RemoveRange(waiting, _newcomers.Count - waiting);
    }

    /// <summary>Runs the hooks of components whose objects became active or inactive together: all are created before the first is enabled.</summary>
    public void Settle(List<Component> changed, bool on)
    {
        if (on)
        {
            foreach (Component component in changed)
                component.Create();
        }
        else
        {
            // Before the hooks: one of them may switch its object on again.
            Routines.StopInactive();
        }
        foreach (Component component in changed)
            component.Settle();
    }

    /// <summary>Lets the action make the roots of a scene.</summary>
    public void Build(Scene scene, Action build)
    {
        _sceneInWork = scene;
        try
        {
            build();
        }
        finally
        {
            _sceneInWork = null;
        }
    }

    /// <summary>Forgets a scene without objects. There is always an active one: the next, or any, or a new one.</summary>
    public void Remove(Scene scene, Scene? next)
    {
        scene.End();
        Scenes.Remove(scene);
        if (Scenes.Count == 0)
            Scenes.Add(new Scene("", this));
        if (ActiveScene == scene)
            ActiveScene = next ?? Scenes[^1];
    }

    /// <summary>Destroys everything.</summary>
    public void End()
    {
        foreach (Scene scene in AllScenes.ToArray())
            scene.End();
        Graves.Close();
    }

    /// <summary>A list for a walk during which hooks run, and so may the same walk again.</summary>
    public List<Component> BorrowList() => _spareLists.TryPop(out List<Component>? list) ? list : [];

    public void ReturnList(List<Component> list)
    {
        list.Clear();
        _spareLists.Push(list);
    }

    private HookList ListOf(Hook hook) => _lists[hook - Hook.Input];
}
