using System.Security.Cryptography;
using System.Text;
using System.Text.Json.Nodes;

namespace Platform.GameServer;

/// <summary>
/// All that the server keeps of a player, in one file. Each change is written to a new file that takes the old one's place,
/// and the one before stays beside it.
/// </summary>
internal sealed class Player
{
    private static readonly string[] Branches = ["MainSave", "EventSave", "SharedSave"];

    private readonly string _file;
    private readonly JsonObject _data;

    private Player(string file, JsonObject data) => (_file, _data) = (file, data);

    public string Id => (string)_data["uid"]!;

    /// <summary>The progress as the game sent it last; null until then.</summary>
    public JsonObject? Progress => _data["gameState"]?.AsObject();

    /// <summary>The section of the player's data that a feature keeps under this name; null until it has set one.</summary>
    public JsonNode? this[string section]
    {
        get => _data[section];
        set => _data[section] = value;
    }

    /// <summary>The player of this account, a new one when there is none.</summary>
    public static Player Of(string account, string folder, DateTimeOffset now, Action<string> report)
    {
        // Found again without a list that could get lost.
        string id = Convert.ToHexStringLower(SHA256.HashData(Encoding.UTF8.GetBytes(account)))[..24];
        string file = Path.Combine(folder, id + ".json");
        return new Player(file, ServerJson.ReadKept(file, report) ?? new JsonObject
        {
            ["uid"] = id,
            ["name"] = "Neighbour " + ((Convert.ToInt32(id[..4], 16) % 9000) + 1000),
            ["created"] = now.ToUnixTimeSeconds(),
        });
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
        ["customNameSettings"] = new JsonObject { ["preventNameChanges"] = "False", ["hasUsedFreeNameChange"] = "False" },
        ["helpShiftData"] = _data["supportDesk"]?.DeepClone(),
        ["daysSinceAccountCreated"] = (int)(now - DateTimeOffset.FromUnixTimeSeconds((long)_data["created"]!)).TotalDays,
    };

    /// <summary>Takes an upload of the game. Refuses what can't be a player's progress, for it would take the place of one that is.</summary>
    public void Take(JsonObject upload)
    {
        if (upload["gameState"] is not JsonObject tree || !Branches.All(branch => tree[branch] is JsonObject))
            throw new ServerRefusal(ServerRefusal.InvalidData, "The game state is no save.");
        upload.Remove("gameState");
        _data["gameState"] = tree;
        _data["supportDesk"] = upload["helpShiftData"]?.DeepClone();
    }

    public void Save()
    {
        Directory.CreateDirectory(Path.GetDirectoryName(_file)!);
        ServerJson.WriteFile(_file, _data, keepsPrevious: true);
    }
}
