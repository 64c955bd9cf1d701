namespace Core.Loading.BootLoading.LoadingStages;

public class GarbageCollectLoadingStage(string name) : LoadingStage(name)
{
    public override Task LoadAsync(CancellationToken cancellationToken)
    {
        GC.Collect();
        return Task.CompletedTask;
    }
}
