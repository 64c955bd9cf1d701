using System.Text.Json.Nodes;

namespace Platform.AssetDelivery;

/// <summary>
/// Delivers what the program brings along, so there is nothing to download, unless a key is given a size:
/// then the time that takes is spent, and what was downloaded is remembered in the data folder.
/// </summary>
/// <param name="has">Whether there is content with this key.</param>
/// <param name="load">Makes what has this type and key, on a thread of its own.</param>
public sealed class LocalAssetDelivery(Func<string, bool> has, Func<Type, string, object> load, Surroundings surroundings) : IAssetDelivery
{
    private const int DownloadSteps = 10;

    private readonly string _cacheFile = Path.Combine(surroundings.DataFolder, "downloads.json");
    private readonly Lock _lock = new();
    private HashSet<string>? _downloaded;

    /// <summary>Nothing has to travel: by default every answer comes at once.</summary>
    public Conduct Conduct { get; } = new(surroundings) { Delay = TimeSpan.Zero };

    public IDictionary<string, string> Properties { get; } = new Dictionary<string, string>();

    /// <summary>The bytes that have to be downloaded for a key.</summary>
    public Dictionary<string, long> Sizes { get; } = [];

    /// <summary>The catalogues that have changed and weren't updated yet.</summary>
    public List<string> CatalogUpdates { get; } = [];

    private HashSet<string> Downloaded => _downloaded ??= [.. ReadCache()];

    public Task InitializeAsync() => Conduct.Answer();

    public async Task<IReadOnlyList<string>> CheckForCatalogUpdatesAsync(IProgress<float> progress)
    {
        await Conduct.Answer().ConfigureAwait(false);
        return [.. CatalogUpdates];
    }

    public async Task UpdateCatalogsAsync(IReadOnlyList<string> catalogs, IProgress<float> progress)
    {
        await Conduct.Answer().ConfigureAwait(false);
        CatalogUpdates.RemoveAll(catalogs.Contains);
    }

    public async Task<bool> ExistsAsync(string key)
    {
        await Conduct.Answer().ConfigureAwait(false);
        return has(key);
    }

    public async Task<long> GetDownloadSizeAsync(string key)
    {
        await Conduct.Answer().ConfigureAwait(false);
        return MissingBytes(key);
    }

    public async Task DownloadAsync(string key, IProgress<float> progress, CancellationToken cancellation)
    {
        if (MissingBytes(key) == 0) return;
        for (int step = 0; step < DownloadSteps; step++)
        {
            progress.Report((float)step / DownloadSteps);
            await Conduct.Answer(cancellation).ConfigureAwait(false);
        }
        ChangeCache(cache => cache.Add(key));
    }

    public async Task<T> LoadAsync<T>(string key, IProgress<float> progress, CancellationToken cancellation) where T : class
    {
        if (MissingBytes(key) > 0) throw new IOException($"\"{key}\" hasn't been downloaded.");
        return await Task.Run(() => (T)load(typeof(T), key), cancellation).ConfigureAwait(false);
    }

    public Task ClearCacheAsync(IReadOnlyCollection<string>? keys = null)
    {
        if (Downloaded.Count > 0) ChangeCache(cache => cache.RemoveWhere(key => keys?.Contains(key) != false));
        return Task.CompletedTask;
    }

    private long MissingBytes(string key)
    {
        lock (_lock) return Downloaded.Contains(key) ? 0 : Sizes.GetValueOrDefault(key);
    }

    private void ChangeCache(Action<HashSet<string>> change)
    {
        lock (_lock)
        {
            change(Downloaded);
            ServerJson.WriteFile(_cacheFile, new JsonArray([.. Downloaded.Select(key => (JsonNode?)key)]));
        }
    }

    private IEnumerable<string> ReadCache()
    {
        if (!File.Exists(_cacheFile)) return [];
        try
        {
            return ServerJson.ReadFile(_cacheFile)?.AsArray().Select(key => $"{key}") ?? [];
        }
        catch (Exception damage) when (damage is System.Text.Json.JsonException or InvalidOperationException)
        {
            // It only says what needn't be downloaded again.
            return [];
        }
    }
}
