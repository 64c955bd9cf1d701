using System.Text.Json.Nodes;

namespace Platform.GameServer;

/// <summary>
/// The invented townsfolk of one bucket, who begin when the player joins it. All of it follows from the bucket's id, so that every pull
/// tells the same story. Times are in epoch milliseconds.
/// </summary>
internal sealed class EventRivals(JsonNode bucket)
{
    private static readonly string[] Names =
    [
        "Aunt Agatha", "Barnacle Bo", "Captain Crumb", "Dotty Dimple", "Eel Pie Ed", "Fenella Fogg", "Grandpa Gudgeon", "Hattie Hopscotch", "Ivy Inkwell",
        "Jolly Jasper", "Kipper Kate", "Little Lumley", "Mrs Mudlark", "Ned Nettle", "Old Oswin", "Posy Puddle", "Quince", "Rhubarb Rosie",
        "Sleepy Sid", "The Twins", "Uncle Umbrage", "Vera Vane", "Wobbly Walt", "Young Yarrow",
    ];

    private readonly JsonNode _rules = bucket["rivals"]!;

    /// <summary>Each as the state that it has last pushed.</summary>
    public IEnumerable<JsonNode> At(long now)
    {
        var chance = new Random(((string)bucket["id"]!).Aggregate(17, (seed, letter) => unchecked((seed * 31) + letter)));
        string[] names = [.. Names];
        chance.Shuffle(names);
        int count = chance.Next(10, 20);
        RivalPace pace = _rules["pace"] is null ? new SteadyRivalPace(bucket) : new PlayersRivalPace(bucket);
        for (int i = 0; i < count; i++)
        {
            RivalVisit[] visits = [.. pace.Visits((i + chance.NextDouble()) / count, chance)];
            yield return StateOf(visits, names[i], $"{(i * 37) + chance.Next(100, 137)}", now);
        }
    }

    /// <summary>It tells all its rates to the end, so that a leaderboard which was fetched long ago still ranks as a fresh one does.</summary>
    private JsonObject StateOf(RivalVisit[] visits, string name, string id, long now)
    {
        int last = Math.Max(0, Array.FindLastIndex(visits, visit => visit.Time <= now));
        return new JsonObject
        {
            ["Name"] = name,
            ["TempPlayerID"] = id,
            ["SaveTime"] = visits[last].Time,
            ["TotalEarnedCurrency"] = visits[last].Earned,
            ["ProjectedEventEndCurrency"] = visits[^1].Earned,
            ["Projections"] = new JsonArray([.. visits[last..].Zip(visits[(last + 1)..], Projection)]),
        };
    }

    private JsonObject Projection(RivalVisit from, RivalVisit to)
    {
        double rate = (to.Earned - from.Earned) / (to.Time - from.Time);
        var payout = new JsonObject { ["currencyId"] = (string?)_rules["currencyId"], ["currencyAmount"] = rate, ["setAvailable"] = false };
        return new JsonObject { ["timeExpired"] = to.Time, ["payoutRates"] = new JsonArray(payout) };
    }
}
