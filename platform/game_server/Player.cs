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

    /// <summary>The event that the player was last told of.</summary>
    public JsonObject? ActiveEvent
    {
        get => _data["activeEvent"]?.AsObject();
        set => _data["activeEvent"] = value;
    }

    /// <summary>What happened to the player elsewhere, until the game has taken note of it.</summary>
    public JsonArray Messages => _data["messages"]!.AsArray();

    private JsonObject MailPopUp => _data["mailPopUp"]!.AsObject();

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
            ["messages"] = new JsonArray(),
            ["mailPopUp"] = new JsonObject { ["dismissed"] = 0, ["most"] = 1, ["restsUntil"] = 0L },
        });
    }

    /// <summary>What a session starts with.</summary>
    public JsonObject Describe(DateTimeOffset now) => new()
    {
        ["uid"] = Id,
        ["name"] = _data["name"]!.DeepClone(),
        ["gameState"] = Progress?.DeepClone(),
        ["customNameSettings"] = new JsonObject { ["preventNameChanges"] = "False", ["hasUsedFreeNameChange"] = "False" },
        ["helpShiftData"] = _data["supportDesk"]?.DeepClone(),
        ["daysSinceAccountCreated"] = (int)(now - DateTimeOffset.FromUnixTimeSeconds((long)_data["created"]!)).TotalDays,
        ["EmailCollectionModalSessionData"] = new JsonObject
        {
            ["ServerReportsTimeoutCleared"] =
                (int)MailPopUp["dismissed"]! < (int)MailPopUp["most"]! && (long)MailPopUp["restsUntil"]! <= now.ToUnixTimeSeconds(),
            ["ServerUTCTimeStampNow"] = now.ToUnixTimeMilliseconds().ToString(),
            ["DismissedCount"] = MailPopUp["dismissed"]!.DeepClone(),
        },
    };

    /// <summary>Takes an upload of the game. Refuses what can't be a player's progress, for it would take the place of one that is.</summary>
    public void Take(JsonObject upload, DateTimeOffset now)
    {
        if (upload["gameState"] is not JsonObject tree || !Branches.All(branch => tree[branch] is JsonObject))
            throw new ServerRefusal(ServerRefusal.InvalidData, "The game state is no save.");
        upload.Remove("gameState");
        _data["gameState"] = tree;
        _data["supportDesk"] = upload["helpShiftData"]?.DeepClone();
        TakeNote(upload["updates"]?.AsArray() ?? []);
        if (upload["emailCollectionModalUpdates"] is not JsonObject popUp) return;
        MailPopUp["most"] = popUp["MaxModalShowCount"]?.DeepClone() ?? 0;
        if (!(bool)popUp["HasUserDismissedModal"]!) return;
        MailPopUp["dismissed"] = (int)MailPopUp["dismissed"]! + 1;
        MailPopUp["restsUntil"] = now.AddDays((int)popUp["RecheckInDays"]!).ToUnixTimeSeconds();
    }

    /// <summary>Whether the progress has something of this event.</summary>
    public bool IsIn(JsonObject activeEvent) =>
        (string?)Progress?["EventSave"]?["ContentSavedData"]?["contentInfo"]?["id"] == (string?)activeEvent["contentInfo"]?["id"];

    public void Save()
    {
        Directory.CreateDirectory(Path.GetDirectoryName(_file)!);
        ServerJson.WriteFile(_file, _data, keepsPrevious: true);
    }

    private void TakeNote(JsonArray acknowledged)
    {
        HashSet<string?> known = [.. acknowledged.Select(id => (string?)id)];
        for (int i = Messages.Count - 1; i >= 0; i--)
        {
            if (known.Contains((string?)Messages[i]!["_id"])) Messages.RemoveAt(i);
        }
    }
}
