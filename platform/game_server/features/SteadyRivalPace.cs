using System.Text.Json.Nodes;

namespace Platform.GameServer;

/// <summary>
/// Earnings that grow with a power of the time. Leaderboards that were joined when rivals still did so, and perhaps wait for their claim,
/// go on by it.
/// </summary>
internal sealed class SteadyRivalPace(JsonNode bucket) : RivalPace(bucket)
{
    private const long TenMinutes = 600_000;

    private double Length => End - Start;

    public override IEnumerable<RivalVisit> Visits(double place, Random chance)
    {
        (double best, double worst) = ((double)Rules["best"]!, (double)Rules["worst"]!);
        // Squared: the field is close at the top, and thins out below.
        double reach = best * Math.Pow(worst / best, Math.Pow(place, 2));
        double early = (double)Rules["afterTenMinutes"]! * (0.3 + chance.NextDouble());
        long begin = Math.Max(Start, Joined - chance.NextInt64(TenMinutes / 2));
        // Each visit comes so many times as long after the beginning as the one before.
        double patience = 1.3 + (0.3 * chance.NextDouble());
        double growth = Math.Log(reach / early) / Math.Log(Length / TenMinutes);

        yield return new RivalVisit(begin, 0);
        for (double played = TenMinutes / 2; begin + played < End - 1; played *= patience) yield return At(begin + (long)played);
        if (begin < End) yield return At(End);

        RivalVisit At(long time) => new(time, reach * Math.Pow((time - begin) / Length, growth));
    }
}
