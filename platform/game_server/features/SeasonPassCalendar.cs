/*
 * Turns the authored passes and their recurrences into numbered SeasonPass records. A pass is
 * looked up by time or by id, and is built anew from its entry and number on each call, so nothing
 * is cached. The record then derives its ids and the template for the game.
 */
using System.Globalization;
using System.Text.Json.Nodes;

namespace Platform.GameServer;

/// <summary>The passes of content/server/season_passes.json. Each time one comes it is another pass, with ids of its own.</summary>
internal sealed class SeasonPassCalendar(JsonNode? content)
{
    private IEnumerable<JsonNode> Entries => content?["passes"]?.AsArray().OfType<JsonNode>() ?? [];

    /// <summary>
    /// A running pass started before any that is still to come, so the earliest start prefers it.
    /// Null without entries.
    /// </summary>
    public SeasonPass? RunningOrNext(DateTimeOffset now) =>
        Entries.Select(entry => Pass(entry, Recurrence.Read(entry).RunningOrNext(now).Number)).MinBy(pass => pass.Time.Start);

    /// <summary>
    /// Occurrences count from 0. An entry still at its first gives -1, which is built and then
    /// filtered out.
    /// </summary>
    public SeasonPass? LastEnded(DateTimeOffset now) =>
        Entries.Select(entry => Pass(entry, Recurrence.Read(entry).RunningOrNext(now).Number - 1))
            .Where(pass => pass.Time.Number >= 0).MaxBy(pass => pass.Time.End);

    /// <summary>By its <see cref="SeasonPass.Oid"/> or its <see cref="SeasonPass.InstanceId"/>.</summary>
    public SeasonPass? Find(string id) =>
        ushort.TryParse(id.Split('-')[^1], out ushort number)
            ? Entries.Select(entry => Pass(entry, number)).FirstOrDefault(pass => id == pass.Oid || id == pass.InstanceId)
            : null;

    private SeasonPass Pass(JsonNode entry, int number) => new(entry, content!["common"], Recurrence.Read(entry)[number]);
}

/// <summary>One time at which a pass comes. What its own template leaves out is taken from the common one.</summary>
internal sealed record SeasonPass(JsonNode Entry, JsonNode? Common, Occurrence Time)
{
    /// <summary>
    /// Find takes the number from behind the last hyphen, so "spring-fair-3" is time 3 of
    /// "spring-fair".
    /// </summary>
    public string Oid => $"{Entry["id"]}-{Time.Number}";

    public string InstanceId => "instance-" + Oid;

    /// <summary>
    /// A time without an offset counts as UTC; null or unreadable text gives false.
    /// </summary>
    public bool StartsAt(string? time) =>
        DateTimeOffset.TryParse(time, CultureInfo.InvariantCulture, DateTimeStyles.AssumeUniversal, out DateTimeOffset start) && start == Time.Start;

    public JsonNode Head()
    {
        JsonNode head = Entry["template"]!["GamePassDataModel"]!.DeepClone();
        (head["Oid"], head["UniqueId"]) = (Oid, $"{Entry["id"]}_{Time.Number}");
        (head["StartDate"], head["EndDate"]) = (Time.Start.UtcDateTime.ToString("O"), Time.End.UtcDateTime.ToString("O"));
        return head;
    }

    public JsonObject Template()
    {
        JsonObject template = Common?.DeepClone().AsObject() ?? [];
        foreach ((string name, JsonNode? part) in Entry["template"]!.AsObject()) template[name] = part?.DeepClone();
        // Comes after the loop, which has just copied the authored head without ids and dates.
        template["GamePassDataModel"] = Head();
        return template;
    }
}
