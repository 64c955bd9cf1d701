using System.Text.Json.Nodes;

namespace Platform.GameServer;

/// <summary>The mailing list, and how often its pop-up may come.</summary>
internal sealed class MailingListFeature(ServerState server) : ServerFeature(server)
{
    public override void AddRoutes(Routes routes) => routes.Acknowledge("/email/update");

    public override void OnSessionStart(GameSession session, JsonObject answer)
    {
        JsonObject popUp = PopUp(session.Player);
        answer["player"]!["EmailCollectionModalSessionData"] = new JsonObject
        {
            ["ServerReportsTimeoutCleared"] = (int)popUp["dismissed"]! < (int)popUp["most"]! && (long)popUp["restsUntil"]! <= Now.ToUnixTimeSeconds(),
            ["ServerUTCTimeStampNow"] = Now.ToUnixTimeMilliseconds().ToString(),
            ["DismissedCount"] = popUp["dismissed"]!.DeepClone(),
        };
    }

    public override void OnSave(ServerCall upload, JsonObject answer)
    {
        if (upload.Body["emailCollectionModalUpdates"] is not JsonObject update) return;
        JsonObject popUp = PopUp(upload.Player);
        popUp["most"] = update["MaxModalShowCount"]?.DeepClone() ?? 0;
        if (!(bool)update["HasUserDismissedModal"]!) return;
        popUp["dismissed"] = (int)popUp["dismissed"]! + 1;
        popUp["restsUntil"] = Now.AddDays((int)update["RecheckInDays"]!).ToUnixTimeSeconds();
    }

    private static JsonObject PopUp(Player player) =>
        player.Section("mailPopUp", () => new JsonObject { ["dismissed"] = 0, ["most"] = 1, ["restsUntil"] = 0L });
}
