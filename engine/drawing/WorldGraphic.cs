namespace Lantern;

/// <summary>
/// A graphic that stands in the world: drawn by its own layer and order. Below a canvas it follows the tree like a widget,
/// unless it was given a layer or order.
/// </summary>
public abstract class WorldGraphic : Graphic
{
    private SortingLayer _layer;
    private int _order;
    private bool _isPlaced;

    private protected WorldGraphic() { }

    public SortingLayer Layer
    {
        get => _layer;
        set => Place(value, _order);
    }

    public int Order
    {
        get => _order;
        set => Place(_layer, value);
    }

    internal override (SortingLayer Layer, int Order)? OwnPlace(bool isInCanvas) =>
        isInCanvas && !_isPlaced ? null : (_layer, _order);

    private void Place(SortingLayer layer, int order)
    {
        if (_isPlaced && (_layer, _order) == (layer, order))
            return;
        (_layer, _order, _isPlaced) = (layer, order, true);
        DrawOrder.Current.MarkStale();
    }
}
