using Core;

namespace UI.Screens;

/// <summary>
/// The ledge above the footer, on which everything lies that would otherwise float over the shops. It grows by a row when it is
/// full, and the town ends above it. On the first day it comes only with the first thing that needs it.
/// </summary>
public class TownTray : Component
{
    /// <summary>The grid: each of its active children takes a cell.</summary>
    [Authored]
    private LayoutRect _cells = null!;

    [Authored]
    private SceneObject _board = null!;

    [Authored]
    private LayoutRect _town = null!;

    private GridGroup _grid = null!;
    private int _leastRows;
    private int _rows = -1;

    protected override void OnStarted()
    {
        _grid = _cells.Object.Get<GridGroup>()!;
        // From the second day on, the footer may put the free crate here at any time.
        _leastRows = PexilLoader.Instance.DependencyContainer?.TryResolveNullable<EntityStats>() is { CurrentStageIndex: > 0 } or { IsInEvent: true } ? 1 : 0;
    }

    protected override void OnLateFrame()
    {
        int taken = 0;
        foreach (Node cell in _cells)
        {
            if (cell.Object.Active) taken++;
        }
        int rows = Math.Max(_leastRows, (taken + _grid.ConstraintCount - 1) / _grid.ConstraintCount);
        if (rows == _rows) return;
        _rows = rows;
        float height = rows * _grid.CellSize.Y;
        Rect.SetHeight(height);
        _board.SetActive(rows > 0);
        _town.OffsetMin = _town.OffsetMin with { Y = rows > 0 ? Rect.OffsetMin.Y + height : 0 };
    }
}
