using System.Text.Json.Nodes;

namespace Platform.GameServer;

/// <summary>
/// The invented townsfolk of one bucket. They begin at about the time when the player joined and look in ever more seldom, to earn
/// faster from then on. All of it follows from the bucket's id, so that every pull tells the same story. Times are in epoch milliseconds.
/// </summary>
internal sealed class EventRivals(JsonNode bucket)
{
    private const long TenMinutes = 600_000;

    private static readonly string[] Names =
    [
        "Aunt Agatha", "Barnacle Bo", "Captain Crumb", "Dotty Dimple", "Eel Pie Ed", "Fenella Fogg", "Grandpa Gudgeon", "Hattie Hopscotch", "Ivy Inkwell",
        "Jolly Jasper", "Kipper Kate", "Little Lumley", "Mrs Mudlark", "Ned Nettle", "Old Oswin", "Posy Puddle", "Quince", "Rhubarb Rosie",
        "Sleepy Sid", "The Twins", "Uncle Umbrage", "Vera Vane", "Wobbly Walt", "Young Yarrow",
    ];

    private readonly long _end = (long)bucket["end"]!;
    private readonly long _length = (long)bucket["end"]! - (long)bucket["start"]!;
    private readonly JsonNode _rules = bucket["rivals"]!;

    /// <summary>Each as the state that it has last pushed.</summary>
    public IEnumerable<JsonNode> At(long now)
    {
        var chance = new Random(((string)bucket["id"]!).Aggregate(17, (seed, letter) => unchecked((seed * 31) + letter)));
        string[] names = [.. Names];
        chance.Shuffle(names);
        int count = chance.Next(10, 20);
        (double best, double worst) = ((double)_rules["best"]!, (double)_rules["worst"]!);
        for (int i = 0; i < count; i++)
        {
            // Squared: the field is close at the top, and thins out below.
            double reach = best * Math.Pow(worst / best, Math.Pow((i + chance.NextDouble()) / count, 2));
            double early = (double)_rules["afterTenMinutes"]! * (0.3 + chance.NextDouble());
            var rival = new Rival(
                Begin: Math.Max((long)bucket["start"]!, (long)bucket["joined"]! - chance.NextInt64(TenMinutes / 2)),
                Patience: 1.3 + (0.3 * chance.NextDouble()),
                reach,
                Growth: Math.Log(reach / early) / Math.Log((double)_length / TenMinutes));
            yield return StateOf(rival, names[i], $"{(i * 37) + chance.Next(100, 137)}", now);
        }
    }

    /// <summary>It tells all its rates to the end, so that a leaderboard which was fetched long ago still ranks as a fresh one does.</summary>
    private JsonObject StateOf(Rival rival, string name, string id, long now)
    {
        long[] visits = [.. Visits(rival)];
        int last = Math.Max(0, Array.FindLastIndex(visits, visit => visit <= now));
        return new JsonObject
        {
            ["Name"] = name,
            ["TempPlayerID"] = id,
            ["SaveTime"] = visits[last],
            ["TotalEarnedCurrency"] = Earned(rival, visits[last]),
            ["ProjectedEventEndCurrency"] = Earned(rival, visits[^1]),
            ["Projections"] = new JsonArray([.. visits[last..].Zip(visits[(last + 1)..], (from, to) => Projection(rival, from, to))]),
        };
    }

    private JsonObject Projection(Rival rival, long from, long to)
    {
        double rate = (Earned(rival, to) - Earned(rival, from)) / (to - from);
        var payout = new JsonObject { ["currencyId"] = (string?)_rules["currencyId"], ["currencyAmount"] = rate, ["setAvailable"] = false };
        return new JsonObject { ["timeExpired"] = to, ["payoutRates"] = new JsonArray(payout) };
    }

    private IEnumerable<long> Visits(Rival rival)
    {
        yield return rival.Begin;
        for (double played = TenMinutes / 2; rival.Begin + played < _end - 1; played *= rival.Patience) yield return rival.Begin + (long)played;
        if (rival.Begin < _end) yield return _end;
    }

    private double Earned(Rival rival, long time) => rival.Reach * Math.Pow((double)(time - rival.Begin) / _length, rival.Growth);

    /// <param name="Patience">Each visit comes so many times as long after the beginning as the one before.</param>
    /// <param name="Reach">What it would earn in the event's whole length.</param>
    /// <param name="Growth">Its earnings grow with this power of the time.</param>
    private readonly record struct Rival(long Begin, double Patience, double Reach, double Growth);
}
