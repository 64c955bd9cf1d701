namespace Veltrane;

/// <summary>Composes the tutorials beside the model and shares what the rest of the game asks for.</summary>
[Unfinished("the tutorials' own container")]
public class PlotPointContext : Component
{
    public void Bind(DependencyContainer legacyContainer)
    {
        legacyContainer.Bind<IPlotPointDataResolver>(new PlotPointDataResolver());
        legacyContainer.Bind<IPlotPointService>(new PlotPointService());
    }
}
