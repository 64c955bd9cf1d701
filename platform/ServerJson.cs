using System.Text.Json;
using System.Text.Json.Nodes;

namespace Platform;

/// <summary>How the stand-ins for outside services read and write data: as nodes, so that nothing they don't know gets lost.</summary>
public static class ServerJson
{
    private static readonly JsonDocumentOptions Reading = new()
    {
        CommentHandling = JsonCommentHandling.Skip,
        AllowTrailingCommas = true,
        // A node with a key twice would throw only later, in the hands of whoever uses it first.
        AllowDuplicateProperties = false,
    };

    private static readonly JsonSerializerOptions Writing = new() { WriteIndented = true };

    public static JsonNode? Parse(string text) => JsonNode.Parse(text, documentOptions: Reading);

    public static JsonNode? ReadFile(string file) => Parse(File.ReadAllText(file));

    /// <summary>Puts a finished new file in the old one's place: whenever the program ends, one of the two is there whole.</summary>
    /// <param name="keepsPrevious">Whether the old one stays beside it, for <see cref="ReadKept"/>.</param>
    public static void WriteFile(string file, JsonNode data, bool keepsPrevious = false)
    {
        var unfinished = file + ".new";
        using (var stream = new FileStream(unfinished, FileMode.Create))
        {
            JsonSerializer.Serialize(stream, data, Writing);
            stream.Flush(flushToDisk: true);
        }
        if (keepsPrevious && File.Exists(file)) File.Replace(unfinished, file, PreviousOf(file));
        else File.Move(unfinished, file, overwrite: true);
    }

    /// <summary>
    /// Reads a file that nobody may lose. A damaged one is reported and set aside, and the one before it is used.
    /// Null when there is none; a file that can't be opened is an error, not a missing one.
    /// </summary>
    public static JsonObject? ReadKept(string file, Action<string> report)
    {
        foreach (string candidate in new[] { file, PreviousOf(file) })
        {
            if (!File.Exists(candidate)) continue;
            try
            {
                if (ReadFile(candidate) is JsonObject data) return data;
                SetAside(candidate, "it holds no object", report);
            }
            catch (JsonException damage)
            {
                SetAside(candidate, damage.Message, report);
            }
        }
        return null;
    }

    private static string PreviousOf(string file) => file + ".previous";

    private static void SetAside(string file, string damage, Action<string> report)
    {
        int number = 1;
        while (File.Exists($"{file}.damaged{number}")) number++;
        File.Move(file, $"{file}.damaged{number}");
        report($"{file} is damaged and was set aside as {Path.GetFileName(file)}.damaged{number}: {damage}");
    }
}
