namespace Veltrane;

public class PlotPointDataResolver : IPlotPointDataResolver
{
    private StaticPlotPointDatabase? plotPointDatabase;

    public virtual void AddData(StaticPlotPointDatabase database)
    {
        if (plotPointDatabase is not null)
            Debug.LogWarning($"There is already a plot point database in here {plotPointDatabase}. It will be overwritten by {database}!");
        plotPointDatabase = database;
    }

    public virtual StaticPlotPointDatabase? GetData() => plotPointDatabase;

    public virtual bool HasData() => plotPointDatabase is not null;

    public virtual void ClearData() => plotPointDatabase = null;
}
