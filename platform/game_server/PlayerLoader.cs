using System.Text.Json;
using System.Text.Json.Nodes;
using Platform.SignIn;

namespace Platform.GameServer;

/// <summary>Finds the newest copy of a player's file with which the game can start. Damaged ones are set aside.</summary>
internal sealed class PlayerLoader(ServerState server, KeptAccount account)
{
    /// <summary>What a file holds besides the features' sections.</summary>
    private static readonly string[] Essentials = ["uid", "name", "created", Player.Account, Player.Played, "gameState"];

    private readonly string _id = PlayerFolder.IdOf(account.Id);
    private readonly List<string> _setAside = [];

    /// <summary>Of the newest copy in which they are sound.</summary>
    private JsonObject? _essentials;

    /// <summary>A new player when there is no sound progress.</summary>
    public Player Load()
    {
        string file = new PlayerFolder(server.Surroundings.DataFolder).FileOf(_id);
        JsonObject? sound = ServerJson.ReadKept(file, server.Surroundings.Report, Check, _setAside);
        // A section that is damaged in every copy isn't worth the whole game.
        var player = new Player(file, sound ?? _essentials ?? Player.Begin(_id, NameOfNewcomer(), account, server.Now)) { AccountId = account.Id, SetAside = _setAside };
        if (sound is null && _essentials != null) player.Save();
        return player;
    }

    private string NameOfNewcomer()
    {
        JsonNode? names = server.Content("names.json")?["newcomer"];
        return (string?)(names?[server.Surroundings.Language().ToLowerInvariant()] ?? names?["en"]) ?? "Neighbour";
    }

    private static void Require(bool holds, string member)
    {
        if (!holds) throw new JsonException($"Its {member} is missing or can't be right.");
    }

    private void Check(JsonObject data)
    {
        Require(ServerJson.ValueOf<string>(data["uid"]) == _id, "uid");
        Require(!string.IsNullOrEmpty(ServerJson.ValueOf<string>(data["name"])), "name");
        Require(ServerJson.ValueOf<long?>(data["created"]) is >= 0 and var created && created <= DateTimeOffset.MaxValue.ToUnixTimeSeconds(), "created");
        bool awaitsFirstUpload = data.ContainsKey(Player.Account) && !data.ContainsKey(Player.Played) && data["gameState"] is null;
        if (!awaitsFirstUpload) Player.CheckProgress(data["gameState"], server.SaveCheck);

        _essentials ??= new JsonObject(Essentials.Where(data.ContainsKey).Select(key => KeyValuePair.Create(key, data[key]?.DeepClone())));
        CheckSections(data);
    }

    /// <summary>Only the features know their sections, so they start a session with a copy that is never written.</summary>
    private void CheckSections(JsonObject data)
    {
        try
        {
            var trial = new GameSession(Guid.Empty, new Player(file: null, data.DeepClone().AsObject()) { AccountId = account.Id }, eventSegment: "");
            JsonObject answer = server.Feature<SessionFeature>().Greet(trial);
            answer["player"]!.AsObject().Remove("gameState");
            server.SaveCheck?.CheckSessionStart(answer);
        }
        catch (Exception damage) when (damage is not (JsonException or IOException or UnauthorizedAccessException))
        {
            throw new JsonException("No session can start with it: " + damage.Message, damage);
        }
    }
}
