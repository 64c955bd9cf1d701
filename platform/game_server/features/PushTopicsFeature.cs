using System.Text.Json.Nodes;

namespace Platform.GameServer;

/// <summary>Remembers the push topics of a player's device, one for events and one for season passes, so that the game can leave them.</summary>
internal sealed class PushTopicsFeature(ServerState server) : ServerFeature(server)
{
    public override void AddRoutes(Routes routes)
    {
        AddTopic(routes, "eventTopics", "/eventPushNotifications/getTopicsSubscribed", "/subscribeToTopic");
        AddTopic(routes, "seasonPassTopics", "/gamePassPushNotifications/getTopicsSubscribed", "/gamePassPushNotifications/subscribeToTopic");
        routes.Add("/eventPushNotifications/getEventSegments", _ => new JsonObject { ["EventSegmentNames"] = new JsonArray("Default") });
    }

    private static void AddTopic(Routes routes, string section, string askPath, string subscribePath)
    {
        routes.Add(askPath, call => new JsonObject { ["_topicsSubcribed"] = call.Player[section]?.DeepClone() ?? new JsonArray() });
        routes.Add(subscribePath, call =>
        {
            if (call.Text("topic") is not { Length: > 0 } topic) throw new ServerRefusal(ServerRefusal.BadRequest, "No topic is named.");
            // The game has left its earlier topics before it asks.
            call.Player[section] = new JsonArray(topic);
            call.Player.Save();
            return new JsonObject { ["topicSaved"] = true };
        });
    }
}
