using System.Text;
using System.Text.Json;
using Core.Json;

namespace Core.Analytics;

/// <summary>A spare for developers, which the mediator doesn't register: words the last event for a console.</summary>
public class DebugAnalytics : AnalyticsPlatform
{
    private static readonly JsonSerializerOptions Indented = new() { WriteIndented = true };

    private readonly StringBuilder _builder = new();

    public override void OnEventDictionary(string eventName, OrderedDictionary<string, object?>? parameters)
    {
        _builder.Clear().Append($"<color=yellow><b>Analytics Event: </b></color>'{eventName}'");
        if (parameters is { Count: > 0 }) _builder.AppendLine(" Params:").Append(JsonSerializer.SerializeToNode(parameters, JsonForms.Wire)!.ToJsonString(Indented));
    }

    public override string ToString() => _builder.ToString();
}
