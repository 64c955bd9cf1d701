namespace UI;

/// <summary>Switches off what lies above or below the camera's view.</summary>
public class ScrollCuller : Component
{
    private Camera? _camera;
    private List<IScrollCullable?>? _cullables;

    /// <summary>One switch for all of them.</summary>
    public static bool cullingEnabled
    {
        get => ProcessState.Of<State>().IsEnabled;
        set => ProcessState.Of<State>().IsEnabled = value;
    }

    /// <summary>The items, from the lowest to the highest.</summary>
    public void SetCullables(List<IScrollCullable?> cullables) => _cullables = cullables;

    protected override void OnCreated() => _camera = Camera.Main;

    protected override void OnLateFrame()
    {
        if (_cullables is null || !cullingEnabled || !_camera.Exists()) return;
        float middle = _camera.Node.Position.Y;
        (float cameraTop, float cameraBottom) = (middle + Camera.HalfHeight, middle - Camera.HalfHeight);
        bool reachedViewStart = false, reachedViewEnd = false;
        foreach (IScrollCullable? item in _cullables)
        {
            if (item is null) continue;
            if (!reachedViewStart) reachedViewStart = item.CullCheckTop >= cameraBottom;
            else if (!reachedViewEnd) reachedViewEnd = item.CullCheckBottom >= cameraTop;
            item.SetCullingVisible(reachedViewStart && !reachedViewEnd);
        }
    }

    protected override void OnDisabled()
    {
        foreach (IScrollCullable? item in _cullables ?? []) item?.SetCullingVisible(true);
    }

    private sealed class State
    {
        public bool IsEnabled;
    }
}
