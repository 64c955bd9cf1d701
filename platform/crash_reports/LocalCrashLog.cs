/*
 * Gathers log lines and custom keys in memory and appends them with each logged exception to
 * crash_log.jsonl. Log and SetCustomKey only fill this state, and LogException copies it under the
 * same lock, so a report shows a single moment. Nothing is cleared afterwards: later reports
 * repeat the keys and the lines still remembered.
 */
using System.Text.Json.Nodes;

namespace Platform.CrashReports;

/// <summary>Writes the reports to a file in the data folder.</summary>
public sealed class LocalCrashLog(string dataFolder, TimeProvider time) : ICrashLog
{
    private const int RememberedLines = 100;

    private readonly JsonLinesFile _file = new(Path.Combine(dataFolder, "crash_log.jsonl"));
    private readonly Lock _lock = new();
    private readonly Queue<string> _lines = new();
    private readonly SortedDictionary<string, string> _keys = new(StringComparer.Ordinal);

    public bool CollectionEnabled { get; set; } = true;

    public void Log(string line)
    {
        lock (_lock)
        {
            if (_lines.Count == RememberedLines) _lines.Dequeue();
            _lines.Enqueue(line);
        }
    }

    public void SetCustomKey(string key, string value)
    {
        lock (_lock) _keys[key] = value;
    }

    public void LogException(Exception exception)
    {
        if (!CollectionEnabled) return;
        JsonObject report;
        lock (_lock)
        {
            report = new JsonObject
            {
                ["time"] = time.GetUtcNow().UtcDateTime,
                ["exception"] = exception.ToString(),
                ["keys"] = new JsonObject(_keys.Select(key => KeyValuePair.Create(key.Key, (JsonNode?)key.Value))),
                ["lines"] = new JsonArray([.. _lines.Select(line => (JsonNode?)line)]),
            };
        }
        // The report has its own copy by now, so writing it needn't hold up Log or SetCustomKey.
        _file.Append(report);
    }
}
