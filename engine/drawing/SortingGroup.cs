namespace Lantern;

/// <summary>Lets all below it be drawn together, in a layer and order of its own.</summary>
public sealed class SortingGroup : Component
{
    private SortingLayer _layer;
    private int _order;

    public SortingLayer Layer
    {
        get => _layer;
        set
        {
            _layer = value;
            DrawOrder.Current.MarkStale();
        }
    }

    public int Order
    {
        get => _order;
        set
        {
            _order = value;
            DrawOrder.Current.MarkStale();
        }
    }

    protected override void OnEnabled() => DrawOrder.Current.MarkStale();

    protected override void OnDisabled() => DrawOrder.Current.MarkStale();
}
