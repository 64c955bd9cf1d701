namespace Platform.RemoteConfig;

/// <summary>A hosted service that tunes the game from outside. Fetched values count only once they are activated.</summary>
public interface IRemoteConfigService
{
    /// <summary>Told the changed keys when the service has new values while the game runs; on any thread.</summary>
    event Action<IReadOnlyCollection<string>>? Updated;

    IReadOnlyCollection<string> Keys { get; }

    FetchStatus LastFetchStatus { get; }

    DateTime LastFetchTime { get; }

    /// <summary>Values fetched within the last <paramref name="cacheExpiration"/> may be used again; zero always asks the service.</summary>
    Task FetchAsync(TimeSpan cacheExpiration);

    Task<bool> ActivateAsync();

    /// <summary>The active value, which is empty for a key that the service doesn't hold.</summary>
    ConfigValue GetValue(string key);
}

public enum FetchStatus
{
    Pending,
    Success,
    Failure,
}
