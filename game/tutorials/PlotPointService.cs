namespace Veltrane;

/// <summary>Has no tutorials to play yet.</summary>
public class PlotPointService : IPlotPointService, IService
{
    public void Load(Action<IService>? callback = null)
    {
    }

    public void Cleanup()
    {
    }
}
