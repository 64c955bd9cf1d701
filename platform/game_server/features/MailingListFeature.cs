/*
 * Keeps one mailing-list address per player and pays a reward once it is confirmed. A sign-up
 * stores the address as pending; the confirmation page turns it to rewarded and queues the payment
 * through MessagesFeature, so the two steps must come in that order. Apart from this, each save
 * counts how often the pop-up was dismissed, and the next session start works out from those
 * counts whether it may show again.
 */
using System.Text.Json.Nodes;
using System.Text.RegularExpressions;

namespace Platform.GameServer;

/// <summary>
/// The mailing list, and how often its pop-up may come. No letter is sent: an address is confirmed by a visit of
/// /letters/confirm?uid=PLAYER.
/// </summary>
internal sealed partial class MailingListFeature(ServerState server) : ServerFeature(server)
{
    private const string Letters = "letters", Pending = "pending", Rewarded = "rewarded";

    private JsonNode Settings => Server.Content("mailing_list.json")!;

    public override void AddRoutes(Routes routes)
    {
        routes.Acknowledge("/email/update");
        routes.Add("/email/signup", SignUp);
        routes.AddPage("/letters/confirm", query => Confirm(Server.FindPlaying(query["uid"])));
    }

    public override void OnSessionStart(GameSession session, JsonObject answer)
    {
        answer["player"]!["email"] = (string?)session.Player[Letters]?["address"];
        answer["player"]!["emailStatus"] = (string?)session.Player[Letters]?["status"];
        JsonObject popUp = PopUp(session.Player);
        // The time-out is cleared while dismissals are below the allowed number and the rest
        // period is over. A new player has 0 of 1 and no rest, so it is. With 1 of 3 dismissed and
        // a recheck in 7 days, it stays false for those 7 days.
        answer["player"]!["EmailCollectionModalSessionData"] = new JsonObject
        {
            ["ServerReportsTimeoutCleared"] = (int)popUp["dismissed"]! < (int)popUp["most"]! && (long)popUp["restsUntil"]! <= Now.ToUnixTimeSeconds(),
            ["ServerUTCTimeStampNow"] = Now.ToUnixTimeMilliseconds().ToString(),
            ["DismissedCount"] = popUp["dismissed"]!.DeepClone(),
        };
    }

    /// <summary>
    /// Changes the section without saving; SessionFeature saves the player once all features have
    /// run.
    /// </summary>
    public override void OnSave(ServerCall upload, JsonObject answer)
    {
        if (upload.Body["emailCollectionModalUpdates"] is not JsonObject update) return;
        JsonObject popUp = PopUp(upload.Player);
        // Taken over even without a dismissal. A missing count becomes 0, which keeps the pop-up
        // away.
        popUp["most"] = update["MaxModalShowCount"]?.DeepClone() ?? 0;
        if (!(bool)update["HasUserDismissedModal"]!) return;
        popUp["dismissed"] = (int)popUp["dismissed"]! + 1;
        popUp["restsUntil"] = Now.AddDays((int)update["RecheckInDays"]!).ToUnixTimeSeconds();
    }

    private static JsonObject PopUp(Player player) =>
        player.Section("mailPopUp", () => new JsonObject { ["dismissed"] = 0, ["most"] = 1, ["restsUntil"] = 0L });

    [GeneratedRegex(@"^[^@\s]+@([^@\s]+\.[^@\s]+)\z")]
    private static partial Regex Address();

    private static JsonObject Refuse(int code, string phrase) => new() { ["isCreated"] = false, ["errorCode"] = $"{code}", ["errorMsg"] = phrase };

    private JsonObject SignUp(ServerCall call)
    {
        Player player = call.Player;
        string address = call.Text("emailAddress");
        if (Address().Match(address) is not { Success: true } parts) return Refuse(address == "" ? 7001 : 7002, "email_signup_email_error");
        if (Settings["refusedHosts"]!.AsArray().Any(host => parts.Groups[1].Value.Equals((string?)host, StringComparison.OrdinalIgnoreCase)))
            return Refuse(7003, "email_signup_refused");
        // A pending address may still be replaced by another sign-up; a rewarded one may not, or
        // the reward could be earned twice.
        if ((string?)player[Letters]?["status"] == Rewarded) return Refuse(7005, "email_signup_used");

        player[Letters] = new JsonObject { ["address"] = address, ["status"] = Pending };
        player.Save();
        return new() { ["isCreated"] = true, ["email"] = address, ["emailStatus"] = Pending };
    }

    /// <summary>Gives the page that says what came of it.</summary>
    private string Confirm(Player? player)
    {
        if (player?[Letters] is not { } letters) return "letters/unknown";
        // A repeated visit shows the same page but pays nothing more.
        if ((string?)letters["status"] != Pending) return "letters/confirm";

        // Tell doesn't save, so the one Save below stores the new status and the message together.
        letters["status"] = Rewarded;
        Server.Feature<MessagesFeature>().Tell(player, "email_signup", new JsonObject
        {
            ["offer_type"] = "mailing_list",
            ["email_status"] = Rewarded,
            ["rewards"] = new JsonArray(new JsonObject { ["currencyId"] = (string?)Settings["currency"], ["currencyAmount"] = (int)Settings["amount"]! }),
        });
        player.Save();
        return "letters/confirm";
    }
}
