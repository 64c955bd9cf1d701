namespace Lantern;

/// <summary>Overrules what an object's other components want of the room in a layout group. A negative number overrules nothing.</summary>
public sealed class LayoutElement : Component, ILayoutElement
{
    private LayoutSize _horizontal = LayoutSize.None, _vertical = LayoutSize.None;
    private bool _ignore;

    /// <summary>The group leaves the object out.</summary>
    public bool Ignore
    {
        get => _ignore;
        set
        {
            if (_ignore == value)
                return;
            _ignore = value;
            if (ActiveAndEnabled && Rect.ParentRect is { } parent)
                Layout.ChildrenChanged(parent);
        }
    }

    public float MinWidth
    {
        get => _horizontal.Min;
        set => Set(ref _horizontal, _horizontal with { Min = value });
    }

    public float PreferredWidth
    {
        get => _horizontal.Preferred;
        set => Set(ref _horizontal, _horizontal with { Preferred = value });
    }

    public float FlexibleWidth
    {
        get => _horizontal.Flexible;
        set => Set(ref _horizontal, _horizontal with { Flexible = value });
    }

    public float MinHeight
    {
        get => _vertical.Min;
        set => Set(ref _vertical, _vertical with { Min = value });
    }

    public float PreferredHeight
    {
        get => _vertical.Preferred;
        set => Set(ref _vertical, _vertical with { Preferred = value });
    }

    public float FlexibleHeight
    {
        get => _vertical.Flexible;
        set => Set(ref _vertical, _vertical with { Flexible = value });
    }

    public LayoutSize Measure(Axis axis) => axis == Axis.Horizontal ? _horizontal : _vertical;

    protected override void OnEnabled() => Layout.MarkChanged(this);

    protected override void OnDisabled()
    {
        Layout.MarkChanged(Rect);
        if (_ignore && Rect.ParentRect is { } parent)
            Layout.ChildrenChanged(parent);
    }

    private void Set(ref LayoutSize field, LayoutSize value)
    {
        if (field == value)
            return;
        field = value;
        Layout.MarkChanged(this);
    }
}
