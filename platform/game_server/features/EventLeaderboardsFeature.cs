using System.Text.Json.Nodes;

namespace Platform.GameServer;

/// <summary>The leaderboards of timed events. A player has one bucket at a time, and shares it with <see cref="EventRivals"/>.</summary>
internal sealed class EventLeaderboardsFeature(ServerState server) : ServerFeature(server)
{
    /// <summary>The player's section: the event, when it was joined, and the state that was last pushed.</summary>
    private const string Bucket = "eventLeaderboard";

    public override void AddRoutes(Routes routes)
    {
        routes.Add("/eventLeaderboards/join", Join);
        routes.Add("/eventLeaderboards/pull", Pull);
        routes.Add("/eventLeaderboards/push", Push);
        // The bucket stays until the next one is joined: a claim that was cut short asks for it again.
        routes.Acknowledge("/eventLeaderboards/finish");
    }

    private JsonObject Join(ServerCall call) => BucketOf(call.Player, EventsFeature.IdOf(EventsFeature.ToldTo(call.Player))) is { } bucket
        ? new JsonObject { ["BucketID"] = (string?)bucket["id"], ["tier"] = "neighbours" }
        : [];

    private JsonObject Pull(ServerCall call)
    {
        if (BucketOf(call.Player, call.Text("EventID")) is not { } bucket) return new JsonObject { ["Leaderboard"] = new JsonArray() };
        JsonNode own = bucket["state"]?.DeepClone() ?? new JsonObject();
        own["You"] = true;
        own["Name"] = call.Player["name"]?.DeepClone();
        return new JsonObject { ["Leaderboard"] = new JsonArray([.. new EventRivals(bucket).At(Now.ToUnixTimeMilliseconds()), own]) };
    }

    /// <summary>A state from after the end holds what was earned after it. The one before it reaches to the end by itself.</summary>
    private JsonObject Push(ServerCall call)
    {
        if (call.Body["state"] is not JsonObject state) throw new ServerRefusal(ServerRefusal.BadRequest, "There is no state.");
        if (BucketOf(call.Player, call.Text("EventID")) is not { } bucket || (long?)state["SaveTime"] > (long)bucket["end"]!) return [];
        bucket["state"] = state.DeepClone();
        call.Player.Save();
        return [];
    }

    /// <summary>Begins one if need be. Null unless it is the player's event and has a leaderboard.</summary>
    private JsonNode? BucketOf(Player player, string? eventId)
    {
        if (player[Bucket] is { } kept && (string?)kept["event"] == eventId) return kept;
        if (EventsFeature.ToldTo(player) is not { } told || EventsFeature.IdOf(told) != eventId) return null;
        if (Server.Feature<EventsFeature>().RivalsOf(told) is not { } rivals) return null;

        player[Bucket] = new JsonObject
        {
            ["id"] = $"{eventId}-{player.Id[..4]}",
            ["event"] = eventId,
            ["start"] = (long)told["startTimestamp"]! * 1000,
            ["end"] = (long)told["endTimestamp"]! * 1000,
            ["joined"] = Now.ToUnixTimeMilliseconds(),
            ["rivals"] = rivals.DeepClone(),
        };
        player.Save();
        return player[Bucket];
    }
}
