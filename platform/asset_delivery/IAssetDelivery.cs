namespace Platform.AssetDelivery;

/// <summary>
/// A hosted service that delivers content by key. What has to be downloaded is kept on the device.
/// Progress is told as a fraction from 0 to 1, on any thread.
/// </summary>
public interface IAssetDelivery
{
    /// <summary>What its addresses are made of, such as the version of the content.</summary>
    IDictionary<string, string> Properties { get; }

    Task InitializeAsync();

    /// <summary>The ids of the catalogues that have changed.</summary>
    Task<IReadOnlyList<string>> CheckForCatalogUpdatesAsync(IProgress<float> progress);

    Task UpdateCatalogsAsync(IReadOnlyList<string> catalogs, IProgress<float> progress);

    Task<bool> ExistsAsync(string key);

    /// <summary>The bytes that aren't on the device yet.</summary>
    Task<long> GetDownloadSizeAsync(string key);

    Task DownloadAsync(string key, IProgress<float> progress, CancellationToken cancellation);

    Task<T> LoadAsync<T>(string key, IProgress<float> progress, CancellationToken cancellation) where T : class;

    /// <summary>Forgets what was downloaded for these keys or catalogues, or everything.</summary>
    Task ClearCacheAsync(IReadOnlyCollection<string>? keys = null);
}
