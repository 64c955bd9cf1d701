using System.Numerics;

namespace ScrollExtension.Core;

public abstract class ScrollViewControllerBase : Component, IScrollViewController
{
    public abstract int GetDataCount();

    public abstract Vector2 GetCellViewSize(int dataIndex);

    public abstract Template GetCellTemplateFor(int dataIndex);

    public abstract void SetData(IScrollCellView cell);
}
