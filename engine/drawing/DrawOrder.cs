using System.Runtime.InteropServices;

namespace Lantern;

/// <summary>
/// All that is to be seen and tapped, from back to front. It is worked out anew only when the tree,
/// a canvas or a sorting order changed.
/// </summary>
internal sealed class DrawOrder
{
    private readonly World _world = World.Current;
    private readonly List<Surface> _surfaces = [];
    private readonly List<Fader> _faders = [];
    private readonly List<Clip> _clips = [];
    private readonly Stack<Batch> _spareBatches = [];
    private readonly Batch _root = new();
    private int _treeVersion = -1, _sequence;
    private bool _isStale = true;

    public static DrawOrder Current => ProcessState.Of<DrawOrder>();

    public List<Camera> Cameras { get; } = [];
    public List<Canvas> Canvases { get; } = [];

    /// <summary>Rises when anything may look different.</summary>
    public int Version { get; private set; }

    /// <summary>Rises when everything has to be drawn again.</summary>
    public int RedrawVersion { get; private set; }

    /// <summary>Rises when <see cref="Surfaces"/> was worked out anew.</summary>
    public int OrderVersion { get; private set; }

    /// <summary>Back to front. As of the last <see cref="Refresh"/>, like the other lists.</summary>
    public ReadOnlySpan<Surface> Surfaces => CollectionsMarshal.AsSpan(_surfaces);

    /// <summary>Outer ones before inner ones.</summary>
    public ReadOnlySpan<Fader> Faders => CollectionsMarshal.AsSpan(_faders);

    /// <summary>Outer ones before inner ones.</summary>
    public ReadOnlySpan<Clip> Clips => CollectionsMarshal.AsSpan(_clips);

    /// <summary>Something looks different.</summary>
    public void MarkChanged() => Version++;

    /// <summary>The order of drawing may be another.</summary>
    public void MarkStale()
    {
        _isStale = true;
        Version++;
    }

    public void Redraw()
    {
        RedrawVersion++;
        Version++;
    }

    public void FitCanvases()
    {
        foreach (Canvas canvas in CollectionsMarshal.AsSpan(Canvases))
            canvas.Fit();
    }

    public void Refresh()
    {
        if (!_isStale && _treeVersion == _world.TreeVersion)
            return;
        _isStale = false;
        _treeVersion = _world.TreeVersion;
        OrderVersion++;
        _surfaces.Clear();
        _faders.Clear();
        _clips.Clear();
        _sequence = 0;
        Clip? clip = null;
        foreach (Scene scene in _world.Scenes)
            Walk(scene, ref clip);
        Walk(_world.Kept, ref clip);
        Collect(_root);
    }

    private void Walk(Scene scene, ref Clip? clip)
    {
        foreach (Node root in CollectionsMarshal.AsSpan(scene.RootList))
            Walk(root, new Place { Group = _root }, ref clip);
    }

    /// <param name="node">The node to take in, with all below it.</param>
    /// <param name="place">What the nodes above say about it.</param>
    /// <param name="clip">What limits the drawing here. A hole limits what comes after it, too.</param>
    private void Walk(Node node, Place place, ref Clip? clip)
    {
        SceneObject thing = node.Object;
        if (!thing.ActiveInTree || thing.IsLeaving)
            return;
        Clip? own = null, fresh = null;
        bool startsAfresh = false, hidesGraphic = false;
        IReadOnlyList<Component> components = thing.Components;
        for (int i = 0; i < components.Count; i++)
        {
            switch (components[i])
            {
                case Canvas canvas:
                    if (!canvas.Enabled)
                        return;
                    if (place.Canvas == null || canvas.OverrideSorting)
                    {
                        place.Batch = Open(place.Group, canvas.Layer, canvas.Order, node);
                        startsAfresh = true;
                    }
                    place.Canvas = canvas;
                    break;
                case SortingGroup { Enabled: true } group:
                    place.Group = Open(place.Group, group.Layer, group.Order, node);
                    place.Batch = place.Group;
                    startsAfresh = true;
                    break;
                case Fader { Enabled: true } fader:
                    fader.Above = place.Fader;
                    place.Fader = fader;
                    _faders.Add(fader);
                    break;
                case Clip { Enabled: true } found:
                    own = found;
                    hidesGraphic |= found is Hole { ShowGraphic: false };
                    break;
            }
        }
        ref Clip? outer = ref startsAfresh ? ref fresh : ref clip;
        for (int i = 0; i < components.Count; i++)
        {
            if (components[i] is Surface { Enabled: true } surface)
                Add(surface, place, outer, isShown: !hidesGraphic);
        }
        if (own == null)
        {
            WalkChildren(node, place, ref outer);
            return;
        }
        own.Above = outer;
        _clips.Add(own);
        Clip? inner = own;
        WalkChildren(node, place, ref inner);
        if (own is Hole { OnlyAffectChildren: false })
            outer = own;
    }

    private void WalkChildren(Node node, in Place place, ref Clip? clip)
    {
        foreach (Node child in node)
            Walk(child, place, ref clip);
    }

    private void Add(Surface surface, in Place place, Clip? clip, bool isShown)
    {
        surface.Canvas = place.Canvas;
        surface.Fader = place.Fader;
        surface.Clip = clip;
        surface.IsShown = isShown;
        Batch batch = surface.OwnPlace(isInCanvas: place.Canvas != null) is var (layer, order)
            ? Open(place.Group, layer, order, surface.Node)
            : place.Batch ?? Open(place.Group, SortingLayer.Default, 0, surface.Node);
        batch.Surfaces.Add(surface);
    }

    private Batch Open(Batch group, SortingLayer layer, int order, Node node)
    {
        Batch batch = _spareBatches.TryPop(out Batch? spare) ? spare : new Batch();
        batch.Key = new SortKey(layer, order, node.Position.Z, _sequence++);
        group.Inner.Add(batch);
        return batch;
    }

    /// <summary>Takes over what is in a batch, sorted, and gives the batches inside it back.</summary>
    private void Collect(Batch batch)
    {
        _surfaces.AddRange(batch.Surfaces);
        batch.Surfaces.Clear();
        if (batch.Inner.Count == 0)
            return;
        CollectionsMarshal.AsSpan(batch.Inner).Sort(static (a, b) => a.Key.CompareTo(b.Key));
        foreach (Batch inner in batch.Inner)
        {
            Collect(inner);
            _spareBatches.Push(inner);
        }
        batch.Inner.Clear();
    }

    /// <summary>What is drawn together: surfaces in the order of the tree, with sorted batches over them.</summary>
    private sealed class Batch
    {
        public readonly List<Surface> Surfaces = [];
        public readonly List<Batch> Inner = [];
        public SortKey Key;
    }

    private struct Place
    {
        public Batch Group;
        public Batch? Batch;
        public Canvas? Canvas;
        public Fader? Fader;
    }
}
