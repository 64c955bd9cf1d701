using System.Numerics;

namespace Lantern;

/// <summary>
/// The root of a tree of widgets: it fills the camera's view. A canvas inside another one follows the tree,
/// or is drawn in a layer and order of its own with <see cref="OverrideSorting"/>. Disabling it hides all in it without deactivating any object.
/// </summary>
public sealed class Canvas : Component
{
    private SortingLayer _layer;
    private int _order;
    private bool _overrideSorting;
    private Camera? _camera;
    private float _planeDistance = 100;
    private (View View, float PixelsPerUnit, float Depth) _fitted;

    public SortingLayer Layer
    {
        get => _layer;
        set => Set(ref _layer, value);
    }

    public int Order
    {
        get => _order;
        set => Set(ref _order, value);
    }

    /// <summary>Whether a canvas inside another one has its own layer and order. Masks around it don't cut it then.</summary>
    public bool OverrideSorting
    {
        get => _overrideSorting;
        set => Set(ref _overrideSorting, value);
    }

    /// <summary>The camera whose view it fills; null for the main camera.</summary>
    public Camera? Camera
    {
        get => _camera;
        set => Set(ref _camera, value);
    }

    /// <summary>How far in front of the camera it stands: of two canvases with the same order, the nearer one is on top.</summary>
    public float PlaneDistance
    {
        get => _planeDistance;
        set => Set(ref _planeDistance, value);
    }

    /// <summary>Whether anything in it can be tapped.</summary>
    public bool TakesTaps { get; set; } = true;

    /// <summary>How many pixels of the screen a unit of the canvas gets.</summary>
    public float PixelsPerUnit => MathF.Abs(Node.LocalToWorld.M22) * View.Current.PixelsPerUnit;

    /// <summary>The canvas that a node lies in, or null.</summary>
    public static Canvas? Of(Node node) => node.Object.GetInParents<Canvas>(inactive: true);

    /// <summary>
    /// Moves a rectangle by less than a pixel, so that it lies on whole pixels of the screen.
    /// What scrolls stays sharp this way, and is cheaper to draw.
    /// </summary>
    public static void SnapToPixels(LayoutRect rect)
    {
        View view = View.Current;
        Vector3 world = rect.Position;
        Vector2 pixel = view.ToScreen(new Vector2(world.X, world.Y));
        Vector2 snapped = view.ToWorld(new Vector2(MathF.Round(pixel.X), MathF.Round(pixel.Y)));
        rect.Position = new Vector3(snapped, world.Z);
    }

    /// <summary>Gives a root canvas the place and size of its camera's view.</summary>
    internal void Fit()
    {
        if (Node is not LayoutRect rect || (Node.Parent is { } parent && Of(parent) != null))
            return;
        Camera? camera = _camera.Exists() ? _camera : Lantern.Camera.Main;
        View view = camera?.View ?? View.Current;
        float depth = (camera?.Node.Position.Z ?? 0) + _planeDistance;
        float pixelsPerUnit = Get<CanvasScaler>() is { Enabled: true } scaler
            ? scaler.PixelsPerUnit(view.Screen)
            : CanvasScaler.PixelsPerUnit(view.Screen, CanvasScaler.DefaultReferenceSize, match: null);
        if (_fitted == (view, pixelsPerUnit, depth))
            return;
        _fitted = (view, pixelsPerUnit, depth);
        rect.AnchorMin = rect.AnchorMax = rect.Pivot = new Vector2(0.5f);
        rect.SetSize(view.Screen / pixelsPerUnit);
        Vector3 outer = Node.Parent?.WorldScale ?? Vector3.One;
        rect.LocalScale = new Vector3(pixelsPerUnit / view.PixelsPerUnit / outer.X, pixelsPerUnit / view.PixelsPerUnit / outer.Y, 1);
        rect.Position = new Vector3(view.Center, depth);
    }

    protected override void OnEnabled()
    {
        DrawOrder.Current.Canvases.Add(this);
        DrawOrder.Current.MarkStale();
        Fit();
    }

    protected override void OnDisabled()
    {
        DrawOrder.Current.Canvases.Remove(this);
        DrawOrder.Current.MarkStale();
    }

    private void Set<T>(ref T field, T value)
    {
        if (EqualityComparer<T>.Default.Equals(field, value))
            return;
        field = value;
        DrawOrder.Current.MarkStale();
    }
}
