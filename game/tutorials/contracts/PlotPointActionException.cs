namespace Quarn.Framework;

/// <summary>An action can't find or use its target.</summary>
public class PlotPointActionException(string message) : Exception(message);

public class PlotPointDataNotFoundException(string message) : Exception(message);
