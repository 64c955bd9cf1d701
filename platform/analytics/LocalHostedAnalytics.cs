using System.Text.Json.Nodes;

namespace Platform.Analytics;

/// <summary>Writes what the service would get to a file in the data folder.</summary>
public sealed class LocalHostedAnalytics(string dataFolder, TimeProvider time) : IHostedAnalytics
{
    private readonly JsonLinesFile _file = new(Path.Combine(dataFolder, "hosted_analytics.jsonl"));

    public bool CollectionEnabled { get; set; } = true;

    public void LogEvent(string name, params IReadOnlyList<KeyValuePair<string, object>> parameters) =>
        Write("event", name, new JsonObject(parameters.Select(parameter => KeyValuePair.Create(parameter.Key, (JsonNode?)JsonValue.Create(parameter.Value)))));

    public void SetUserProperty(string name, string? value) => Write("user_property", name, value);

    public void SetUserId(string? id) => Write("user_id", id, null);

    private void Write(string kind, string? name, JsonNode? value)
    {
        if (!CollectionEnabled) return;
        _file.Append(new JsonObject { ["time"] = time.GetUtcNow().UtcDateTime, [kind] = name, ["value"] = value });
    }
}
