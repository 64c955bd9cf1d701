namespace Features.PlotPointsLetterBox;

/// <summary>Holds the canvas of its object in one layer, whatever moves it.</summary>
public class CanvasSortingLayerController : Component
{
    [Authored]
    private SortingLayer _sortingLayer;

    private Canvas _canvas = null!;

    protected override void OnCreated()
    {
        _canvas = Get<Canvas>()!;
        _canvas.Layer = _sortingLayer;
    }

    protected override void OnFrame() => _canvas.Layer = _sortingLayer;
}
