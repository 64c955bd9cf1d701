namespace Veltrane;

public class PlotPointDataResolver : IPlotPointDataResolver
{
    private StaticPlotPointDatabase? plotPointDatabase;

    public void AddData(StaticPlotPointDatabase database)
    {
        if (plotPointDatabase is not null)
            Debug.LogWarning($"There is already a plot point database in here {plotPointDatabase}. It will be overwritten by {database}!");
        plotPointDatabase = database;
    }

    public StaticPlotPointDatabase? GetData() => plotPointDatabase;

    public bool HasData() => plotPointDatabase is not null;

    public void ClearData() => plotPointDatabase = null;
}
