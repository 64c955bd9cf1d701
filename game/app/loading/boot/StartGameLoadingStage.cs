using Core.Analytics;
using Veltrane;

namespace Core.Loading.BootLoading.LoadingStages;

public class StartGameLoadingStage(string name) : LoadingStage(name)
{
    private DependencyContainer? _startedWith;

    public override async Task LoadAsync(CancellationToken cancellationToken)
    {
        _startedWith = PexilLoader.Instance.DependencyContainer;
        PexilLoader.OnProgress += SetProgress;
        try
        {
            await PexilLoader.Instance.StartGame(cancellationToken);
        }
        finally
        {
            PexilLoader.OnProgress -= SetProgress;
        }
        LoadingAnalytics.Instance.CompleteStep(Name);
    }

    public override Task UnloadAsync()
    {
        // By the time an abandoned start is unloaded, the next one may run already, with services of its own.
        if (_startedWith is not null && _startedWith == PexilLoader.Instance.DependencyContainer) PexilLoader.Instance.Cleanup();
        return base.UnloadAsync();
    }
}
