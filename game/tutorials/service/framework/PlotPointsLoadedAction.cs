namespace Quarn.Implementation;

/// <summary>A stage's tutorials are loaded, and their conditions listen.</summary>
public class PlotPointsLoadedAction : BusAction;

public class PlotPointsClearedAction : BusAction;
