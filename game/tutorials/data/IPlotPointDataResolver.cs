namespace Veltrane;

/// <summary>Holds the tutorials of the current stage.</summary>
public interface IPlotPointDataResolver
{
    /// <summary>Takes the place of those that are held.</summary>
    void AddData(StaticPlotPointDatabase database);

    StaticPlotPointDatabase? GetData();

    bool HasData();

    void ClearData();
}
