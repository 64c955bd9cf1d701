using System.Text.Json.Nodes;

namespace Platform.GameServer;

/// <summary>
/// The rivals live through what a sensible player does, as authored in <c>pace</c>: the keen ones a little faster, most far more slowly,
/// and each with its own luck.
/// </summary>
internal sealed class PlayersRivalPace(JsonNode bucket) : RivalPace(bucket)
{
    private const double HeadStart = 60_000, Hour = 3_600_000;
    private const double Keenest = 1.3, Idlest = 0.01;

    /// <summary>How much longer or shorter a stretch of it can take.</summary>
    private const double Luck = 0.6;

    public override IEnumerable<RivalVisit> Visits(double place, Random chance)
    {
        // Squared: few are keen.
        double speed = Math.Max(Idlest, Keenest * Math.Pow(1 - place, 2));
        var visit = new RivalVisit(Math.Max(Start, Joined - (long)(HeadStart * chance.NextDouble())), 0);
        yield return visit;
        (double hours, double rate) = (0, 0);
        foreach (JsonNode? point in Rules["pace"]!.AsArray())
        {
            (double until, double earned) = ((double)point!["hours"]!, (double)point["earned"]!);
            double stretch = (until - hours) * Hour / speed * (1 - Luck + (2 * Luck * chance.NextDouble()));
            rate = (earned - visit.Earned) / stretch;
            if (visit.Time + stretch >= End) break;
            visit = new RivalVisit(visit.Time + (long)stretch, earned);
            hours = until;
            yield return visit;
        }
        if (visit.Time < End) yield return new RivalVisit(End, visit.Earned + (rate * (End - visit.Time)));
    }
}
