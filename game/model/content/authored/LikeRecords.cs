using System.Text;
using System.Text.Json;
using System.Text.Json.Nodes;

namespace Veltrane;

/// <summary>
/// Completes records that are `like` another one of their folder or below it: they have all its members, with their own id in
/// place of the other's, and over them those that they set themselves.
/// </summary>
internal sealed class LikeRecords(ContentPack content)
{
    private static readonly JsonDocumentOptions Options =
        new() { CommentHandling = JsonCommentHandling.Skip, AllowTrailingCommas = true };

    private readonly Dictionary<string, Dictionary<string, string>> _files = [];

    public byte[] Complete(ReadOnlySpan<byte> record, string file) =>
        Encoding.UTF8.GetBytes(Complete(Encoding.UTF8.GetString(record), file, []));

    private string Complete(string text, string file, HashSet<string> ids)
    {
        var record = (JsonObject)JsonNode.Parse(text, documentOptions: Options)!;
        if ((string?)record["like"] is not { } other) return text;
        string id = (string?)record["id"] ?? "";
        ids.Add(id);
        if (ids.Contains(other)) throw new JsonException($"\"{id}\" is like itself");
        string model = Find(other, file) ?? throw new JsonException($"\"{id}\" is like \"{other}\", which doesn't exist");
        string own = Complete(model, file, ids).Replace($"\"{other}\"", $"\"{id}\"");
        var whole = (JsonObject)JsonNode.Parse(own, documentOptions: Options)!;
        foreach ((string name, JsonNode? value) in record)
            if (name != "like") whole[name] = value?.DeepClone();
        return whole.ToJsonString();
    }

    /// <summary>Looks into the same file first: the one that is meant mostly stands there.</summary>
    private string? Find(string id, string file) => content.List(file[..(file.LastIndexOf('/') + 1)]).Prepend(file)
        .Select(other => RecordsOf(other).GetValueOrDefault(id)).FirstOrDefault(record => record is not null);

    private Dictionary<string, string> RecordsOf(string file)
    {
        if (_files.TryGetValue(file, out var records)) return records;
        _files[file] = records = [];
        ReadOnlySpan<byte> text = AuthoredData.TextOf(content, file);
        for (var reader = AuthoredData.ReaderOf(text); reader.Read();)
        {
            if (reader.TokenType is JsonTokenType.StartArray or JsonTokenType.EndArray) continue;
            int start = (int)reader.TokenStartIndex;
            string? id = AuthoredData.TextAt(reader, "id"u8);
            reader.Skip();
            if (id is not null) records[id] = Encoding.UTF8.GetString(text[start..(int)reader.BytesConsumed]);
        }
        return records;
    }
}
