namespace Core.Analytics;

/// <summary>
/// The one way to report something: the caller hands over a call of one event method, and every analytics service,
/// in its turn, gets that call.
/// </summary>
public sealed class AnalyticsMediator
{
    private readonly List<AnalyticsPlatform> _analyticsPlatforms;
    private readonly bool _initialized;

    public AnalyticsMediator() : this(() => [new FirebaseAnalyticsPlatform(), new Vezodoredi(), new FacebookAnalytics(), new AppsFlyerAnalytics()])
    {
    }

    internal AnalyticsMediator(Func<List<AnalyticsPlatform>> platforms)
    {
        try
        {
            _analyticsPlatforms = platforms();
        }
        catch (Exception exception)
        {
            Debug.LogError("Failed to initialize analytics!");
            Debug.LogException(exception);
            _analyticsPlatforms = [];
            return;
        }
        App.LowMemory += () => FireEvent(platform => platform.OnLowMemory(), false);
        _initialized = true;
    }

    public static AnalyticsMediator Instance => ProcessState.Of<AnalyticsMediator>();

    /// <summary>Tells the services that are ready now, as nearly every event does.</summary>
    public static void Report(Action<AnalyticsPlatform> fire) => Instance.FireEvent(fire, allowQueueing: false);

    /// <summary>Calls every service that is ready. The others get the call later, or never if it may not wait.</summary>
    public void FireEvent(Action<AnalyticsPlatform> fire, bool allowQueueing)
    {
        if (!_initialized)
        {
            Debug.LogError("Analytics not initialized. It probably failed earlier!");
            return;
        }
        if (GoogleTestLab.IsInTestLab) return;

        foreach (AnalyticsPlatform platform in _analyticsPlatforms)
        {
            try
            {
                platform.Take(fire, allowQueueing);
            }
            catch (Exception exception)
            {
                Debug.LogError("Exception in analytics platform " + platform.GetType().Name);
                Debug.LogException(exception);
            }
        }
    }

    /// <summary>Reports only the first time that this player's save sees the key.</summary>
    public void FireOneTimeEvent(string oneTimeEventKey, Action<AnalyticsPlatform> fire)
    {
        if (AnalyticsSaveData.Instance is not { } saveData) return;
        // Remembered before it is sent: what no service takes now is never sent.
        if (saveData.TryFireOneTimeEvent(oneTimeEventKey)) FireEvent(fire, false);
        else Debug.LogWarning($"One time event {oneTimeEventKey} called multiple times! Ignoring.");
    }
}
