/*
 * Gives its object a canvas with its own sorting layer and order, or borrows the one that is
 * there. Creation gets the canvas, lets it take taps and then applies layer and order; SetCanvas
 * has to come first, as the other steps work on the canvas it stores. What was added or changed is
 * remembered on the way, so that destruction can undo it.
 */
namespace UI;

/// <summary>Lifts its object over what covers it, and puts it back when it is destroyed.</summary>
public class HighlightLayerResolver : Component
{
    [Authored(Optional = true)]
    private int _layerOffset;

    [Authored(Optional = true)]
    private string? _layerName;

    private Canvas? _canvas;
    private bool _removeCanvasOnDestroy, _removeRaycasterOnDestroy;
    private int _previousSortingOrder;
    private SortingLayer _previousCanvasLayer;
    private bool _previousOverride;

    /// <param name="layerName">The name of a <see cref="SortingLayer"/>.</param>
    /// <param name="layerOffset">The order within it.</param>
    public void Set(string layerName, int layerOffset)
    {
        (_layerName, _layerOffset) = (layerName, layerOffset);
        Resolve();
    }

    public void Resolve()
    {
        // Without a canvas the values from Set just stay in their fields, and OnCreated applies
        // them later.
        if (_canvas is null) return;
        // A name that is null or matches no layer gives the default layer.
        _canvas.Layer = Enum.TryParse(_layerName, out SortingLayer layer) ? layer : SortingLayer.Default;
        _canvas.Order = _layerOffset;
    }

    /// <summary>Lets the object's canvas take taps by itself.</summary>
    public void SetGraphicsRaycaster()
    {
        // Remembers whether taps were off before, so that a canvas which already took them keeps
        // doing so afterwards.
        _removeRaycasterOnDestroy = !_canvas!.TakesTaps;
        _canvas.TakesTaps = true;
    }

    public void SetCanvas()
    {
        _canvas = Get<Canvas>();
        if (_canvas is null)
        {
            _canvas = Object.Add<Canvas>();
            _removeCanvasOnDestroy = true;
        }
        else
        {
            (_previousSortingOrder, _previousCanvasLayer, _previousOverride) = (_canvas.Order, _canvas.Layer, _canvas.OverrideSorting);
        }
        // Comes after the old value has been saved above.
        _canvas.OverrideSorting = true;
    }

    public void RemoveGraphicsRaycaster()
    {
        if (_removeRaycasterOnDestroy) _canvas!.TakesTaps = false;
    }

    public void RemoveCanvas()
    {
        if (_removeCanvasOnDestroy) _canvas!.Destroy();
        else (_canvas!.Order, _canvas.Layer, _canvas.OverrideSorting) = (_previousSortingOrder, _previousCanvasLayer, _previousOverride);
    }

    protected override void OnCreated()
    {
        SetCanvas();
        SetGraphicsRaycaster();
        Resolve();
    }

    protected override void OnDestroyed()
    {
        // Taps go first, because RemoveCanvas may destroy the canvas that this step writes to.
        RemoveGraphicsRaycaster();
        RemoveCanvas();
    }
}
