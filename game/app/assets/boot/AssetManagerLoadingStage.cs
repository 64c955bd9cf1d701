using Core.Analytics;
using Services.AssetBundles;
using Veltrane;

namespace Core.Loading.BootLoading.LoadingStages;

/// <summary>Lets the delivery of assets start with the build that the game server announced.</summary>
public class AssetManagerLoadingStage(string name) : LoadingStage(name)
{
    public override async Task LoadAsync(CancellationToken cancellationToken)
    {
        BuildVersionService build = BuildVersionService.Instance
            ?? throw new InvalidOperationException("The game server hasn't announced a build");
        HostedAnalytics.SetUserProperty("AppAssetVersion", build.Current.assetVersion ?? "");
        build.SetRemoteAssetVersion();
        AssetManager.Delivery.Properties["CDNServer"] = GamePlatformSettings.Instance.CDNServer;
        await PexilLoader.Instance.DependencyContainer!.Resolve<IAssetManager>().InitializeAsync();
        LoadingAnalytics.Instance.CompleteStep(Name);
        SetProgress(100);
    }
}
