using System.Numerics;

namespace ScrollExtension.Core;

/// <summary>What a recycling list asks about its data.</summary>
public interface IScrollViewController
{
    int GetDataCount();

    /// <summary>Only the length along the list counts.</summary>
    Vector2 GetCellViewSize(int dataIndex);

    /// <summary>What the row is made from; its root is an <see cref="IScrollCellView"/>.</summary>
    Template GetCellTemplateFor(int dataIndex);

    /// <summary>Fills the row from the entry at its <see cref="IScrollCellView.DataIndex"/>.</summary>
    void SetData(IScrollCellView cell);
}
