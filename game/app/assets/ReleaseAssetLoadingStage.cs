using Core.Analytics;
using Services.AssetBundles;

namespace Core.Loading.AssetLoading;

/// <summary>Gives an asset back as a step of a loading sequence.</summary>
public class ReleaseAssetLoadingStage<T>(string name, Func<RemoteAsset<T>> remoteAssetResolver, bool failSilently)
    : LoadingStage(name) where T : class
{
    private RemoteAsset<T>? _remoteAsset;

    public override async Task LoadAsync(CancellationToken cancellationToken)
    {
        RemoteAsset<T> asset = _remoteAsset = remoteAssetResolver();
        try
        {
            if (!await asset.AssetExistsAsync()) throw new InvalidAssetKeyException(asset.Key);
            Release(asset);
            cancellationToken.ThrowIfCancellationRequested();
        }
        catch (Exception failure) when (failure is not TaskCanceledException)
        {
            if (!failSilently) throw new Exception("Asset loading failed : " + asset.Key, failure);
        }
        LoadingAnalytics.Instance.CompleteStep(Name);
    }

    public override Task UnloadAsync()
    {
        _remoteAsset?.Release();
        return base.UnloadAsync();
    }

    private void Release(RemoteAsset<T> asset)
    {
        try
        {
            asset.Release();
        }
        catch (Exception failure) when (failure is not TaskCanceledException)
        {
            if (!failSilently) Debug.LogException(new Exception($"Release asset {asset.Key} failed", failure));
        }
    }
}
