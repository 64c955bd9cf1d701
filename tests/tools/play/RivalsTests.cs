/*
 * Measures what a player earns in the event against simulated rivals. A Player plays the whole
 * event once when it is made and keeps its earnings over time. Places then sets those earnings
 * beside the rivals of a hundred boards at a chosen hour and gives a rank for each board, from
 * which the tests judge prizes and averages. A further test feeds EventRivals an older form of its
 * data.
 */
using System.Text.Json.Nodes;
using Platform;
using Platform.GameServer;

namespace Tests.Tools.Play;

/// <summary>Puts the sensible player on a hundred leaderboards of the regatta.</summary>
public class RivalsTests
{
    private const string Event = "ev01";
    private const int Boards = 100;
    private static readonly double Length = PlayProgram.LengthOf(Event, ContentPack.Default).TotalHours;
    private static readonly JsonNode Entry = ServerJson.Parse(ContentPack.Default.ReadText("server/events.json"))!.AsArray()
        .First(entry => entry!["rivals"] is not null)!;
    /// <summary>
    /// Static fields are set in the order they are written, so this must stay below Entry.
    /// </summary>
    private static readonly double[] Shares = [.. Entry["event"]!["leaderboardRewards"]!.AsArray().Select(tier => (double)tier!["minLeaderboardRank"]!)];

    [Fact]
    public void Four_visits_a_day_keep_the_next_prize_in_reach_one_a_day_ends_in_the_middle_and_the_last_evening_counts()
    {
        double[] aDay = PlayPlan.FourVisitsADay;
        Player[] often = [new(1, aDay), new(2, [.. aDay[2..], .. aDay[..2]])];
        Player[] daily = [new(1, 23.8), new(2, 14, 23.8, 23.8, 23.8)];
        // The 99 hours keep the player away from the end. The first has eight absences before it,
        // 46 hours, and nine visits, 1.8 hours, so leaves for good at about hour 47.8; the second
        // at about hour 41.6.
        Player[] notTheLastEvening = [new(1, [.. aDay, .. aDay, 99]), new(2, [.. aDay[2..], .. aDay, 4, 99])];

        for (double hours = 4; hours <= Length; hours += 4)
            Assert.True(Places(often, hours).Count(place => place.ToNextPrize <= 2) > Boards * 2 / 3, $"out of reach after {hours} hours");
        Assert.True(Places(daily, Length).Count(place => place.Share is > 0.3 and < 0.7) > Boards * 2 / 3);
        Assert.InRange(Places(notTheLastEvening, Length).Average(place => place.Rank) - Places(often, Length).Average(place => place.Rank), 1, 3);
    }

    [Fact]
    public void Leaderboards_from_before_rivals_had_a_pace_go_on()
    {
        JsonObject bucket = Bucket(1);
        bucket["rivals"] = new JsonObject { ["currencyId"] = "bubbles", ["afterTenMinutes"] = 5e3, ["best"] = 4e24, ["worst"] = 2e11 };
        double[] early = [.. new EventRivals(bucket).At(0).Select(rival => Earned(rival, 1))], late = [.. new EventRivals(bucket).At(0).Select(rival => Earned(rival, Length))];
        Assert.InRange(early.Max(), 1e5, 1e14);
        Assert.InRange(late.Max(), 1e24, 4e24);
        Assert.InRange(late.Min(), 1e11, 1e14);
    }

    /// <summary>
    /// Players take turns by board number, so two of them get fifty boards each. Only rivals
    /// strictly ahead count, which gives the player the better place in a tie.
    /// </summary>
    private static Place[] Places(Player[] players, double hours) =>
    [
        .. Enumerable.Range(0, Boards).Select(board =>
        {
            double[] rivals = [.. new EventRivals(Bucket(board)).At(0).Select(rival => Earned(rival, hours))];
            double own = players[board % players.Length].Earned(hours);
            return new Place(1 + rivals.Count(rival => rival > own), rivals.Length + 1);
        }),
    ];

    /// <summary>
    /// Boards differ in their id alone. The rivals are cloned because a JSON node can't have two
    /// parents.
    /// </summary>
    private static JsonObject Bucket(int number) => new()
    {
        ["id"] = $"board {number}",
        ["start"] = 0L,
        ["joined"] = 0L,
        ["end"] = (long)TimeSpan.FromHours(Length).TotalMilliseconds,
        ["rivals"] = Entry["rivals"]!.DeepClone(),
    };

    /// <summary>
    /// Adds up rate times milliseconds, stretch by stretch, which must come in order of expiry.
    /// From 100 at time 0, with a rate of 2 until 1,000 and 5 until 3,000, time 2,000 gives 100 +
    /// 2,000 + 5,000 = 7,100.
    /// </summary>
    private static double Earned(JsonNode rival, double hours)
    {
        (double time, double earned) = ((long)rival["SaveTime"]!, (double)rival["TotalEarnedCurrency"]!);
        foreach (JsonNode? stretch in rival["Projections"]!.AsArray())
        {
            double until = Math.Min((long)stretch!["timeExpired"]!, TimeSpan.FromHours(hours).TotalMilliseconds);
            if (until <= time) break;
            earned += (double)stretch["payoutRates"]![0]!["currencyAmount"]! * (until - time);
            time = until;
        }
        return earned;
    }

    private readonly record struct Place(int Rank, int Players)
    {
        public double Share => (double)Rank / Players;

        public int ToNextPrize
        {
            get
            {
                (int rank, int players) = (Rank, Players);
                // Each share, rounded down, gives the last rank of a prize, and the nearest one
                // ahead counts. With 50 players, shares of 0.1 and 0.5 end at ranks 5 and 25, so
                // rank 8 is 3 places away. With no prize ahead the result is 0.
                return rank - Shares.Select(share => (int)(share * players)).Where(last => last > 0 && last < rank).DefaultIfEmpty(rank).Max();
            }
        }
    }

    private sealed class Player(int luck, params double[] hoursAway)
    {
        private readonly List<(TimeSpan Time, double Earned)> _earnings =
            PlayProgram.Play(new PlayPlan { EventId = Event, ComesAndGoes = true, HoursAway = hoursAway, Luck = luck }, out _).Earnings;

        public double Earned(double hours)
        {
            // The hour must lie after the first record and not after the last. The record before
            // is then strictly earlier, so the division below never meets a zero span.
            int next = _earnings.FindIndex(known => known.Time.TotalHours >= hours);
            (TimeSpan Time, double Earned) from = _earnings[next - 1], to = _earnings[next];
            return from.Earned + ((to.Earned - from.Earned) * (hours - from.Time.TotalHours) / (to.Time - from.Time).TotalHours);
        }
    }
}
