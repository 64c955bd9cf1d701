namespace Lantern;

/// <summary>
/// A thing in the tree: it has a name, a place and components. Its hooks run only while it and everything above it is active.
/// </summary>
public sealed class SceneObject
{
    private readonly List<Component> _components = [];
    private bool _isDoomed, _isEnding;

    /// <param name="name">What look-ups by name and path find it by.</param>
    /// <param name="parent">Null makes it a root of the active scene.</param>
    /// <param name="layout">Whether its node is a <see cref="LayoutRect"/>.</param>
    public SceneObject(string name, Node? parent = null, bool layout = false)
    {
        World = parent?.Object.World ?? World.Current;
        Id = World.NextId();
        Name = name;
        Node = layout ? new LayoutRect() : new Node();
        Node.Object = this;
        Node.Place(parent, World.SceneForRoots);
        IsGone = _isEnding = parent is { Object.IsGone: true };
        UpdateActive();
    }

    /// <summary>Never 0, and no other object's in this run of the program.</summary>
    public int Id { get; }

    public string Name { get; set; }
    public string Tag { get; set; } = "";
    public Node Node { get; }

    /// <summary>The node as a layout rectangle; an error when it is none.</summary>
    public LayoutRect Rect => Node as LayoutRect ?? throw new InvalidOperationException($"{this} has no layout rectangle.");

    public Scene Scene => Node.Root.Scene!;

    /// <summary>The object's own switch; see <see cref="ActiveInTree"/>.</summary>
    public bool Active { get; private set; } = true;

    /// <summary>Whether it and everything above it is active.</summary>
    public bool ActiveInTree { get; private set; }

    public IReadOnlyList<Component> Components => _components;

    /// <summary>The names from the root to here, as <see cref="Find"/> takes them.</summary>
    public string Path => Node.Parent == null ? "/" + Name : $"{Node.Parent.Object.Path}/{Name}";

    internal World World { get; }
    internal bool IsGone { get; private set; }

    /// <summary>Whether it goes at the end of this frame, alone or with something above it.</summary>
    internal bool IsDoomed => _isDoomed || Node.Parent is { Object.IsDoomed: true };

    /// <summary>Whether it is itself what goes.</summary>
    internal bool IsLeaving => _isDoomed;

    public void SetActive(bool on)
    {
        if (Active == on)
            return;
        Active = on;
        UpdateActive();
    }

    public T Add<T>() where T : Component => (T)Add(typeof(T));

    /// <summary>Makes a component. If the object is active, its created and enabled hooks have run when this returns.</summary>
    public Component Add(Type type)
    {
        var component = (Component)Activator.CreateInstance(type, nonPublic: true)!;
        component.Object = this;
        _components.Add(component);
        Node.Touch();
        component.Create();
        component.Settle();
        return component;
    }

    public T? Get<T>() where T : class
    {
        foreach (Component component in _components)
        {
            if (component is T found)
                return found;
        }
        return null;
    }

    /// <summary>The first in this object or below it, in tree order.</summary>
    public T? GetInChildren<T>(bool inactive = false) where T : class => Search.FirstBelow<T>(Node, inactive);

    /// <summary>All in this object and below it, in tree order.</summary>
    public List<T> GetAllInChildren<T>(bool inactive = false) where T : class
    {
        var found = new List<T>();
        Search.AllBelow(Node, inactive, found);
        return found;
    }

    /// <summary>The nearest one in this object or above it.</summary>
    public T? GetInParents<T>(bool inactive = false) where T : class => Search.FirstAbove<T>(Node, inactive);

    /// <summary>An active object by its name, or by a path such as "Shop/Header/Close". A leading slash starts at the roots.</summary>
    public static SceneObject? Find(string slashPath) => Search.ByPath(slashPath);

    public static SceneObject? FindTagged(string tag) => Search.Active().FirstOrDefault(thing => thing.Tag == tag);

    public static List<SceneObject> FindAllTagged(string tag) => [.. Search.Active().Where(thing => thing.Tag == tag)];

    public static T? FindAny<T>(bool inactive = false) where T : class => Search.FirstAnywhere<T>(inactive);

    public static List<T> FindAll<T>(bool inactive = false) where T : class => Search.AllAnywhere<T>(inactive);

    /// <summary>Makes it a root that no loading of a scene destroys.</summary>
    public void KeepBetweenScenes() => Node.MoveToScene(World.Kept);

    /// <summary>
    /// Destroys the object and all below it at the end of the frame, or of the frame after so many seconds of game time.
    /// Until then it <see cref="Existence.Exists(SceneObject)"/>.
    /// </summary>
    public void Destroy(float afterSeconds = 0)
    {
        if (afterSeconds <= 0 && !_isDoomed)
        {
            _isDoomed = true;
            World.TreeVersion++; // Nothing of it is to be seen any more.
        }
        World.Graves.Add(this, afterSeconds);
    }

    public override string ToString() => Path;

    /// <summary>Works out whether the object is active in the tree, and runs the hooks of all whose answer changed.</summary>
    internal void UpdateActive()
    {
        bool on = Active && !_isEnding && (Node.Parent is { } parent ? parent.Object.ActiveInTree : Scene.IsLoaded);
        if (on == ActiveInTree)
            return;
        List<Component> changed = World.BorrowList();
        MarkActive(on, changed);
        Node.ActiveChanged();
        World.Settle(changed, on);
        World.ReturnList(changed);
    }

    /// <summary>Runs the last hooks of everything here and below; from then on it counts as gone.</summary>
    internal void End()
    {
        if (_isEnding)
            return;
        _isEnding = true;
        UpdateActive();
        List<Component> components = World.BorrowList();
        Search.AllBelow(Node, inactive: true, components);
        foreach (Component component in components)
        {
            // The last hooks may have moved some of it to where it lives on.
            if (component.Node.IsChildOf(Node))
                component.End();
        }
        World.ReturnList(components);
        Node.Leave();
        MarkGone();
    }

    internal void Forget(Component component)
    {
        // The components of a dying object stay: plain calls on it go on working.
        if (!_isEnding)
            _components.Remove(component);
        Node.Touch();
    }

    /// <summary>Notes the new state here and below, and collects the components that it concerns.</summary>
    internal void MarkActive(bool on, List<Component> changed)
    {
        ActiveInTree = on;
        changed.AddRange(_components);
        foreach (Node child in Node)
        {
            if (child.Object.Active)
                child.Object.MarkActive(on, changed);
        }
    }

    private void MarkGone()
    {
        IsGone = _isEnding = true;
        foreach (Node child in Node)
            child.Object.MarkGone();
    }
}
