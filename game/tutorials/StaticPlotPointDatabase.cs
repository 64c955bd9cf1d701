namespace Veltrane;

/// <summary>The tutorials of one stage.</summary>
[Unfinished("its sequences, frames and actions")]
public class StaticPlotPointDatabase : IDataAsset;
