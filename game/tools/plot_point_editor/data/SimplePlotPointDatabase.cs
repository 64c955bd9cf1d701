namespace Quarn.Tools;

/// <summary>As <see cref="SimpleEntitiesDatabase"/>, for the tutorials.</summary>
public class SimplePlotPointDatabase : Veltrane.StaticPlotPointDatabase;
