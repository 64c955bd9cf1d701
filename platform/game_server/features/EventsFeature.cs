using System.Text.Json.Nodes;

namespace Platform.GameServer;

/// <summary>
/// The timed events of content/server/events.json. Each entry has the <c>event</c> as the game reads it, without its times,
/// its <see cref="Recurrence"/>, <c>announcedHours</c> before its start, its words in other languages, and perhaps <c>rivals</c>.
/// </summary>
internal sealed class EventsFeature(ServerState server) : ServerFeature(server)
{
    /// <summary>The player's section: the event that was last told of.</summary>
    private const string Told = "activeEvent";

    private readonly JsonArray _entries = server.Content("events.json")?.AsArray() ?? [];

    /// <summary>The event that runs or comes next and is announced already; null when there is none.</summary>
    public JsonObject? Current => _entries.Select(entry => Next(entry!)).Where(next => next != null).MinBy(next => (long)next!["startTimestamp"]!);

    /// <summary>Members that stand in place of the authored ones, whichever event is told of.</summary>
    public JsonObject Amendment { get; set; } = [];

    /// <summary>The event that the player's game knows; null for none.</summary>
    public static JsonNode? ToldTo(Player player) => player[Told];

    /// <summary>Which event it is and which time, as the game names it.</summary>
    public static string? IdOf(JsonNode? activeEvent) => (string?)activeEvent?["contentInfo"]?["id"];

    /// <summary>How much the others on its leaderboard earn; null when it has none.</summary>
    public JsonNode? RivalsOf(JsonNode activeEvent) =>
        _entries.FirstOrDefault(entry => IdOf(activeEvent)?.StartsWith(IdOf(entry!["event"]) + "_", StringComparison.Ordinal) == true)?["rivals"];

    public override void OnSessionStart(GameSession session, JsonObject answer) => AddActiveEvent(session, answer);

    public override void OnSave(ServerCall upload, JsonObject answer) => AddActiveEvent(upload.Session!, answer);

    /// <summary>Whether the progress has something of this event.</summary>
    private static bool IsIn(Player player, JsonNode activeEvent) =>
        (string?)player.Progress?["EventSave"]?["ContentSavedData"]?["contentInfo"]?["id"] == IdOf(activeEvent);

    /// <summary>An event that has ended stays until the player has collected what it pays, and left it.</summary>
    private void AddActiveEvent(GameSession session, JsonObject answer)
    {
        Player player = session.Player;
        if (player[Told] is not { } told || (long)told["endTimestamp"]! > Now.ToUnixTimeSeconds() || !IsIn(player, told)) player[Told] = Current;
        if (player[Told]?.DeepClone() is not { } active) return;
        active["segmentName"] = session.EventSegment;
        foreach ((string member, JsonNode? value) in Amendment) active[member] = value?.DeepClone();
        answer["activeEvent"] = active;
    }

    private JsonObject? Next(JsonNode entry)
    {
        (int number, DateTimeOffset start, DateTimeOffset end) = Recurrence.Read(entry).RunningOrNext(Now);
        if (start - TimeSpan.FromHours((double?)entry["announcedHours"] ?? 0) > Now) return null;

        // Each time it is another event: what was played the last time doesn't count for it.
        JsonObject next = entry["event"]!.DeepClone().AsObject();
        foreach ((string member, JsonNode? words) in entry[Server.Surroundings.Language().ToLowerInvariant()]?.AsObject() ?? []) next[member] = words?.DeepClone();
        next["id"] = $"{next["id"]}_{number}";
        next["contentInfo"]!["id"] = $"{next["contentInfo"]!["id"]}_{number}";
        next["startTimestamp"] = start.ToUnixTimeSeconds();
        next["endTimestamp"] = end.ToUnixTimeSeconds();
        return next;
    }
}
