using System.Text.Json;
using System.Text.Json.Nodes;
using Core.Json;
using Platform;

namespace Core.Analytics;

/// <summary>Writes every event as a line of JSON to a file in the data folder.</summary>
public sealed class AnalyticsLog : AnalyticsPlatform
{
    private readonly JsonLinesFile _file = new(Path.Combine(App.DataFolder, "analytics.jsonl"));

    public override void OnEventDictionary(string eventName, OrderedDictionary<string, object?>? parameters) => _file.Append(new JsonObject
    {
        ["time"] = Clock.UtcNow,
        ["event"] = eventName,
        ["parameters"] = JsonSerializer.SerializeToNode(parameters, JsonForms.Wire),
    });
}
