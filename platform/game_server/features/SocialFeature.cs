/*
 * Stores the player's ids at the social services and answers the leaderboard. New friends in an
 * upload are remembered and announced through MessagesFeature. Invented friends have no stored
 * progress: their day and event earnings are computed at each request from authored numbers, the
 * player's creation time and the start of the event that EventsFeature gives.
 */
using System.Text.Json.Nodes;
using Platform.Social;

namespace Platform.GameServer;

/// <summary>The player's ids at the social services, and how the invented friends get on, which follows from the clock.</summary>
internal sealed class SocialFeature(ServerState server) : ServerFeature(server)
{
    private readonly InventedPeople _people = new(server.Surroundings);

    public override void AddRoutes(Routes routes)
    {
        routes.Add("/social/gpgUpdate", call => Keep(call.Player, "playGamesId", call.Text("id")));
        routes.Add("/social/fbUpdate", TakeProfile);
        routes.Add("/social/fbFriends", TakeFriends);
        routes.Add("/leaderboard", Rank);
    }

    /// <summary>The day that the progress has reached, from 1: its id ends in that number.</summary>
    public static int DayOf(JsonObject? progress) =>
        (string?)progress?["MainSave"]?["ContentSavedData"]?["currentStageId"] is [.., _, _, _] id && int.TryParse(id[^3..], out int day) ? day : 1;

    /// <summary>
    /// An empty or unchanged value costs no write and never erases what is kept. The answer is
    /// empty either way.
    /// </summary>
    private static JsonObject Keep(Player player, string key, string? value)
    {
        JsonObject social = player.Section("social");
        if (string.IsNullOrEmpty(value) || (string?)social[key] == value) return [];
        social[key] = value;
        player.Save();
        return [];
    }

    private static JsonNode? FacebookData(ServerCall call)
    {
        try
        {
            return ServerJson.Parse(call.Text("fbData"));
        }
        catch (System.Text.Json.JsonException mistake)
        {
            throw new ServerRefusal(ServerRefusal.BadRequest, "fbData can't be read: " + mistake.Message);
        }
    }

    private static JsonObject TakeProfile(ServerCall call)
    {
        JsonNode? data = FacebookData(call);
        Keep(call.Player, "facebookName", (string?)data?["name"]);
        return Keep(call.Player, "facebookId", (string?)data?["id"]);
    }

    /// <summary>The player hears of each friend once.</summary>
    private JsonObject TakeFriends(ServerCall call)
    {
        Player player = call.Player;
        JsonArray known = player.Section<JsonArray>("friends", () => []);
        // Except also removes repeats within the upload: with "a" known, "a, b, b" leaves just
        // "b". Entries without an id drop out.
        string[] added = [.. (FacebookData(call)?["data"]?.AsArray() ?? []).Select(friend => (string?)friend?["id"]).Except(known.Select(id => (string?)id)).OfType<string>()];
        if (added.Length > 0)
        {
            foreach (string id in added) known.Add(id);
            // The message lists the new friends alone, and is saved together with the extended
            // list.
            Server.Feature<MessagesFeature>().Tell(player, "friends", new() { ["Friends"] = new JsonArray([.. added.Select(id => new JsonObject { ["ID"] = id, ["NewUser"] = true })]) });
            player.Save();
        }
        // Saves by itself if the id has changed, even when no friend was added.
        return Keep(player, "facebookId", call.Text("fbId"));
    }

    private static JsonObject Record(string id, int day, string? eventId, double earned = 0, double rate = 0) => new()
    {
        ["ID"] = id,
        ["CurrentEvent"] = eventId,
        ["MainData"] = new JsonObject { ["Stage"] = day },
        ["EventData"] = new JsonObject { ["GameCurrency"] = earned, ["GameCurrencyRate"] = rate },
    };

    private JsonObject Rank(ServerCall call)
    {
        Player player = call.Player;
        // Current may be an event that is merely announced; before its start nobody has earned
        // anything in it.
        JsonObject? running = Server.Feature<EventsFeature>().Current is { } next && (long)next["startTimestamp"]! <= Now.ToUnixTimeSeconds() ? next : null;
        var users = new JsonArray();
        foreach (string id in (call.Body["facebookIds"]?.AsArray() ?? []).Select(id => (string?)id).OfType<string>())
        {
            // An invented friend gets computed progress. Any other id with a known profile mirrors
            // the player's own day and event with zero earnings, and an unknown id is left out of
            // the answer.
            if (_people.Entries("friends").FirstOrDefault(entry => (string?)entry["id"] == id) is { } friend) users.Add(Describe(friend, player, running));
            else if (_people.FindProfile(id) != null)
                users.Add(Record(id, DayOf(player.Progress), (string?)player.Progress?["EventSave"]?["ContentSavedData"]?["contentInfo"]?["id"]));
        }
        return new JsonObject { ["LeaderboardUsers"] = users };
    }

    /// <summary>Friends began when the player did. Later days take them longer, as they do everybody.</summary>
    private JsonObject Describe(JsonNode friend, Player player, JsonObject? running)
    {
        // Never below 0, as the square root of a negative number would be NaN.
        double daysPlayed = Math.Max(0, (Now - DateTimeOffset.FromUnixTimeSeconds((long)player["created"]!)).TotalDays);
        // With firstDay 3 and pace 2, 16 days give 3 + 2 * 4 = day 11, unless lastDay is lower.
        // Fractions are cut off.
        int day = (int)Math.Min((int)friend["lastDay"]!, (int)friend["firstDay"]! + ((double)friend["pace"]! * Math.Sqrt(daysPlayed)));
        // A friend without an eventPace takes no part in events.
        if (running is null || (double?)friend["eventPace"] is not { } pace) return Record((string)friend["id"]!, day, eventId: null);

        double seconds = Now.ToUnixTimeSeconds() - (long)running["startTimestamp"]!;
        // Earnings grow with the cube of the seconds, and the rate is the derivative of that, so
        // the two must change together. A pace of 0.001 after 10 seconds gives 1 earned and 0.3 a
        // second.
        return Record((string)friend["id"]!, day, (string?)running["contentInfo"]!["id"], pace * Math.Pow(seconds, 3), 3 * pace * seconds * seconds);
    }
}
