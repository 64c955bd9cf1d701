using System.Text.Json;
using Core.Json;

namespace Veltrane;

/// <summary>
/// The JSON files that designers write under content/data. An asset is found by its key: either the file of that name,
/// or the folder of that name, whose `database.json` says which kind of database all its other files fill.
/// A file holds one record or a list.
/// </summary>
public sealed class AuthoredData(ContentPack content)
{
    private const string Folder = "data/";
    private const string DatabaseFile = "/database.json";

    // A kind is a class of one of these, with or without the ending "Asset".
    private static readonly string[] Namespaces = ["Veltrane.", "Core.", "UI.", "UI.Screens.", "Localization.", "Vuxo.Audio.", "Services.Notifications.", "Quarn.Implementation.", ""];

    private static readonly JsonReaderOptions ReaderOptions = new()
    {
        CommentHandling = JsonCommentHandling.Skip,
        AllowTrailingCommas = true,
    };

    private LikeRecords? _likeRecords;

    /// <summary>What the game ships with.</summary>
    public static AuthoredData Game => new(ContentPack.Default);

    /// <summary>Lets templates name authored data as "@id": by an asset's key, or by the id of a record of any database.</summary>
    public static void ProvideAssets()
    {
        var data = Game;
        var found = new Dictionary<string, IDataAsset?>();
        var records = new Lazy<ILookup<string, IDataAsset>>(() => data.Databases.SelectMany(data.ReadDatabase)
            .Select(record => record.Asset).OfType<IGuidReferenceableAsset>().ToLookup(asset => asset.id, IDataAsset (asset) => asset));
        Assets.Provide(id =>
        {
            if (!found.TryGetValue(id, out var asset))
                found[id] = asset = data.Exists(id) ? data.Load<IDataAsset>(id) : records.Value[id].FirstOrDefault();
            return asset;
        });
    }

    /// <summary>Every file, by its path in the content.</summary>
    public IEnumerable<string> Files => content.List(Folder);

    public IEnumerable<string> Databases =>
        Files.Where(file => file.EndsWith(DatabaseFile, StringComparison.Ordinal)).Select(file => file[Folder.Length..^DatabaseFile.Length]);

    public bool Exists(string key) => content.Has($"{Folder}{key}.json") || IsDatabase(key);

    /// <summary>Reads the asset anew. A missing one, one of another type and any mistake in a file are errors that name the file.</summary>
    public T Load<T>(string key) where T : class, IDataAsset
    {
        var isDatabase = IsDatabase(key);
        var file = isDatabase ? Folder + key + DatabaseFile : $"{Folder}{key}.json";
        if (!content.Has(file)) throw new DataException($"There is no authored data \"{key}\"");
        if (ReadFile(file) is not [var record]) throw new DataException($"{file}: one record expected");
        if (record.Asset is not T asset) throw new DataException($"{record.Place}: {record.Asset.GetType().Name} is no {typeof(T).Name}");
        if (isDatabase) DatabaseLists.Fill(asset, ReadDatabase(key));
        return asset;
    }

    /// <summary>The records that fill a database, in the order of their files' names.</summary>
    public List<AuthoredRecord> ReadDatabase(string key) =>
        [.. content.List($"{Folder}{key}/").Where(file => !file.EndsWith(DatabaseFile, StringComparison.Ordinal)).SelectMany(file => ReadFile(file))];

    /// <param name="form">What it is read by, if not by the authored form.</param>
    public List<AuthoredRecord> ReadFile(string file, JsonSerializerOptions? form = null)
    {
        var text = TextOf(content, file);
        var records = new List<AuthoredRecord>();
        var (line, linesBefore) = (1, 0);
        try
        {
            var reader = ReaderOf(text);
            for (var counted = 0; reader.Read();)
            {
                if (reader.TokenType is JsonTokenType.StartArray or JsonTokenType.EndArray) continue;
                var start = (int)reader.TokenStartIndex;
                line += text[counted..start].Count((byte)'\n');
                counted = start;
                var isLikeAnother = TextAt(reader, "like"u8) is not null;
                var kind = isLikeAnother ? null : KindAt(reader);
                reader.Skip();
                linesBefore = line - 1;
                var record = text[start..(int)reader.BytesConsumed];
                if (isLikeAnother)
                {
                    record = (_likeRecords ??= new LikeRecords(content)).Complete(record, file);
                    var whole = ReaderOf(record);
                    whole.Read();
                    kind = KindAt(whole);
                }
                var asset = (IDataAsset)JsonSerializer.Deserialize(record, kind!, form ?? JsonForms.Authored)!;
                linesBefore = 0;
                records.Add(new AuthoredRecord(asset, file, line));
            }
        }
        catch (JsonException mistake)
        {
            throw new DataException($"{file}({linesBefore + mistake.LineNumber + 1 ?? line}): {mistake.Message}", mistake);
        }
        return records;
    }

    internal static ReadOnlySpan<byte> TextOf(ContentPack content, string file)
    {
        ReadOnlySpan<byte> text = content.Read(file);
        return text.StartsWith("\uFEFF"u8) ? text[3..] : text;
    }

    internal static Utf8JsonReader ReaderOf(ReadOnlySpan<byte> text) => new(text, ReaderOptions);

    private bool IsDatabase(string key) => content.Has(Folder + key + DatabaseFile);

    /// <summary>Looks ahead for the class of the record that the reader stands on.</summary>
    internal static Type KindAt(Utf8JsonReader reader)
    {
        if (reader.TokenType != JsonTokenType.StartObject) throw new JsonException("A record expected");
        return FindKind(TextAt(reader, "kind"u8) ?? throw new JsonException("The record has no kind"));
    }

    /// <summary>Looks ahead for a member of the record that the reader stands on.</summary>
    internal static string? TextAt(Utf8JsonReader reader, ReadOnlySpan<byte> member)
    {
        var depth = reader.CurrentDepth + 1;
        while (reader.Read() && reader.CurrentDepth >= depth)
        {
            if (reader.CurrentDepth != depth || reader.TokenType != JsonTokenType.PropertyName || !reader.ValueTextEquals(member)) continue;
            reader.Read();
            return reader.GetString() ?? "";
        }
        return null;
    }

    private static Type FindKind(string name)
    {
        foreach (var start in Namespaces)
            foreach (var end in (ReadOnlySpan<string>)["Asset", ""])
                if (typeof(AuthoredData).Assembly.GetType(start + name + end) is { IsAbstract: false } type && type.IsAssignableTo(typeof(IDataAsset)))
                    return type;
        throw new JsonException($"There is no kind \"{name}\"");
    }
}
