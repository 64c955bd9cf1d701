using System.Numerics;

namespace Lantern;

/// <summary>
/// A node with a size. Place and size follow the parent's rectangle: the anchors say where in the parent
/// (0 to 1) the edges hold on, the pivot is the point of this rectangle (0 to 1) that its place means.
/// </summary>
public sealed class LayoutRect : Node
{
    private static readonly Vector2 Middle = new(0.5f);

    private Vector2 _anchorMin = Middle, _anchorMax = Middle, _pivot = Middle;
    private Vector2 _anchoredPosition, _sizeDelta = new(100), _size = new(100), _place;
    private float _depth;

    internal LayoutRect() { }

    public Vector2 AnchorMin
    {
        get => _anchorMin;
        set => Set(ref _anchorMin, value);
    }

    public Vector2 AnchorMax
    {
        get => _anchorMax;
        set => Set(ref _anchorMax, value);
    }

    public Vector2 Pivot
    {
        get => _pivot;
        set
        {
            if (_pivot == value)
                return;
            _pivot = value;
            Fit(pivotMoved: true);
        }
    }

    /// <summary>The pivot's place, measured from the same point between the anchors.</summary>
    public Vector2 AnchoredPosition
    {
        get => _anchoredPosition;
        set => Set(ref _anchoredPosition, value);
    }

    /// <summary>How much larger than the space between its anchors it is; the size itself when the anchors are one point.</summary>
    public Vector2 SizeDelta
    {
        get => _sizeDelta;
        set => Set(ref _sizeDelta, value);
    }

    /// <summary>The lower left corner, measured from the lower left anchor.</summary>
    public Vector2 OffsetMin
    {
        get => _anchoredPosition - _sizeDelta * _pivot;
        set => SetOffsets(value, OffsetMax);
    }

    /// <summary>The upper right corner, measured from the upper right anchor.</summary>
    public Vector2 OffsetMax
    {
        get => _anchoredPosition + _sizeDelta * (Vector2.One - _pivot);
        set => SetOffsets(OffsetMin, value);
    }

    /// <summary>The rectangle in its own coordinates: the pivot is at (0, 0).</summary>
    public Rect Rect => new(-_size.X * _pivot.X, -_size.Y * _pivot.Y, _size.X, _size.Y);

    public Vector2 Size => _size;
    public float Width => _size.X;
    public float Height => _size.Y;

    public LayoutRect? ParentRect => Parent as LayoutRect;

    public override Vector3 LocalPosition
    {
        get => new(_place, _depth);
        set
        {
            if (_depth != value.Z)
            {
                _depth = value.Z;
                Object.World.TreeVersion++;
                PlaceChanged();
            }
            Vector2 moved = new Vector2(value.X, value.Y) - _place;
            if (moved != Vector2.Zero)
                AnchoredPosition += moved;
        }
    }

    /// <summary>What the layout keeps about this rectangle.</summary>
    internal LayoutState State;

    public float SizeAlong(Axis axis) => axis == Axis.Horizontal ? _size.X : _size.Y;

    /// <summary>Gives it that width or height, wherever its anchors are.</summary>
    public void SetSize(Axis axis, float size)
    {
        Vector2 between = BetweenAnchors;
        SizeDelta = axis == Axis.Horizontal
            ? _sizeDelta with { X = size - between.X }
            : _sizeDelta with { Y = size - between.Y };
    }

    public void SetSize(Vector2 size) => SizeDelta = size - BetweenAnchors;

    /// <summary>Fills the parent but for these distances from its edges.</summary>
    public void Fill(Padding margin = default)
    {
        AnchorMin = Vector2.Zero;
        AnchorMax = Vector2.One;
        SetOffsets(new Vector2(margin.Left, margin.Bottom), new Vector2(-margin.Right, -margin.Top));
    }

    /// <summary>The corners in the world: 0 lower left, 1 upper left, 2 upper right, 3 lower right.</summary>
    public void WorldCorners(Span<Vector3> corners)
    {
        Rect rect = Rect;
        corners[0] = TransformPoint(new Vector3(rect.XMin, rect.YMin, 0));
        corners[1] = TransformPoint(new Vector3(rect.XMin, rect.YMax, 0));
        corners[2] = TransformPoint(new Vector3(rect.XMax, rect.YMax, 0));
        corners[3] = TransformPoint(new Vector3(rect.XMax, rect.YMin, 0));
    }

    /// <summary>Places it along one axis as layout groups do: so far from the parent's left or top edge, with that size.</summary>
    public void PlaceInParent(Axis axis, float distance, float size)
    {
        if (axis == Axis.Horizontal)
        {
            Put(_anchorMin with { X = 0 }, _anchorMax with { X = 0 },
                _anchoredPosition with { X = distance + size * _pivot.X }, _sizeDelta with { X = size });
        }
        else
        {
            Put(_anchorMin with { Y = 1 }, _anchorMax with { Y = 1 },
                _anchoredPosition with { Y = -distance - size * (1 - _pivot.Y) }, _sizeDelta with { Y = size });
        }
    }

    private Vector2 BetweenAnchors => (ParentRect?._size ?? Vector2.Zero) * (_anchorMax - _anchorMin);

    protected internal override void OnParentChanged() => Fit();

    protected internal override void OnChildrenChanged() => Layout.ChildrenChanged(this);

    private void Put(Vector2 anchorMin, Vector2 anchorMax, Vector2 anchoredPosition, Vector2 sizeDelta)
    {
        if (_anchorMin == anchorMin && _anchorMax == anchorMax && _anchoredPosition == anchoredPosition && _sizeDelta == sizeDelta)
            return;
        (_anchorMin, _anchorMax, _anchoredPosition, _sizeDelta) = (anchorMin, anchorMax, anchoredPosition, sizeDelta);
        Fit();
    }

    private void SetOffsets(Vector2 min, Vector2 max)
    {
        Vector2 size = max - min;
        Put(_anchorMin, _anchorMax, min + size * _pivot, size);
    }

    private void Set(ref Vector2 field, Vector2 value)
    {
        if (field == value)
            return;
        field = value;
        Fit();
    }

    /// <summary>Works out size and place from the parent's rectangle, and passes a change on to the children.</summary>
    private void Fit(bool pivotMoved = false)
    {
        Rect parent = ParentRect?.Rect ?? default;
        Vector2 size = BetweenAnchors + _sizeDelta;
        Vector2 place = parent.Min + parent.Size * (_anchorMin + (_anchorMax - _anchorMin) * _pivot) + _anchoredPosition;
        bool resized = size != _size;
        if (!resized && !pivotMoved && place == _place)
            return;
        (_size, _place) = (size, place);
        PlaceChanged();
        if (!resized && !pivotMoved)
            return;
        foreach (Node child in this)
            (child as LayoutRect)?.Fit();
        if (resized)
            Layout.SizeChanged(this);
    }
}
