namespace UI;

/// <summary>Lifts its object above what darkens the screen, for as long as the component is there.</summary>
public class HighlightLayerResolver : Component
{
    private Canvas? _canvas;

    public void Set(string sortingLayerName, int order)
    {
        _canvas ??= Object.Add<Canvas>();
        _canvas.OverrideSorting = true;
        _canvas.Layer = Enum.Parse<SortingLayer>(sortingLayerName);
        _canvas.Order = order;
    }

    protected override void OnDestroyed() => _canvas?.Destroy();
}
