namespace Core.Analytics;

/// <summary>Hands every report to each analytics service in turn. So far there is none to hand it to.</summary>
public sealed class AnalyticsMediator
{
    private readonly List<AnalyticsPlatform> _analyticsPlatforms = [];

    public static AnalyticsMediator Instance => ProcessState.Of<AnalyticsMediator>();

    /// <summary>Calls one method of the catalogue on every service.</summary>
    public void FireEvent(Action<AnalyticsPlatform> fire, bool allowQueueing)
    {
        foreach (AnalyticsPlatform platform in _analyticsPlatforms) fire(platform);
    }
}
