using System.Text.Json;
using System.Text.Json.Nodes;
using System.Text.Json.Serialization;

namespace Platform.Analytics;

/// <summary>What an analytics service would have got, as lines of JSON in analytics/NAME.jsonl of the data folder.</summary>
public sealed class AnalyticsFile(Surroundings surroundings, string name)
{
    private static readonly JsonSerializerOptions AnyNumber = new() { NumberHandling = JsonNumberHandling.AllowNamedFloatingPointLiterals };

    private readonly JsonLinesFile _file = new(Path.Combine(surroundings.DataFolder, "analytics", name + ".jsonl"));

    /// <param name="kind">What the line tells of: an event, a fact about the player …</param>
    public void Write(string kind, string? subject, object? value = null) => _file.Append(new JsonObject
    {
        ["time"] = surroundings.Time.GetUtcNow().UtcDateTime,
        [kind] = subject,
        ["value"] = JsonSerializer.SerializeToNode(value, AnyNumber),
    });
}
