namespace Platform.Analytics;

/// <summary>The hosted analytics service. Values of parameters are texts, whole numbers or numbers.</summary>
public interface IHostedAnalytics
{
    /// <summary>While it is off, the service hears nothing.</summary>
    bool CollectionEnabled { get; set; }

    void LogEvent(string name, params IReadOnlyList<KeyValuePair<string, object>> parameters);

    /// <summary>A fact about the player that goes with every later event.</summary>
    void SetUserProperty(string name, string? value);

    void SetUserId(string? id);
}
