using System.Text.Json;
using Core.Json;
using Platform.Analytics;
using Services;

namespace Core.Analytics;

/// <summary>A spare, which the mediator doesn't register: the engine's own analytics, which take no arrays.</summary>
public class EngineAnalytics : AnalyticsPlatform
{
    private readonly AnalyticsFile _file = new(StandIns.Surroundings, "engine");

    public override void OnEventDictionary(string eventName, OrderedDictionary<string, object?>? parameters) => _file.Write(
        "event", eventName, JsonSerializer.SerializeToNode(parameters?.Where(parameter => parameter.Value is not Array).ToDictionary(), JsonForms.Wire));
}
