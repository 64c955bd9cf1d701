using System.Text.Json.Nodes;

namespace Platform.GameServer;

/// <summary>How the rivals of one bucket earn.</summary>
internal abstract class RivalPace(JsonNode bucket)
{
    protected long Start { get; } = (long)bucket["start"]!;

    protected long End { get; } = (long)bucket["end"]!;

    protected long Joined { get; } = (long)bucket["joined"]!;

    protected JsonNode Rules { get; } = bucket["rivals"]!;

    /// <summary>All visits of one rival, the last at the event's end. Between two of them it earns steadily.</summary>
    /// <param name="place">How far down the field it is, from 0 to 1.</param>
    public abstract IEnumerable<RivalVisit> Visits(double place, Random chance);
}

internal readonly record struct RivalVisit(long Time, double Earned);
