using System.Text.Json.Nodes;

namespace Platform.GameServer;

/// <summary>Sessions, and the uploads of the progress. The other features have their say in both.</summary>
internal sealed class SessionFeature(ServerState server) : ServerFeature(server)
{
    public static readonly string[] StartPaths = ["/session", "/session/restart"];

    public override void AddRoutes(Routes routes)
    {
        foreach (string path in StartPaths) routes.Add(path, Start);
        routes.Add("/user", Save);
    }

    private JsonObject Start(ServerCall call)
    {
        string account = Server.AccountOf(call.Token ?? "") ?? throw new ServerRefusal(ServerRefusal.InvalidUser, "Nobody has this token.");
        Player player = Server.PlayerOf(account);
        // The player has gone on from here: what an older session still sends may no longer change anything.
        foreach (GameSession old in Server.Sessions.Values.Where(old => old.Player == player).ToList()) Server.Sessions.Remove(old.Id);
        var session = new GameSession(player, call.Text("eventSegment"));
        Server.Sessions.Add(session.Id, session);

        var answer = new JsonObject
        {
            ["sid"] = session.Id,
            ["isNew"] = player.Progress is null,
            ["player"] = player.Describe(Now),
            ["lastEmergencyRemoteConfigUpdate"] = 0,
        };
        foreach (ServerFeature feature in Server.Features) feature.OnSessionStart(session, answer);
        return answer;
    }

    private JsonObject Save(ServerCall call)
    {
        Player player = call.Player;
        if (call.UserId != player.Id) throw new ServerRefusal(ServerRefusal.InvalidUser, "The session belongs to another player.");
        player.Take(call.Body);
        var answer = new JsonObject { ["accountFlags"] = 0 };
        foreach (ServerFeature feature in Server.Features) feature.OnSave(call, answer);
        player.Save();
        return answer;
    }
}
