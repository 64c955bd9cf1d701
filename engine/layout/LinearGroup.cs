namespace Lantern;

/// <summary>Puts the children next to each other, in tree order.</summary>
public abstract class LinearGroup : LayoutGroup
{
    private float _spacing;
    private bool _childControlWidth, _childControlHeight, _childForceExpandWidth, _childForceExpandHeight;

    private protected LinearGroup() { }

    public float Spacing
    {
        get => _spacing;
        set => Set(ref _spacing, value);
    }

    /// <summary>The group sets the children's widths by what they want; otherwise they keep their own.</summary>
    public bool ChildControlWidth
    {
        get => _childControlWidth;
        set => Set(ref _childControlWidth, value);
    }

    public bool ChildControlHeight
    {
        get => _childControlHeight;
        set => Set(ref _childControlHeight, value);
    }

    /// <summary>The children share all the width that there is, even if none asks for more.</summary>
    public bool ChildForceExpandWidth
    {
        get => _childForceExpandWidth;
        set => Set(ref _childForceExpandWidth, value);
    }

    public bool ChildForceExpandHeight
    {
        get => _childForceExpandHeight;
        set => Set(ref _childForceExpandHeight, value);
    }

    private protected abstract Axis Direction { get; }

    protected override LayoutSize Measure(Axis axis)
    {
        (float min, float preferred, float flexible) = (0, 0, 0);
        foreach (LayoutRect child in Children)
        {
            LayoutSize size = SizeOf(child, axis);
            if (axis == Direction)
            {
                min += size.Min + _spacing;
                preferred += size.Preferred + _spacing;
                flexible += size.Flexible;
            }
            else
            {
                min = MathF.Max(min, size.Min);
                preferred = MathF.Max(preferred, size.Preferred);
                flexible = MathF.Max(flexible, size.Flexible);
            }
        }
        float extra = Padding.Along(axis) - (axis == Direction && Children.Count > 0 ? _spacing : 0);
        return new LayoutSize(min + extra, preferred + extra, flexible);
    }

    protected override void Arrange(Axis axis)
    {
        if (axis == Direction)
            ArrangeInLine(axis);
        else
            ArrangeAcross(axis);
    }

    private void ArrangeInLine(Axis axis)
    {
        LayoutSize total = Measure(axis);
        float size = Rect.SizeAlong(axis);
        float spare = size - total.Preferred;
        float share = spare > 0 && total.Flexible > 0 ? spare / total.Flexible : 0;
        // With less room than preferred, all shrink towards their minimum in the same proportion.
        float fullness = total.Preferred > total.Min ? Math.Clamp((size - total.Min) / (total.Preferred - total.Min), 0, 1) : 1;
        float at = spare > 0 && share == 0 ? StartOffset(axis, total.Preferred - Padding.Along(axis)) : Padding.Before(axis);
        bool isControlled = Controls(axis);
        foreach (LayoutRect child in Children)
        {
            LayoutSize wanted = SizeOf(child, axis);
            float room = float.Lerp(wanted.Min, wanted.Preferred, fullness) + wanted.Flexible * share;
            Put(child, axis, at, room, isControlled);
            at += room + _spacing;
        }
    }

    private void ArrangeAcross(Axis axis)
    {
        float inner = Rect.SizeAlong(axis) - Padding.Along(axis);
        bool isControlled = Controls(axis);
        foreach (LayoutRect child in Children)
        {
            LayoutSize wanted = SizeOf(child, axis);
            float room = wanted.Flexible > 0 ? MathF.Max(inner, wanted.Min) : Math.Clamp(inner, wanted.Min, wanted.Preferred);
            Put(child, axis, StartOffset(axis, room), room, isControlled);
        }
    }

    /// <summary>Places a child in its room: filling it, or with its own size at the place that the alignment says.</summary>
    private void Put(LayoutRect child, Axis axis, float start, float room, bool isControlled)
    {
        float size = isControlled ? room : child.SizeAlong(axis);
        child.PlaceInParent(axis, start + (room - size) * ChildAlignment.Along(axis), size);
    }

    private bool Controls(Axis axis) => axis == Axis.Horizontal ? _childControlWidth : _childControlHeight;

    private LayoutSize SizeOf(LayoutRect child, Axis axis)
    {
        float own = child.SizeAlong(axis);
        LayoutSize size = Controls(axis) ? Layout.Wanted(child, axis) : new LayoutSize(own, own, 0);
        bool expands = axis == Axis.Horizontal ? _childForceExpandWidth : _childForceExpandHeight;
        return expands ? size with { Flexible = MathF.Max(size.Flexible, 1) } : size;
    }
}
