using Core.Analytics;
using Core.Logging;
using Platform.RemoteConfig;
using Services;
using Veltrane;

namespace Core;

/// <summary>
/// The game's view of the hosted remote configuration. A switch that the service doesn't hold reads as off and a text as
/// empty; only numbers, and values that can't be read, fall back on the defaults given here.
/// </summary>
public partial class PexilRemoteConfig
{
    private static readonly TimeSpan CacheDuration = TimeSpan.FromHours(12);

    private readonly IRemoteConfigService _service;
    private readonly Dictionary<string, object> _currentLiveValues = [];
    private Action<string>? _configUpdated;
    private bool _initialized;

    public PexilRemoteConfig()
        : this(new LocalRemoteConfig(StandIns.Surroundings))
    {
    }

    public PexilRemoteConfig(IRemoteConfigService service) => _service = service;

    public static PexilRemoteConfig Instance => ProcessState.Of<PexilRemoteConfig>();

    /// <summary>Told each key that changes while the game runs. Every fetch run forgets its listeners.</summary>
    public static event Action<string>? OnConfigUpdatedEvent
    {
        add => Instance._configUpdated += value;
        remove => Instance._configUpdated -= value;
    }

    internal IRemoteConfigService Service => _service;

    public DateTime GetLastFetchTime() => _service.LastFetchTime;

    /// <summary>The fetch at boot. It ends in time whether or not the service answers.</summary>
    public async Task Initialize()
    {
        await InitializeAsync(clearCache: false, timeout: 15);
        SendRemoteConfigAnalytics();
    }

    /// <summary>Fetches and activates the service's values, each within <paramref name="timeout"/> seconds.</summary>
    public async Task InitializeAsync(bool clearCache, double timeout)
    {
        _configUpdated = null;
        _service.Updated -= OnConfigUpdated;
        _service.Updated += OnConfigUpdated;
        _currentLiveValues.Clear();
        var expiration = clearCache || GameSettings.IsPexilDev ? TimeSpan.Zero : CacheDuration;

        if (!await EndsWithin(timeout, PlatformWork.Run("remote configuration: fetch", () => _service.FetchAsync(expiration))))
        {
            ReportTimeout("Fetching", "timeout");
            return;
        }
        if (!await EndsWithin(timeout, PlatformWork.Run("remote configuration: activate", _service.ActivateAsync)))
        {
            ReportTimeout("Activating", "timeout-activate");
            return;
        }
        _initialized = true;
        Debug.InitializeExceptionReporting(ExceptionsReportingProvider);
    }

    /// <summary>Fetches past the cache when the server announced a change that isn't here yet.</summary>
    /// <param name="emergencyStartTime">When the change was announced, in seconds since 1970.</param>
    public async Task EmergencyConfigFetch(double emergencyStartTime)
    {
        if (TimerUtil.Now - emergencyStartTime > CacheDuration.TotalSeconds) return;
        if (_service.LastFetchStatus != FetchStatus.Pending && TimerUtil.ToTimestamp(_service.LastFetchTime) > emergencyStartTime) return;
        Debug.LogWarning("Starting emergency remote config fetch with cleared cache");
        await InitializeAsync(clearCache: true, timeout: 10);
    }

    /// <summary>The service's value for a key, which stays as first read unless it may change while playing.</summary>
    public T GetValue<T>(bool allowedToChangeWhilePlaying, string key, T defaultValue) where T : notnull
    {
        if (!_initialized)
            Debug.LogWarning("Remote Config initialization hasn't completed, you will receive old or default config values");
        var isKnown = _currentLiveValues.TryGetValue(key, out var known);
        if (isKnown && !allowedToChangeWhilePlaying) return (T)known!;

        var value = Read(key, defaultValue);
        // Most reads give what the last one gave: those make no garbage.
        if (known is not T same || !EqualityComparer<T>.Default.Equals(same, value)) _currentLiveValues[key] = value;
        return value;
    }

    /// <summary>Passes on what the analytics and crash-report services work with.</summary>
    public void SendRemoteConfigAnalytics()
    {
        Tell(nameof(CustomSegmentName), CustomSegmentName);
        Tell(nameof(VersionMatrixTestVariant), VersionMatrixTestVariant);
        if (CrashReporter.Instance.ErrorReportClient is not { } client) return;
        client.Configuration = client.Configuration with { SamplingRate = BacktraceSamplingRate };
        client.Refresh();
    }

    /// <summary>Every key that the service holds.</summary>
    public List<string> GetKeys() => [.. _service.Keys];

    /// <summary>What the service holds for a key now, whatever was read before.</summary>
    public string GetServedText(string key) => _service.GetValue(key).Text;

    private T Read<T>(string key, T defaultValue) where T : notnull
    {
        try
        {
            var value = _service.GetValue(key);
            // The casts vanish when the method is compiled for a type.
            if (typeof(T) == typeof(string)) return (T)(object)value.Text;
            if (typeof(T) == typeof(bool)) return (T)(object)value.AsSwitch();
            if (typeof(T) == typeof(int)) return (T)(object)checked((int)value.AsWhole());
            if (typeof(T) == typeof(float)) return (T)(object)(float)value.AsNumber();
            if (typeof(T) == typeof(double)) return (T)(object)value.AsNumber();
            throw new NotSupportedException("Unknown type " + typeof(T).Name);
        }
        catch (Exception failure)
        {
            Debug.LogWarning($"Failed getting remote config value for {key}, using default. {failure}");
            return defaultValue;
        }
    }

    private static void Tell(string name, string value)
    {
        HostedAnalytics.SetUserProperty(name, value);
        Vezodoredi.GlobalProperties[name] = value;
    }

    private static void ReportTimeout(string step, string error)
    {
        Debug.LogError($"{step} the remote config timed out");
        AnalyticsMediator.Report(platform => platform.OnFirebaseRemoteConfigError(error));
    }

    private void OnConfigUpdated(IReadOnlyCollection<string> keys) => ApplyUpdate(keys).DoNotAwait();

    private async Task ApplyUpdate(IReadOnlyCollection<string> keys)
    {
        try
        {
            await PlatformWork.Run("remote configuration: update", _service.ActivateAsync);
            foreach (var key in keys) MainThread.Post(() => _configUpdated?.Invoke(key));
        }
        catch (Exception failure)
        {
            Debug.LogWarning(failure);
        }
    }

    // A failure counts as an end: what was active before stays active.
    private static async Task<bool> EndsWithin(double seconds, Task work)
    {
        _ = work.ContinueWith(static ended => ended.Exception, TaskScheduler.Default);
        using var patience = new CancellationTokenSource();
        var first = await Task.WhenAny(work, Clock.Delay(TimeSpan.FromSeconds(seconds), patience.Token));
        patience.Cancel();
        return first == work;
    }
}
