using System.Numerics;

namespace UI;

/// <summary>Gives its children one size and hangs them from its upper left corner. Where they stand is up to them.</summary>
public class AdvancedGridLayout : LayoutGroup
{
    [Authored(Optional = true)]
    private Vector2 CellSize = new(100);

    [Authored(Optional = true)]
    private ScaleMethod HorizontalCellScaling;

    public enum ScaleMethod
    {
        Percentage = 0,
        FixedSize = 1,
        FixedCount = 2,
    }

    public void SetCellsAlongAxis(Axis axis)
    {
        switch (axis)
        {
            case Axis.Horizontal:
                SetCells();
                break;
            case Axis.Vertical:
                if (!Enum.IsDefined(HorizontalCellScaling)) throw new ArgumentOutOfRangeException(nameof(HorizontalCellScaling), HorizontalCellScaling, null);
                break;
            default:
                throw new ArgumentOutOfRangeException(nameof(axis), axis, null);
        }
    }

    protected override void Arrange(Axis axis) => SetCellsAlongAxis(axis);

    private void SetCells()
    {
        foreach (LayoutRect child in Children)
        {
            child.AnchorMin = child.AnchorMax = Vector2.UnitY;
            child.SetSize(CellSize);
        }
    }
}
