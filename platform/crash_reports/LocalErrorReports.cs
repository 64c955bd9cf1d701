/*
 * Appends each report to error_reports.jsonl as a JSON object with the UTC time, the exception's
 * full text and that report's own attributes, where a null value stays as JSON null.
 */
using System.Text.Json.Nodes;

namespace Platform.CrashReports;

/// <summary>Writes the reports to a file in the data folder.</summary>
public sealed class LocalErrorReports(string dataFolder, TimeProvider time) : IErrorReports
{
    private readonly JsonLinesFile _file = new(Path.Combine(dataFolder, "error_reports.jsonl"));

    public void Send(ErrorReport report) => _file.Append(new JsonObject
    {
        ["time"] = time.GetUtcNow().UtcDateTime,
        ["exception"] = report.Exception.ToString(),
        ["attributes"] = new JsonObject(report.Attributes.Select(attribute => KeyValuePair.Create(attribute.Key, (JsonNode?)attribute.Value))),
    });
}
