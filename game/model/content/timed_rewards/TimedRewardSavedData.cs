namespace Veltrane;

/// <summary>A timed reward's place in the save, and what its formulas can read.</summary>
public class TimedRewardSavedData
{
    /// <summary>When the current wait began, in milliseconds since 1970.</summary>
    public long startTimestampMs;

    public double secondsSinceLastClaim => (Clock.UtcNow - DateTime.UnixEpoch).TotalSeconds - startTimestampMs / 1000d;

    public void Restart(long startTimeMs) => startTimestampMs = startTimeMs;
}
