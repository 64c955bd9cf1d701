using System.Text.Json.Nodes;

namespace Platform.GameServer;

/// <summary>What happened to a player elsewhere. It is told with every session and every save, until the game has taken note of it.</summary>
internal sealed class MessagesFeature(ServerState server) : ServerFeature(server)
{
    /// <summary>The caller saves the player, together with whatever led to the message.</summary>
    /// <param name="player">Who is to hear of it.</param>
    /// <param name="type">Which record the data is.</param>
    /// <param name="data">The record.</param>
    public static void Tell(Player player, string type, JsonObject data) =>
        Messages(player).Add(new JsonObject { ["_id"] = Guid.NewGuid().ToString("N"), ["type"] = type, ["dataJson"] = data.ToJsonString() });

    public override void OnSessionStart(GameSession session, JsonObject answer) => answer["updates"] = Messages(session.Player).DeepClone();

    public override void OnSave(ServerCall upload, JsonObject answer)
    {
        HashSet<string?> known = [.. (upload.Body["updates"]?.AsArray() ?? []).Select(id => (string?)id)];
        JsonArray messages = Messages(upload.Player);
        messages.RemoveAll(message => known.Contains((string?)message!["_id"]));
        answer["updates"] = messages.DeepClone();
    }

    private static JsonArray Messages(Player player) => player.Section<JsonArray>("messages", () => []);
}
