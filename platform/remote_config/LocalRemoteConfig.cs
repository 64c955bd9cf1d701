using System.Text.Json;
using System.Text.Json.Nodes;

namespace Platform.RemoteConfig;

/// <summary>
/// Serves the values of one readable file. What was fetched and activated is kept in the data folder,
/// so it is there at the next start, also without a network.
/// </summary>
public sealed class LocalRemoteConfig : IRemoteConfigService
{
    private readonly string _servedFile;
    private readonly string _cacheFile;
    private readonly TimeProvider _time;
    private readonly Lock _writing = new();
    private readonly Dictionary<string, string> _published = [];
    private Dictionary<string, string> _fetched = [];
    private volatile Dictionary<string, string> _active = [];

    public LocalRemoteConfig(Surroundings surroundings)
    {
        _servedFile = Path.Combine(surroundings.ContentFolder, "remote_config.json");
        _cacheFile = Path.Combine(surroundings.DataFolder, "remote_config.json");
        _time = surroundings.Time;
        Conduct = new Conduct(surroundings);
        ReadCache();
    }

    public event Action<IReadOnlyCollection<string>>? Updated;

    public Conduct Conduct { get; }

    public IReadOnlyCollection<string> Keys => _active.Keys;

    public FetchStatus LastFetchStatus { get; private set; } = FetchStatus.Success;

    public DateTime LastFetchTime { get; private set; } = DateTime.UnixEpoch;

    public ConfigValue GetValue(string key) => new(_active.GetValueOrDefault(key, ""));

    public async Task FetchAsync(TimeSpan cacheExpiration)
    {
        // Asked anew each time: that costs nothing here, and a new version of the game brings new values.
        LastFetchStatus = FetchStatus.Pending;
        try
        {
            await Conduct.Answer().ConfigureAwait(false);
            _fetched = Served();
            LastFetchTime = _time.GetUtcNow().UtcDateTime;
            LastFetchStatus = FetchStatus.Success;
        }
        catch
        {
            LastFetchStatus = FetchStatus.Failure;
            throw;
        }
    }

    public async Task<bool> ActivateAsync()
    {
        if (_fetched.Count == 0) return false;
        _active = _fetched;
        _fetched = [];
        await Task.Run(WriteCache).ConfigureAwait(false);
        return true;
    }

    /// <summary>Changes a value on the server's side while the game runs, which is told of it at once.</summary>
    public void Publish(string key, string value)
    {
        _published[key] = value;
        _fetched = Served();
        Updated?.Invoke([key]);
    }

    private Dictionary<string, string> Served()
    {
        var values = TextsOf(ServerJson.ReadFile(_servedFile));
        foreach (var (key, value) in _published) values[key] = value;
        return values;
    }

    private void ReadCache()
    {
        if (!File.Exists(_cacheFile)) return;
        try
        {
            var cache = ServerJson.ReadFile(_cacheFile);
            _active = TextsOf(cache?["values"]);
            LastFetchTime = cache?["fetched"]?.GetValue<DateTime>() ?? LastFetchTime;
        }
        catch (Exception damage) when (damage is JsonException or InvalidOperationException or FormatException)
        {
            // Only a copy: the next fetch brings it back.
            _active = [];
        }
    }

    /// <summary>Two updates may follow each other closely: the last to write finds the newest values.</summary>
    private void WriteCache()
    {
        lock (_writing)
        {
            var values = new JsonObject(_active.Select(value => KeyValuePair.Create(value.Key, (JsonNode?)value.Value)));
            ServerJson.WriteFile(_cacheFile, new JsonObject { ["fetched"] = LastFetchTime, ["values"] = values });
        }
    }

    private static Dictionary<string, string> TextsOf(JsonNode? values) =>
        values?.AsObject().ToDictionary(value => value.Key, value => value.Value?.ToString() ?? "") ?? [];
}
