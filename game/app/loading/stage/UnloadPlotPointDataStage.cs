/*
 * Clears the shared tutorial resolver synchronously and returns a finished task, so the token
 * plays no part.
 */
using Veltrane;

namespace Core.Loading.PlotPointLoading;

public class UnloadPlotPointDataStage(string name) : LoadingStage(name)
{
    public override Task LoadAsync(CancellationToken cancellationToken)
    {
        PexilLoader.Instance.DependencyContainer!.Resolve<IPlotPointDataResolver>().ClearData();
        return Task.CompletedTask;
    }
}
