namespace Services.AssetBundles;

/// <summary>A handle whose kind of asset doesn't matter. Its progress is told each frame, from 0 to 1.</summary>
public interface IRemoteAsset
{
    event Action<IRemoteAsset, float>? OnDownloadProgress;

    event Action<IRemoteAsset, float>? OnLoadProgress;

    string Key { get; }

    Task<bool> DownloadDependenciesAsync();

    /// <summary>The bytes that are still to be downloaded.</summary>
    Task<long> GetDownloadSizeAsync();

    Task<bool> AssetExistsAsync();
}
