using System.Globalization;
using System.Text.Json.Nodes;

namespace Platform.GameServer;

/// <summary>Redeems the gift links of content/server/links.json, each once for a player.</summary>
internal sealed class LinksFeature(ServerState server) : ServerFeature(server)
{
    public override void AddRoutes(Routes routes) => routes.Add("/deeplink/redeem", Redeem);

    public override void OnSessionStart(GameSession session, JsonObject answer) =>
        answer["player"]!["deepLinksHistory"] = new JsonObject(Redeemed(session.Player).Select(link => KeyValuePair.Create<string, JsonNode?>(
            link.Key,
            new JsonObject { ["uid"] = session.Player.Id, ["deepLinkId"] = link.Key, ["deepLinkUrlId"] = link.Key, ["ts"] = link.Value!["ts"]!.DeepClone() })));

    private static JsonObject Redeemed(Player player) => player.Section("links");

    // The game takes any answer for a yes, so a no is a failed request.
    private JsonObject Redeem(ServerCall call)
    {
        string id = call.Text("deeplinkId");
        if (Server.Content("links.json")?[id] is not { } gift
            || (string?)gift["currency"] != call.Text("currencyId")
            || !double.TryParse(call.Text("currencyAmount"), CultureInfo.InvariantCulture, out double amount) || (double)gift["amount"]! != amount)
            throw new ServerRefusal(ServerRefusal.BadRequest, "There is no such link.");

        // Within a session the game knows what it has paid: if it asks again, the answer was lost.
        JsonObject redeemed = Redeemed(call.Player);
        if (redeemed[id] is { } earlier && (string?)earlier["session"] != call.SessionId)
            throw new ServerRefusal(ServerRefusal.BadRequest, "The link has been redeemed.");
        redeemed[id] = new JsonObject { ["ts"] = Now.ToUnixTimeSeconds(), ["session"] = call.SessionId };
        call.Player.Save();
        return [];
    }
}
