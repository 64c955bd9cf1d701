using Veltrane;

namespace Core.Loading.BootLoading.LoadingStages;

public class GarbageCollectLoadingStage(string name) : LoadingStage(name)
{
    public override Task LoadAsync(CancellationToken cancellationToken)
    {
        GarbageCollector.Collect();
        return Task.CompletedTask;
    }
}
