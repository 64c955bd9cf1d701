using System.Text.Json.Nodes;

namespace Platform.GameServer;

/// <summary>What happened to a player elsewhere. It is told with every session and every save, until the game has taken note of it.</summary>
internal sealed class MessagesFeature(ServerState server) : ServerFeature(server)
{
    /// <summary>The caller saves the player, together with whatever led to the message.</summary>
    /// <param name="player">Who is to hear of it.</param>
    /// <param name="type">Which record the data is.</param>
    /// <param name="data">The record.</param>
    public void Tell(Player player, string type, JsonObject data) =>
        Messages(player).Add(new JsonObject { ["_id"] = Server.Surroundings.NewId("message").ToString("N"), ["type"] = type, ["dataJson"] = data.ToJsonString() });

    public override void AddRoutes(Routes routes)
    {
        if (Server.Surroundings.IsDevelopment) routes.AddPage("/dev/tell", query => TellSample(query["type"] ?? ""));
    }

    public override void OnSessionStart(GameSession session, JsonObject answer) => answer["updates"] = Messages(session.Player).DeepClone();

    public override void OnSave(ServerCall upload, JsonObject answer)
    {
        HashSet<string?> known = [.. (upload.Body["updates"]?.AsArray() ?? []).Select(id => (string?)id)];
        JsonArray messages = Messages(upload.Player);
        messages.RemoveAll(message => known.Contains((string?)message!["_id"]));
        answer["updates"] = messages.DeepClone();
    }

    /// <summary>Tells whoever plays the message of this type in content/server/messages.json.</summary>
    private string? TellSample(string type)
    {
        if (Server.Content("messages.json")?[type] is not JsonObject sample || Server.Sessions.Values.LastOrDefault()?.Player is not { } player) return null;
        Tell(player, type, sample);
        player.Save();
        return "dev/told";
    }

    private static JsonArray Messages(Player player) => player.Section<JsonArray>("messages", () => []);
}
