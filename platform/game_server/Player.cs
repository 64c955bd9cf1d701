using System.Text.Json;
using System.Text.Json.Nodes;
using Platform.SignIn;

namespace Platform.GameServer;

/// <summary>
/// All that the server keeps of a player, in one file. Each change is written to a new file that takes the old one's place,
/// and the one before stays beside it.
/// </summary>
/// <param name="file">Null for a player who is never written.</param>
/// <param name="data">What the file holds.</param>
internal sealed class Player(string? file, JsonObject data)
{
    /// <summary>The members that say whose file it is, and when the game last sent its progress, in milliseconds since 1970.</summary>
    public const string Account = "account", Played = "played";

    private static readonly string[] Branches = ["MainSave", "EventSave", "SharedSave"];

    private readonly JsonObject _data = data;

    /// <summary>What the file was when it was last read or written. One that is neither was put there by somebody else.</summary>
    private FileState _left = FileState.Of(file, data);

    public string Id => (string)_data["uid"]!;

    /// <summary>The id of the player's account with the sign-in service.</summary>
    public string AccountId { get; init; } = "";

    /// <summary>The progress as the game sent it last; null until then.</summary>
    public JsonObject? Progress => _data["gameState"]?.AsObject();

    /// <summary>The names of the damaged copies that were set aside, until the game has gone on without them.</summary>
    public List<string> SetAside { get; init; } = [];

    /// <summary>The names of the copies that came into the folder meanwhile and were set aside, until the game has been told.</summary>
    public List<string> Strangers { get; } = [];

    /// <summary>The section of the player's data that a feature keeps under this name; null until it has set one.</summary>
    public JsonNode? this[string section]
    {
        get => _data[section];
        set => _data[section] = value;
    }

    /// <summary>The data of a new player.</summary>
    /// <param name="id">Also gives the number that follows the name.</param>
    /// <param name="name">What all newcomers are called.</param>
    public static JsonObject Begin(string id, string name, KeptAccount account, DateTimeOffset now) => new()
    {
        ["uid"] = id,
        ["name"] = $"{name} {(Convert.ToInt32(id[..4], 16) % 9000) + 1000}",
        ["created"] = now.ToUnixTimeSeconds(),
        [Account] = Write(account),
    };

    /// <exception cref="JsonException">It is no progress that the game can load.</exception>
    public static void CheckProgress(JsonNode? progress, ISaveCheck? check)
    {
        if (progress is not JsonObject tree || !Branches.All(branch => tree[branch] is JsonObject)) throw new JsonException("The game state is no save.");
        check?.CheckProgress(tree);
    }

    /// <summary>A feature's section, which is begun when the player has none. Whoever changes it calls <see cref="Save"/>.</summary>
    public T Section<T>(string name, Func<T> begin) where T : JsonNode => _data[name] as T ?? (T)(_data[name] = begin());

    public JsonObject Section(string name) => Section<JsonObject>(name, () => []);

    /// <summary>What a session starts with.</summary>
    public JsonObject Describe(DateTimeOffset now) => new()
    {
        ["uid"] = Id,
        ["name"] = _data["name"]!.DeepClone(),
        ["gameState"] = Progress?.DeepClone(),
        ["helpShiftData"] = _data["supportDesk"]?.DeepClone(),
        ["daysSinceAccountCreated"] = (int)(now - DateTimeOffset.FromUnixTimeSeconds((long)_data["created"]!)).TotalDays,
    };

    /// <summary>Takes an upload whose progress has passed <see cref="CheckProgress"/>. From here on the file counts as played.</summary>
    public void Take(JsonObject upload, KeptAccount account, DateTimeOffset now)
    {
        JsonNode? progress = upload["gameState"];
        upload.Remove("gameState");
        _data[Account] = Write(account);
        _data[Played] = now.ToUnixTimeMilliseconds();
        _data["gameState"] = progress;
        _data["supportDesk"] = upload["helpShiftData"]?.DeepClone();
        SetAside.Clear();
    }

    public void Save()
    {
        if (file is null) return;
        Directory.CreateDirectory(Path.GetDirectoryName(file)!);
        bool isStranger = _left.IsOther(file);
        string oldName = isStranger ? ServerJson.NameAside(file, "copy") : ServerJson.PreviousOf(file);
        ServerJson.WriteFile(file, _data, oldName);
        if (isStranger) Strangers.Add(Path.GetFileName(oldName));
        _left = FileState.Of(file, _data);
    }

    private static JsonObject Write(KeptAccount account) => new() { ["id"] = account.Id, ["providers"] = account.WriteProviders() };

    /// <param name="Written">Some drives change it later, or keep less of it: it only says whether a look inside is needed.</param>
    /// <param name="LastPlayed">Tells two copies of a town apart.</param>
    private readonly record struct FileState(DateTime Written, long? LastPlayed)
    {
        public static FileState Of(string? file, JsonObject data) =>
            new(file is null ? default : File.GetLastWriteTimeUtc(file), ServerJson.ValueOf<long?>(data[Played]));

        public bool IsOther(string file)
        {
            if (!File.Exists(file) || File.GetLastWriteTimeUtc(file) == Written) return false;
            try
            {
                return ServerJson.ReadFile(file) is not JsonObject found || ServerJson.ValueOf<long?>(found[Played]) != LastPlayed;
            }
            catch (JsonException)
            {
                return true;
            }
        }
    }
}
