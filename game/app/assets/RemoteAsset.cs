namespace Services.AssetBundles;

/// <summary>
/// An asset that may have to be downloaded. Whoever asks for the same thing gets the same answer, which stays until the handle
/// is released; what has failed is tried again when it is next asked for.
/// </summary>
public class RemoteAsset<T> : IRemoteAsset, IReleaseable where T : class
{
    private readonly SharedOperation<bool> _exists;
    private readonly SharedOperation<long> _downloadSize;
    private readonly SharedOperation<bool> _download;
    private readonly SharedOperation<T> _load;

    public RemoteAsset(string key, IAssetManager assetManager)
    {
        Key = key;
        _exists = new(assetManager.RunCoroutine, $"asset {key}: find", (_, _) => AssetManager.Delivery.ExistsAsync(key));
        _downloadSize = new(assetManager.RunCoroutine, $"asset {key}: size", (_, _) => AssetManager.Delivery.GetDownloadSizeAsync(key));
        _download = new(assetManager.RunCoroutine, $"asset {key}: download", Download, part => OnDownloadProgress?.Invoke(this, part));
        _load = new(assetManager.RunCoroutine, $"asset {key}: load", Load, part => OnLoadProgress?.Invoke(this, part));
    }

    public event Action<IRemoteAsset, float>? OnDownloadProgress;

    public event Action<IRemoteAsset, float>? OnLoadProgress;

    public string Key { get; }

    public Task<bool> AssetExistsAsync() => _exists.Run();

    public Task<long> GetDownloadSizeAsync() => _downloadSize.Run();

    public Task<bool> DownloadDependenciesAsync() => _download.Run();

    public Task<T> LoadAssetAsync() => _load.Run();

    /// <summary>Frees the loaded asset as well. That the key exists needn't be asked again.</summary>
    public void Release()
    {
        _load.Release();
        _download.Release();
        _downloadSize.Release();
    }

    /// <summary>Forgets what was downloaded for it; this isn't waited for.</summary>
    public void ClearDependencyCache() =>
        PlatformWork.Run($"asset {Key}: clear cache", () => AssetManager.Delivery.ClearCacheAsync([Key])).DoNotAwait();

    private async Task<bool> Download(IProgress<float> progress, CancellationToken cancellation)
    {
        await AssetManager.Delivery.DownloadAsync(Key, progress, cancellation);
        return true;
    }

    private Task<T> Load(IProgress<float> progress, CancellationToken cancellation) =>
        AssetManager.Delivery.LoadAsync<T>(Key, progress, cancellation);
}
