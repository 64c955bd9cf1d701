using System.Text.Json;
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

    /// <summary>The answer with which the session starts.</summary>
    public JsonObject Greet(GameSession session)
    {
        Player player = session.Player;
        var answer = new JsonObject
        {
            ["sid"] = session.Id,
            ["isNew"] = player.Progress is null,
            ["player"] = player.Describe(Now),
            ["setAside"] = new JsonArray([.. player.SetAside.Select(name => (JsonNode)name)]),
            ["lastEmergencyRemoteConfigUpdate"] = 0,
        };
        foreach (ServerFeature feature in Server.Features) feature.OnSessionStart(session, answer);
        return answer;
    }

    private JsonObject Start(ServerCall call)
    {
        string account = Server.AccountOf(call.Token ?? "") ?? throw new ServerRefusal(ServerRefusal.InvalidUser, "Nobody has this token.");
        Player player = Server.PlayerOf(account);
        // The player has gone on from here: what an older session still sends may no longer change anything.
        foreach (GameSession old in Server.Sessions.Values.Where(old => old.Player == player).ToList()) Server.Sessions.Remove(old.Id);
        var session = new GameSession(Server.Surroundings.NewId("session"), player, call.Text("eventSegment"));
        Server.Sessions.Add(session.Id, session);
        return Greet(session);
    }

    private JsonObject Save(ServerCall call)
    {
        Player player = call.Player;
        if (call.UserId != player.Id) throw new ServerRefusal(ServerRefusal.InvalidUser, "The session belongs to another player.");
        RequireLoadable(call.Body["gameState"]);
        player.Take(call.Body, Server.AccountWithLinks(player.AccountId), Now);
        var answer = new JsonObject { ["accountFlags"] = 0 };
        foreach (ServerFeature feature in Server.Features) feature.OnSave(call, answer);
        player.Save();
        answer["strangers"] = new JsonArray([.. player.Strangers.Select(name => (JsonNode)name)]);
        player.Strangers.Clear();
        return answer;
    }

    /// <summary>What the game couldn't load again would take the place of a save that it can.</summary>
    private void RequireLoadable(JsonNode? progress)
    {
        try
        {
            Player.CheckProgress(progress, Server.SaveCheck);
        }
        catch (JsonException damage)
        {
            Server.Surroundings.Report("The game server refuses a save: " + damage.Message);
            throw new ServerRefusal(ServerRefusal.InvalidData, damage.Message);
        }
    }
}
