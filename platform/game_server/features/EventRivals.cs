using System.Text.Json.Nodes;

namespace Platform.GameServer;

/// <summary>
/// The invented townsfolk of one bucket. They begin at about the time when the player joined and look in every few hours, to earn
/// faster from then on. All of it follows from the bucket's id, so that every pull tells the same story. Times are in epoch milliseconds.
/// </summary>
internal sealed class EventRivals(JsonNode bucket)
{
    private const long Hour = 3_600_000;

    private static readonly string[] Names =
    [
        "Aunt Agatha", "Barnacle Bo", "Captain Crumb", "Dotty Dimple", "Eel Pie Ed", "Fenella Fogg", "Grandpa Gudgeon", "Hattie Hopscotch", "Ivy Inkwell",
        "Jolly Jasper", "Kipper Kate", "Little Lumley", "Mrs Mudlark", "Ned Nettle", "Old Ottoline", "Posy Puddle", "Quince", "Rhubarb Rosie",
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
            double behind = Math.Pow((i + chance.NextDouble()) / count, 2);
            var rival = new Rival(
                Begin: Math.Max((long)bucket["start"]!, (long)bucket["joined"]! - chance.NextInt64(Hour / 4)),
                Pause: chance.NextInt64(Hour / 2, 3 * Hour),
                Reach: best * Math.Pow(worst / best, behind),
                Growth: (double)_rules["growth"]! + chance.NextDouble() - 0.5);
            yield return StateOf(rival, names[i], $"{(i * 37) + chance.Next(100, 137)}", Math.Clamp(now, rival.Begin, Math.Max(rival.Begin, _end)));
        }
    }

    private JsonObject StateOf(Rival rival, string name, string id, long now)
    {
        long visit = now - ((now - rival.Begin) % rival.Pause);
        double earned = Earned(rival, visit), rate = (Earned(rival, visit + rival.Pause) - earned) / rival.Pause;
        var payout = new JsonObject { ["currencyId"] = (string?)_rules["currencyId"], ["currencyAmount"] = rate, ["setAvailable"] = false };
        return new JsonObject
        {
            ["Name"] = name,
            ["TempPlayerID"] = id,
            ["SaveTime"] = visit,
            ["TotalEarnedCurrency"] = earned,
            ["ProjectedEventEndCurrency"] = earned + (rate * (_end - visit)),
            ["Projections"] = new JsonArray(new JsonObject { ["timeExpired"] = _end, ["payoutRates"] = new JsonArray(payout) }),
        };
    }

    private double Earned(Rival rival, long time) => rival.Reach * Math.Pow((double)(time - rival.Begin) / _length, rival.Growth);

    /// <param name="Pause">From one visit to the next.</param>
    /// <param name="Reach">What it would earn in the event's whole length.</param>
    /// <param name="Growth">Its earnings grow with this power of the time.</param>
    private readonly record struct Rival(long Begin, long Pause, double Reach, double Growth);
}
