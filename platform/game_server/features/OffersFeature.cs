using System.Text.Json.Nodes;

namespace Platform.GameServer;

/// <summary>
/// Pays for the errands of content/server/offers.json, each once a player, with a message. An errand is done when its last page is
/// visited: /errands/done?errand=ID&amp;uid=PLAYER.
/// </summary>
internal sealed class OffersFeature(ServerState server) : ServerFeature(server)
{
    private const string OfferWall = "offerwall";

    public override void AddRoutes(Routes routes) => routes.AddPage("/errands/done", query => Pay(query["errand"] ?? "", query["uid"]));

    /// <summary>Gives the page that says what came of it.</summary>
    private string Pay(string id, string? userId)
    {
        if (Server.Content("offers.json")?.AsObject()[id] is not { } errand || Server.FindPlaying(userId) is not { } player) return "errands/unknown";
        JsonArray done = player.Section<JsonArray>("errands", () => []);
        if (done.Any(other => (string?)other == id)) return "errands/again";

        done.Add(id);
        string offerType = (string?)errand["freeOffer"] ?? OfferWall;
        int amount = (int)errand["amount"]!;
        var message = new JsonObject
        {
            ["offer_type"] = offerType,
            ["rewards"] = new JsonArray(new JsonObject { ["currencyId"] = (string?)errand["currency"], ["currencyAmount"] = amount }),
        };
        if (offerType == OfferWall) (message["currency"], message["revenue"], message["offer_id"], message["offer_name"]) = (amount, 0, id, id);
        Server.Feature<MessagesFeature>().Tell(player, offerType == OfferWall ? "revu" : "offer", message);
        player.Save();
        return "errands/done";
    }
}
