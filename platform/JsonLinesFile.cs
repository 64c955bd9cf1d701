using System.Text.Json;
using System.Text.Json.Nodes;

namespace Platform;

/// <summary>
/// A log of records, each one line of JSON. When it is full, its name gets ".old" and a new one begins.
/// Can be appended to from any thread.
/// </summary>
public sealed class JsonLinesFile(string file, long maxBytes = 4 << 20)
{
    private readonly Lock _lock = new();

    public void Append(JsonObject record)
    {
        byte[] line = [.. JsonSerializer.SerializeToUtf8Bytes(record), (byte)'\n'];
        lock (_lock)
        {
            Directory.CreateDirectory(Path.GetDirectoryName(file)!);
            if (new FileInfo(file) is { Exists: true } full && full.Length + line.Length > maxBytes)
                File.Move(file, file + ".old", overwrite: true);
            File.AppendAllBytes(file, line);
        }
    }
}
