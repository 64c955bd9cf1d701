using System.Numerics;

namespace ScrollExtension.Core;

/// <summary>Keeps the rows that aren't needed, by template.</summary>
/// <param name="root">Where new rows are made.</param>
public sealed class CellViewPool(Node root) : ICellViewPool
{
    private readonly List<(Template Template, Stack<IScrollCellView> Idle)> _kinds = [];

    public IScrollCellView RentCellView(Template template)
    {
        int id = _kinds.FindIndex(kind => kind.Template.Equals(template));
        if (id < 0)
        {
            id = _kinds.Count;
            _kinds.Add((template, []));
        }
        if (!_kinds[id].Idle.TryPop(out IScrollCellView? cell))
        {
            cell = template.Create<IScrollCellView>(root, active: false);
            cell.TemplateId = id;
        }
        Reset(cell.RTransform);
        cell.RTransform.Object.SetActive(true);
        return cell;
    }

    public void ReturnCellView(IScrollCellView cell)
    {
        Stack<IScrollCellView> idle = _kinds[cell.TemplateId].Idle;
        if (idle.Contains(cell)) return;
        Reset(cell.RTransform);
        cell.RTransform.Object.SetActive(false);
        idle.Push(cell);
    }

    private static void Reset(LayoutRect row) =>
        (row.LocalPosition, row.LocalEulerAngles, row.LocalScale) = (Vector3.Zero, Vector3.Zero, Vector3.One);
}
