namespace ScrollExtension.Core;

public interface ICellViewPool
{
    IScrollCellView RentCellView(Template template);

    void ReturnCellView(IScrollCellView cell);
}
