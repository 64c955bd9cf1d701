using Veltrane;

namespace Server;

/// <summary>An event whose times the server gives relative to its answer.</summary>
public class LimitedTimeEventDataObject
{
    public string? title;
    public long secondsUntilStart;
    public long secondsUntilEnd;
    public string? segment;
    public string? contentId;
    public string? visualId;

    /// <summary>In seconds since 1970, like the start.</summary>
    public double expiryTimeEpoch;
    public double startTimeEpoch;

    public void Initialize()
    {
        double now = TimerUtil.Now;
        expiryTimeEpoch = now + secondsUntilEnd;
        startTimeEpoch = now + secondsUntilStart;
    }
}
