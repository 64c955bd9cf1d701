using System.Numerics;

namespace Lantern;

/// <summary>Puts the children into cells of one size, row by row.</summary>
public sealed class GridGroup : LayoutGroup
{
    private Vector2 _cellSize = new(100), _spacing;
    private int _columns;

    public Vector2 CellSize
    {
        get => _cellSize;
        set => Set(ref _cellSize, value);
    }

    public Vector2 Spacing
    {
        get => _spacing;
        set => Set(ref _spacing, value);
    }

    /// <summary>How many cells a row has; 0 for as many as fit.</summary>
    public int Columns
    {
        get => _columns;
        set => Set(ref _columns, value);
    }

    protected override LayoutSize Measure(Axis axis)
    {
        if (axis == Axis.Horizontal)
        {
            int count = Children.Count;
            return _columns > 0
                ? new LayoutSize(Length(_columns, axis), Length(_columns, axis), -1)
                : new LayoutSize(Length(Math.Min(1, count), axis), Length((int)MathF.Ceiling(MathF.Sqrt(count)), axis), -1);
        }
        float height = Length(Grid().Rows, axis);
        return new LayoutSize(height, height, -1);
    }

    protected override void Arrange(Axis axis)
    {
        (int columns, int rows) = Grid();
        (float cell, float spacing) = Cell(axis);
        float start = StartOffset(axis, Length(axis == Axis.Horizontal ? columns : rows, axis) - Padding.Along(axis));
        for (int i = 0; i < Children.Count; i++)
            Children[i].PlaceInParent(axis, start + (axis == Axis.Horizontal ? i % columns : i / columns) * (cell + spacing), cell);
    }

    /// <summary>How many columns and rows the children fill, in the width that there is now.</summary>
    private (int Columns, int Rows) Grid()
    {
        int count = Math.Max(1, Children.Count);
        int columns = Math.Min(count, _columns > 0 ? _columns : Fitting());
        return (columns, (count + columns - 1) / columns);
    }

    private int Fitting()
    {
        (float cell, float spacing) = Cell(Axis.Horizontal);
        float room = Rect.Width - Padding.Along(Axis.Horizontal);
        return cell + spacing <= 0 ? int.MaxValue : Math.Max(1, (int)MathF.Floor((room + spacing + 0.001f) / (cell + spacing)));
    }

    private float Length(int cells, Axis axis)
    {
        (float cell, float spacing) = Cell(axis);
        return Padding.Along(axis) + (cells > 0 ? cells * (cell + spacing) - spacing : 0);
    }

    private (float Size, float Spacing) Cell(Axis axis) => axis == Axis.Horizontal ? (_cellSize.X, _spacing.X) : (_cellSize.Y, _spacing.Y);
}
