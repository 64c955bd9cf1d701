using System.Text.Json.Nodes;

namespace Platform.GameServer;

/// <summary>
/// The timed events of content/server/events.json. Each entry has the <c>event</c> as the game reads it, without its times,
/// and when it comes: <c>first</c>, <c>everyDays</c>, <c>hours</c>, and <c>announcedHours</c> before its start.
/// </summary>
internal sealed class EventSchedule(JsonArray entries)
{
    public static EventSchedule Read(string file) => new(File.Exists(file) ? ServerJson.ReadFile(file)!.AsArray() : []);

    /// <summary>The event that runs or comes next and is announced already; null when there is none.</summary>
    public JsonObject? At(DateTimeOffset now) =>
        entries.Select(entry => Next(entry!, now)).Where(next => next != null).MinBy(next => (long)next!["startTimestamp"]!);

    public static bool HasEnded(JsonObject active, DateTimeOffset now) => (long)active["endTimestamp"]! <= now.ToUnixTimeSeconds();

    private static JsonObject? Next(JsonNode entry, DateTimeOffset now)
    {
        DateTimeOffset first = entry["first"]!.GetValue<DateTimeOffset>();
        TimeSpan period = TimeSpan.FromDays((double)entry["everyDays"]!), length = TimeSpan.FromHours((double)entry["hours"]!);
        int number = Math.Max(0, (int)Math.Floor((now - first) / period));
        if (first + (number * period) + length <= now) number++;
        DateTimeOffset start = first + (number * period);
        if (start - TimeSpan.FromHours((double?)entry["announcedHours"] ?? 0) > now) return null;

        // Each time it is another event: what was played the last time doesn't count for it.
        JsonObject next = entry["event"]!.DeepClone().AsObject();
        next["id"] = $"{next["id"]}_{number}";
        next["contentInfo"]!["id"] = $"{next["contentInfo"]!["id"]}_{number}";
        next["startTimestamp"] = start.ToUnixTimeSeconds();
        next["endTimestamp"] = (start + length).ToUnixTimeSeconds();
        return next;
    }
}
