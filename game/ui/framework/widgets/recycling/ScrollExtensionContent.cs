namespace ScrollExtension.Core;

/// <summary>Lays out the rows that exist right now, one after the other, behind the room that the rows before them would take.</summary>
public abstract class ScrollExtensionContent : Component
{
    private readonly List<IScrollCellView> _contentObjects = [];

    public abstract float FrontPadding { get; set; }

    public abstract float BackPadding { get; set; }

    public abstract float Spacing { get; set; }

    /// <summary>The room that the rows before the first of these take.</summary>
    public float FrontSize { get; set; }

    public float BackSize { get; set; }

    /// <summary>In the order in which they are shown.</summary>
    public IReadOnlyList<IScrollCellView> ContentObjects => _contentObjects;

    public int Count => _contentObjects.Count;

    public IScrollCellView? First => Count > 0 ? _contentObjects[0] : null;

    public IScrollCellView? Last => Count > 0 ? _contentObjects[^1] : null;

    protected abstract Axis Axis { get; }

    public IScrollCellView GetContentElement(int index) => _contentObjects[index];

    /// <summary>Puts a row so far behind the content's front edge.</summary>
    public void Move(IScrollCellView cell, float distance) =>
        cell.RTransform.PlaceInParent(Axis, distance, cell.RTransform.SizeAlong(Axis));

    public void AddObjectWithoutRefreshing(IScrollCellView cell, bool atFront = false) =>
        _contentObjects.Insert(atFront ? 0 : Count, cell);

    public void Refresh()
    {
        float distance = FrontSize;
        foreach (IScrollCellView cell in _contentObjects)
        {
            Move(cell, distance);
            distance += cell.RTransform.SizeAlong(Axis) + Spacing;
        }
    }

    public void RemoveObjectWithoutRefreshing(IScrollCellView cell) => _contentObjects.Remove(cell);

    public void Add(IScrollCellView cell)
    {
        AddObjectWithoutRefreshing(cell);
        Refresh();
    }

    public void Remove(IScrollCellView cell)
    {
        RemoveObjectWithoutRefreshing(cell);
        Refresh();
    }
}
