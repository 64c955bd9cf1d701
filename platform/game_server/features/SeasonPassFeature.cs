/*
 * Offers the game its passes and stores the state it uploads for each, keyed by the pass's Oid in
 * the player's "seasonPasses" section. SeasonPassCalendar resolves ids and times; this class
 * decides which pass is in progress and which uploads to accept. Load and Save both find their
 * pass through PassOf, which refuses an unknown id.
 */
using System.Text.Json.Nodes;

namespace Platform.GameServer;

/// <summary>Tells which pass a player plays, and keeps their progress in each.</summary>
internal sealed class SeasonPassFeature(ServerState server) : ServerFeature(server)
{
    private const string Collected = "EndedClaimed";

    private readonly SeasonPassCalendar _calendar = new(server.Content("season_passes.json"));

    public override void AddRoutes(Routes routes)
    {
        routes.Add("/gamepass/scheduled/current", Current);
        routes.Add("/gamepass/*/save/get", Load);
        routes.Add("/gamepass/*/save", Save);
        routes.Add("/gamepass/passiveNotification/getPassiveNotificationMetaData", _ => new JsonObject
        {
            ["GamePassLastEnded"] = _calendar.LastEnded(Now)?.Head(),
            ["GamePassNextScheduled"] = _calendar.RunningOrNext(Now)?.Head(),
        });
        // The same record comes with the player's progress.
        routes.Acknowledge("/gamepass/passiveNotification/savePassiveNotificationSaveData");
    }

    private static JsonObject Saves(Player player) => player.Section("seasonPasses");

    private static bool IsCollected(JsonNode? state) => (string?)state?["Status"] == Collected;

    private static JsonObject Performed(string process, string result) => new() { ["ProcessPerformed"] = process, ["ProcessResult"] = result };

    /// <summary>
    /// A pass in progress is a saved one that isn't collected, even if its time is over. Saves
    /// whose pass the calendar no longer finds yield null, which HasBegun rejects. RunningOrNext
    /// may return a future pass, hence the second check.
    /// </summary>
    private JsonObject Current(ServerCall call) => new()
    {
        ["GamePassInProgress"] = Saves(call.Player).Where(save => !IsCollected(save.Value))
            .Select(save => _calendar.Find(save.Key)).FirstOrDefault(HasBegun)?.Template(),
        ["GamePassCurrentScheduled"] = _calendar.RunningOrNext(Now) is { } pass && HasBegun(pass) ? pass.Template() : null,
    };

    /// <summary>A device whose clock was ahead may have begun one of next year.</summary>
    private bool HasBegun(SeasonPass? pass) => pass?.Time.Start <= Now;

    private JsonObject Load(ServerCall call) =>
        Saves(call.Player)[PassOf(call).Oid] is { } state ? new JsonObject { ["GamePassState"] = state.DeepClone() } : [];

    private JsonObject Save(ServerCall call)
    {
        SeasonPass pass = PassOf(call);
        if (call.Body["GamePassUserData"]?["GamePassState"]?.DeepClone() is not JsonObject state || state["StateVersion"] is not { } version)
            throw new ServerRefusal(ServerRefusal.BadRequest, "The body holds no state of a pass.");

        JsonObject saves = Saves(call.Player);
        JsonNode? kept = saves[pass.Oid];
        string id = $"{call.Player.Id}-{pass.Oid}";
        // What a device had left over: it must be let go of, not sent again and again.
        if (!pass.StartsAt((string?)state["StartDate"])) return Performed("ignore", "It belongs to another pass.");
        // A state without an id is accepted and gets this player's id below.
        if (((string?)state["_id"] ?? id) != id) return Performed("ignore", "It belongs to another player.");
        // With version 7 kept, 6 is ignored while 7 or 8 replaces it. With nothing kept, the
        // comparison with null is false and the upload passes.
        if ((int)version < (int?)kept?["StateVersion"]) return Performed("ignore", "A later state is kept.");

        (state["_id"], state["TemplateInstanceId"]) = (id, pass.InstanceId);
        // Needed only when a pass is added, since that is when an older one can be spared.
        if (kept is null) ShrinkCollected(saves);
        saves[pass.Oid] = state;
        call.Player.Save();
        // Only a first save sends the state back, now with the ids set above.
        if (kept is not null) return Performed("update", "Saved.");
        JsonObject created = Performed("create", "Saved.");
        created["GamePassUserData"] = new JsonObject { ["GamePassState"] = state.DeepClone() };
        return created;
    }

    /// <summary>Of the passes before the last one, only that they were collected is kept: the player's file is written at every save.</summary>
    private static void ShrinkCollected(JsonObject saves)
    {
        // With A, B and C collected in that order, A and B shrink and C stays whole. The status
        // keeps them out of Current, and the version still turns away older uploads. ToList is
        // needed because the loop writes to the object it reads from.
        foreach ((string oid, JsonNode? state) in saves.Where(save => IsCollected(save.Value)).SkipLast(1).ToList())
            saves[oid] = new JsonObject { ["Status"] = Collected, ["StateVersion"] = state!["StateVersion"]!.DeepClone() };
    }

    private SeasonPass PassOf(ServerCall call) =>
        _calendar.Find(call.Argument) ?? throw new ServerRefusal(ServerRefusal.BadRequest, $"There is no pass \"{call.Argument}\".");
}
