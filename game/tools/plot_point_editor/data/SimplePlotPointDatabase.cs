namespace Quarn.Tools;

/// <summary>The tutorials of a stage that exists only for the editor.</summary>
public class SimplePlotPointDatabase : Veltrane.StaticPlotPointDatabase;
