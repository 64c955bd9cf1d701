/*
 * Turns events, user properties and user ids into lines of analytics/hosted.jsonl; they all pass
 * through Write, which drops them while collection is off.
 */
namespace Platform.Analytics;

/// <summary>Writes what the service would get to a file in the data folder.</summary>
public sealed class LocalHostedAnalytics(Surroundings surroundings) : IHostedAnalytics
{
    private readonly AnalyticsFile _file = new(surroundings, "hosted");

    public bool CollectionEnabled { get; set; } = true;

    /// <summary>
    /// A dictionary would throw on a repeated key, so the first value wins: level 1, then level 2,
    /// is written as 1.
    /// </summary>
    public void LogEvent(string name, params IReadOnlyList<KeyValuePair<string, object>> parameters) =>
        Write("event", name, new Dictionary<string, object>(parameters.DistinctBy(parameter => parameter.Key)));

    public void SetUserProperty(string name, string? value) => Write("user_property", name, value);

    public void SetUserId(string? id) => Write("user_id", id, null);

    private void Write(string kind, string? name, object? value)
    {
        if (CollectionEnabled) _file.Write(kind, name, value);
    }
}
