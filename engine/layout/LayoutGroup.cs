namespace Lantern;

/// <summary>
/// Arranges the active children of its rectangle. While it is disabled everything stays where it is,
/// so that children can be moved by hand or by an animation.
/// </summary>
public abstract class LayoutGroup : Component, ILayoutElement, ILayoutController
{
    private readonly List<LayoutRect> _children = [];
    private Padding _padding;
    private Alignment _childAlignment;

    public Padding Padding
    {
        get => _padding;
        set => Set(ref _padding, value);
    }

    /// <summary>Where the children stand together when the rectangle has more room than they take.</summary>
    public Alignment ChildAlignment
    {
        get => _childAlignment;
        set => Set(ref _childAlignment, value);
    }

    /// <summary>The children that are arranged: active ones that don't ask to be left out.</summary>
    protected IReadOnlyList<LayoutRect> Children => _children;

    LayoutSize ILayoutElement.Measure(Axis axis)
    {
        FindChildren();
        return Measure(axis);
    }

    void ILayoutController.Arrange(Axis axis)
    {
        FindChildren();
        Arrange(axis);
    }

    /// <summary>To be called when a setting changes that the arrangement depends on.</summary>
    public void MarkChanged() => Layout.MarkChanged(this);

    /// <summary>The room that the children take together, with padding.</summary>
    protected virtual LayoutSize Measure(Axis axis) => LayoutSize.None;

    /// <summary>Gives the children their places and sizes along one axis: first called for the widths, then for the heights.</summary>
    protected abstract void Arrange(Axis axis);

    protected override void OnEnabled()
    {
        Rect.State.Group = this;
        Rect.State.Controllers++;
        Layout.MarkChanged(Rect);
    }

    protected override void OnDisabled()
    {
        if (Rect.State.Group == this)
            Rect.State.Group = null;
        Rect.State.Controllers--;
    }

    protected void Set<T>(ref T field, T value)
    {
        if (EqualityComparer<T>.Default.Equals(field, value))
            return;
        field = value;
        MarkChanged();
    }

    /// <summary>Where the first child begins, measured from the left or top edge, when all take that much room.</summary>
    protected float StartOffset(Axis axis, float taken)
    {
        float size = Rect.SizeAlong(axis);
        float free = size - taken - _padding.Along(axis);
        return _padding.Before(axis) + free * _childAlignment.Along(axis);
    }

    private void FindChildren()
    {
        _children.Clear();
        foreach (Node node in Node)
        {
            if (node is LayoutRect child && child.Object.Active && child.Object.Get<LayoutElement>() is not { Enabled: true, Ignore: true })
                _children.Add(child);
        }
    }
}
