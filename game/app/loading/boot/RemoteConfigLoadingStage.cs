using Core.Analytics;

namespace Core.Loading.BootLoading.LoadingStages;

public class RemoteConfigLoadingStage(string name) : LoadingStage(name)
{
    public override async Task LoadAsync(CancellationToken cancellationToken)
    {
        await PexilRemoteConfig.Instance.Initialize();
        LoadingAnalytics.Instance.CompleteStep(Name);
    }
}
