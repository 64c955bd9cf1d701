namespace Veltrane;

/// <summary>The tutorials of one stage.</summary>
public class StaticPlotPointDatabase : IDataAsset;
