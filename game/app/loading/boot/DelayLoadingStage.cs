namespace Core.Loading.BootLoading.LoadingStages;

public class DelayLoadingStage(string name, int timeout) : LoadingStage(name)
{
    public override Task LoadAsync(CancellationToken cancellationToken) => Clock.Delay(timeout, cancellationToken);
}
