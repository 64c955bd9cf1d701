using Core.Analytics;
using Services.AssetBundles;

namespace Core.Loading.AssetLoading;

/// <summary>Downloads an asset and loads it. It stays loaded until the stage is unloaded.</summary>
/// <param name="remoteAssetResolver">Gives the handle when the stage runs: what is to be loaded may not be known before.</param>
/// <param name="failSilently">Whether the sequence goes on without the asset.</param>
public class AssetLoadingStage<T>(string name, Func<RemoteAsset<T>> remoteAssetResolver, bool failSilently)
    : LoadingStage(name), IAssetLoadingStage where T : class
{
    private float _downloadProgress;
    private float _loadProgress;

    /// <summary>Null until the stage runs.</summary>
    public RemoteAsset<T>? RemoteAsset { get; private set; }

    public bool IsDownloading { get; private set; }

    public long DownloadingSizeBytes { get; private set; }

    public float DownloadProgress { get; private set; }

    public bool Success { get; private set; }

    public override async Task LoadAsync(CancellationToken cancellationToken)
    {
        RemoteAsset<T> asset = RemoteAsset = remoteAssetResolver();
        try
        {
            if (!await asset.AssetExistsAsync()) throw new InvalidAssetKeyException(asset.Key);
            asset.OnDownloadProgress += TellDownload;
            asset.OnLoadProgress += TellLoad;
            await Download(asset, cancellationToken);
            _downloadProgress = 100;
            await asset.LoadAssetAsync();
            Success = true;
            cancellationToken.ThrowIfCancellationRequested();
        }
        catch (Exception failure) when (failure is not TaskCanceledException)
        {
            if (!failSilently)
            {
                LoadingAnalytics.Instance.LogErrorEvent(failure);
                throw new Exception("Asset loading failed : " + asset.Key, failure);
            }
        }
        finally
        {
            asset.OnDownloadProgress -= TellDownload;
            asset.OnLoadProgress -= TellLoad;
        }
        LoadingAnalytics.Instance.CompleteStep(Name);
    }

    public override Task UnloadAsync()
    {
        RemoteAsset?.Release();
        return base.UnloadAsync();
    }

    /// <summary>A failure isn't the end: what is still on the device can be loaded without it.</summary>
    private async Task Download(RemoteAsset<T> asset, CancellationToken cancellationToken)
    {
        try
        {
            DownloadingSizeBytes = await asset.GetDownloadSizeAsync();
            cancellationToken.ThrowIfCancellationRequested();
            await asset.DownloadDependenciesAsync();
            cancellationToken.ThrowIfCancellationRequested();
        }
        catch (Exception failure) when (failure is not TaskCanceledException)
        {
            if (failSilently) return;
            Debug.LogException(new Exception($"Download asset {asset.Key} failed", failure));
            LoadingAnalytics.Instance.LogErrorEvent(failure);
        }
    }

    private void TellDownload(IRemoteAsset asset, float part)
    {
        IsDownloading = true;
        DownloadProgress = part;
        _downloadProgress = part * 100;
        SetProgress(0.5f * _downloadProgress + 0.5f * _loadProgress);
    }

    private void TellLoad(IRemoteAsset asset, float part)
    {
        IsDownloading = false;
        _loadProgress = part * 100;
        SetProgress(0.5f * _downloadProgress + 0.5f * _loadProgress);
    }
}
