using Core.Analytics;
using Core.Utils;
using Server;

namespace Core.Loading.BootLoading.LoadingStages;

public class ServerRemoteConfigLoadingStage : LoadingStage
{
    public ServerRemoteConfigLoadingStage(string name) : base(name) => SmartLogger.Log("SerRemCfgLdStg", SmartLoggerTags.LOAD_SPIKE);

    public override async Task LoadAsync(CancellationToken cancellationToken)
    {
        await ServerRemoteConfig.Instance.Initialize();
        LoadingAnalytics.Instance.CompleteStep(Name);
    }
}
