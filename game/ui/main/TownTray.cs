namespace UI.Screens;

/// <summary>
/// The ledge above the footer, on which everything lies that would otherwise float over the shops. It grows by a row when it is
/// full, and the town ends above it.
/// </summary>
public class TownTray : Component
{
    /// <summary>The grid: each of its active children takes a cell, unless it asks to be ignored.</summary>
    [Authored]
    private LayoutRect _cells = null!;

    [Authored]
    private LayoutRect _town = null!;

    private GridGroup _grid = null!;
    private int _rows = -1;

    protected override void OnStarted() => _grid = _cells.Object.Get<GridGroup>()!;

    protected override void OnLateFrame()
    {
        int taken = 0;
        foreach (Node cell in _cells)
        {
            if (cell.Object.Active && cell.Object.Get<LayoutElement>() is not { Ignore: true }) taken++;
        }
        // The arrows and the free crate need the first row.
        int rows = Math.Max(1, (taken + _grid.Columns - 1) / _grid.Columns);
        if (rows == _rows) return;
        _rows = rows;
        float height = rows * _grid.CellSize.Y;
        Rect.SetHeight(height);
        _town.OffsetMin = _town.OffsetMin with { Y = Rect.OffsetMin.Y + height };
    }
}
