/*
 * Serves the pages of the errands and pays for each one at most once per player. The ids already
 * paid for are kept in the player's "errands" section, which Pay extends and HasDone reads. The
 * payment itself travels as a message through MessagesFeature. Errands without a freeOffer make up
 * the offer wall and get a page of their own.
 */
using System.Text.Json.Nodes;

namespace Platform.GameServer;

/// <summary>
/// Pays for the errands of content/server/offers.json, each once a player, with a message. An errand is done when its last page is
/// visited: /errands/done?errand=ID&amp;uid=PLAYER.
/// </summary>
internal sealed class OffersFeature(ServerState server) : ServerFeature(server)
{
    private const string OfferWall = "offerwall";

    private readonly JsonObject _errands = server.Content("offers.json")?.AsObject() ?? [];

    public override void AddRoutes(Routes routes)
    {
        routes.AddPage("/errands/done", query => Pay(query["errand"] ?? "", query["uid"]));
        string[] onWall = [.. _errands.Where(errand => errand.Value!["freeOffer"] is null).Select(errand => errand.Key)];
        foreach (string id in onWall) routes.AddOncePage("/errands/" + id, query => HasDone(id, query["uid"]));
        // With every wall errand done, or none authored, the page for an empty wall is named;
        // otherwise null.
        routes.AddPage("/wallresp/839/offers", query => Array.TrueForAll(onWall, id => HasDone(id, query["uid"])) ? "wallresp/839/nothing_left" : null);
    }

    private static JsonArray DoneBy(Player player) => player.Section<JsonArray>("errands", () => []);

    /// <summary>
    /// False for a player who isn't found, so Pay checks for that first.
    /// </summary>
    private bool HasDone(string id, string? userId) => Server.FindPlaying(userId) is { } player && DoneBy(player).Any(other => (string?)other == id);

    /// <summary>Gives the page that says what came of it.</summary>
    private string Pay(string id, string? userId)
    {
        if (_errands[id] is not { } errand || Server.FindPlaying(userId) is not { } player) return "errands/unknown";
        if (HasDone(id, userId)) return "errands/again";

        // The id and the message are stored by the same Save below, so neither is kept without the
        // other.
        DoneBy(player).Add(id);
        string offerType = (string?)errand["freeOffer"] ?? OfferWall;
        int amount = (int)errand["amount"]!;
        var message = new JsonObject
        {
            ["offer_type"] = offerType,
            ["rewards"] = new JsonArray(new JsonObject { ["currencyId"] = (string?)errand["currency"], ["currencyAmount"] = amount }),
        };
        // Wall messages carry the amount twice, here as currency and in the rewards.
        if (offerType == OfferWall) (message["currency"], message["revenue"], message["offer_id"], message["offer_name"]) = (amount, 0, id, id);
        Server.Feature<MessagesFeature>().Tell(player, offerType == OfferWall ? "revu" : "offer", message);
        player.Save();
        return "errands/done";
    }
}
