namespace Veltrane;

public class TimedBoostSavedData : BoostSavedData
{
    /// <summary>In milliseconds since 1970. It stays when the boost switches off.</summary>
    public long endTimestampMs;

    public void SetEndTime(long timestampMs) => endTimestampMs = timestampMs;
}
