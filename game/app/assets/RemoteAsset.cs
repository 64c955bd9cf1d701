namespace Services.AssetBundles;

/// <summary>An asset that may have to be downloaded.</summary>
public abstract class RemoteAsset<T> where T : class
{
    /// <summary>The bytes that are still to be downloaded.</summary>
    public abstract Task<long> GetDownloadSizeAsync();
}
