/*
 * Appends the objects in a call's vuxolyticEvents to the log, each stamped with the server's time.
 * The token that calls must bring is read from analytics.json once, when the feature is made.
 */
using System.Text.Json.Nodes;

namespace Platform.GameServer;

/// <summary>Keeps the game's own analytics events, a line each, in a log of bounded size.</summary>
internal sealed class AnalyticsFeature(ServerState server) : ServerFeature(server)
{
    private readonly JsonLinesFile _log = new(Path.Combine(server.Surroundings.DataFolder, "analytics", "game_server.jsonl"));
    private readonly string? _token = (string?)server.Content("analytics.json")?["uploadToken"];

    public override void AddRoutes(Routes routes) => routes.Add("/api/analytics", Keep);

    private JsonObject Keep(ServerCall call)
    {
        // Without an uploadToken, _token is null; the null test keeps a call without a token from
        // matching it.
        if (call.Token is null || call.Token != _token) throw new ServerRefusal(ServerRefusal.BadRequest, "The token isn't the one for analytics.");
        foreach (JsonObject record in (call.Body["vuxolyticEvents"]?.AsArray() ?? []).OfType<JsonObject>())
        {
            record["ReceivedAt"] = Now;
            _log.Append(record);
        }
        return [];
    }
}
