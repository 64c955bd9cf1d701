namespace Veltrane;

/// <summary>The tutorials of the running stage.</summary>
public interface IPlotPointService;
