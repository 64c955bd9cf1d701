using System.Numerics;

namespace Lantern;

public enum GridConstraint
{
    /// <summary>As many cells in a line as fit.</summary>
    Flexible,
    FixedColumnCount,
    FixedRowCount,
}

/// <summary>Puts the children into cells of one size, line by line.</summary>
public sealed class GridGroup : LayoutGroup
{
    private Vector2 _cellSize = new(100), _spacing;
    private Axis _startAxis;
    private GridConstraint _constraint;
    private int _constraintCount = 2;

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

    /// <summary>Whether rows or columns are filled first.</summary>
    public Axis StartAxis
    {
        get => _startAxis;
        set => Set(ref _startAxis, value);
    }

    public GridConstraint Constraint
    {
        get => _constraint;
        set => Set(ref _constraint, value);
    }

    public int ConstraintCount
    {
        get => _constraintCount;
        set => Set(ref _constraintCount, Math.Max(1, value));
    }

    protected override LayoutSize Measure(Axis axis)
    {
        int count = Children.Count;
        if (axis == Axis.Horizontal)
        {
            int most = _constraint switch
            {
                GridConstraint.FixedColumnCount => _constraintCount,
                GridConstraint.FixedRowCount => Lines(count, _constraintCount),
                _ => (int)MathF.Ceiling(MathF.Sqrt(count)),
            };
            int fewest = _constraint == GridConstraint.Flexible ? Math.Min(1, count) : most;
            return new LayoutSize(Length(fewest, axis), Length(most, axis), -1);
        }
        float height = Length(Grid().Rows, axis);
        return new LayoutSize(height, height, -1);
    }

    protected override void Arrange(Axis axis)
    {
        (int columns, int rows) = Grid();
        float step = axis == Axis.Horizontal ? _cellSize.X + _spacing.X : _cellSize.Y + _spacing.Y;
        float cell = axis == Axis.Horizontal ? _cellSize.X : _cellSize.Y;
        int lines = axis == Axis.Horizontal ? columns : rows;
        float start = StartOffset(axis, Length(lines, axis) - Padding.Along(axis));
        for (int i = 0; i < Children.Count; i++)
        {
            int line = (_startAxis, axis) switch
            {
                (Axis.Horizontal, Axis.Horizontal) => i % columns,
                (Axis.Horizontal, _) => i / columns,
                (_, Axis.Horizontal) => i / rows,
                _ => i % rows,
            };
            Children[i].PlaceInParent(axis, start + line * step, cell);
        }
    }

    private static int Lines(int count, int perLine) => (count + perLine - 1) / perLine;

    /// <summary>How many columns and rows the children fill, in the width or height that there is now.</summary>
    private (int Columns, int Rows) Grid()
    {
        int count = Math.Max(1, Children.Count);
        if (_constraint == GridConstraint.FixedColumnCount)
            return (Math.Min(_constraintCount, count), Lines(count, _constraintCount));
        if (_constraint == GridConstraint.FixedRowCount)
            return (Lines(count, _constraintCount), Math.Min(_constraintCount, count));
        if (_startAxis == Axis.Horizontal)
        {
            int columns = Math.Min(count, Fitting(Rect.Width - Padding.Along(Axis.Horizontal), _cellSize.X, _spacing.X));
            return (columns, Lines(count, columns));
        }
        int rows = Math.Min(count, Fitting(Rect.Height - Padding.Along(Axis.Vertical), _cellSize.Y, _spacing.Y));
        return (Lines(count, rows), rows);
    }

    private static int Fitting(float room, float cell, float spacing) =>
        cell + spacing <= 0 ? int.MaxValue : Math.Max(1, (int)MathF.Floor((room + spacing + 0.001f) / (cell + spacing)));

    private float Length(int cells, Axis axis)
    {
        (float cell, float spacing) = axis == Axis.Horizontal ? (_cellSize.X, _spacing.X) : (_cellSize.Y, _spacing.Y);
        return Padding.Along(axis) + (cells > 0 ? cells * (cell + spacing) - spacing : 0);
    }
}
