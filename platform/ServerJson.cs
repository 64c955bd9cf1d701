using System.Text;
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

    /// <summary>Without it, a damaged letter would be read as another one, and a name as one that nobody knows.</summary>
    private static readonly UTF8Encoding Utf8 = new(encoderShouldEmitUTF8Identifier: true, throwOnInvalidBytes: true);

    private static readonly JsonSerializerOptions Writing = new() { WriteIndented = true };

    public static JsonNode? Parse(string text) => JsonNode.Parse(text, documentOptions: Reading);

    /// <exception cref="JsonException">What it holds is no JSON, or no text at all.</exception>
    public static JsonNode? ReadFile(string file)
    {
        try
        {
            return Parse(File.ReadAllText(file, Utf8));
        }
        catch (DecoderFallbackException damage)
        {
            throw new JsonException(damage.Message, damage);
        }
    }

    /// <summary>Puts a finished new file in the old one's place: whenever the program ends, one of the two is there whole.</summary>
    /// <param name="oldName">What the old one is called from then on, such as <see cref="PreviousOf"/>. Without it, it is gone.</param>
    public static void WriteFile(string file, JsonNode data, string? oldName = null)
    {
        var unfinished = file + ".new";
        using (var stream = new FileStream(unfinished, FileMode.Create))
        {
            JsonSerializer.Serialize(stream, data, Writing);
            stream.Flush(flushToDisk: true);
        }
        if (oldName != null && File.Exists(file)) File.Replace(unfinished, file, oldName);
        else File.Move(unfinished, file, overwrite: true);
    }

    /// <summary>
    /// Reads a file that nobody may lose. A damaged one is reported and set aside, and the one before it is used.
    /// Null when there is none; a file that can't be opened is an error, not a missing one.
    /// </summary>
    /// <param name="file">The newest copy.</param>
    /// <param name="report">Hears of each damage.</param>
    /// <param name="check">Throws a <see cref="JsonException"/> for data that is wrong inside.</param>
    /// <param name="setAside">Gets the new name of each damaged file.</param>
    public static JsonObject? ReadKept(string file, Action<string> report, Action<JsonObject>? check = null, ICollection<string>? setAside = null)
    {
        foreach (string copy in CopiesOf(file))
        {
            try
            {
                JsonObject data = ReadFile(copy) as JsonObject ?? throw new JsonException("It holds no object.");
                check?.Invoke(data);
                return data;
            }
            catch (JsonException damage)
            {
                string aside = NameAside(copy, "damaged"), name = Path.GetFileName(aside);
                File.Move(copy, aside);
                setAside?.Add(name);
                report($"{copy} is damaged and was set aside as {name}: {damage.Message}");
            }
        }
        return null;
    }

    /// <summary>The file and the one before it, as far as they are there.</summary>
    public static IEnumerable<string> CopiesOf(string file) => new[] { file, PreviousOf(file) }.Where(File.Exists);

    /// <summary>The copy before the last one.</summary>
    public static string PreviousOf(string file) => file + ".previous";

    /// <summary>A name beside the file that nothing has yet.</summary>
    /// <param name="reason">One word, which the name ends with.</param>
    public static string NameAside(string file, string reason)
    {
        int number = 1;
        while (File.Exists($"{file}.{reason}{number}")) number++;
        return $"{file}.{reason}{number}";
    }

    /// <summary>The value; the type's default for a node that is missing or of another kind.</summary>
    public static T? ValueOf<T>(JsonNode? node) => node is JsonValue value && value.TryGetValue(out T? found) ? found : default;
}
