namespace Veltrane;

/// <summary>The reward that crosses the map from time to time. Times are in milliseconds since 1970.</summary>
public class InteractiveRewardSaveData
{
    /// <summary>From when the next flight is counted.</summary>
    public long startTimestampMs;

    /// <summary>When the player was last offered to multiply the reward.</summary>
    public long multiplierTimestampMs;

    public void Restart(long startTimeMs, bool restartMultiplier)
    {
        startTimestampMs = startTimeMs;
        if (restartMultiplier) multiplierTimestampMs = startTimeMs;
    }
}
