using System.Text.Json;
using System.Text.Json.Nodes;

namespace Platform;

/// <summary>How the stand-ins for outside services read and write data: as nodes, so that nothing they don't know gets lost.</summary>
public static class ServerJson
{
    private static readonly JsonDocumentOptions Reading = new() { CommentHandling = JsonCommentHandling.Skip, AllowTrailingCommas = true };
    private static readonly JsonSerializerOptions Writing = new() { WriteIndented = true };

    public static JsonNode? Parse(string text) => JsonNode.Parse(text, documentOptions: Reading);

    public static JsonNode? ReadFile(string file) => Parse(File.ReadAllText(file));

    /// <summary>Puts a finished new file in the old one's place: whenever the program ends, one of the two is there whole.</summary>
    public static void WriteFile(string file, JsonNode data)
    {
        var unfinished = file + ".new";
        using (var stream = new FileStream(unfinished, FileMode.Create))
        {
            JsonSerializer.Serialize(stream, data, Writing);
            stream.Flush(flushToDisk: true);
        }
        File.Move(unfinished, file, overwrite: true);
    }
}
