namespace Veltrane;

/// <summary>Conversions between UTC date-times, epoch milliseconds and seconds.</summary>
public static class TimerUtil
{
    public const int SECONDS_TO_MILLISECONDS = 1000;
    public const float MILLISECONDS_TO_SECONDS = 0.001f;
    public static readonly DateTime EPOCH = DateTime.UnixEpoch;

    /// <summary>The present in epoch seconds, with their fraction.</summary>
    public static double Now => ToTimestamp(Clock.UtcNow);

    /// <summary>The present in whole epoch milliseconds.</summary>
    public static long NowMs => ToTimestampMs(Clock.UtcNow);

    /// <summary>Whole epoch milliseconds, the fraction dropped.</summary>
    public static long ToTimestampMs(DateTime time) => (time - EPOCH).Ticks / TimeSpan.TicksPerMillisecond;

    /// <summary>Epoch seconds with their fraction.</summary>
    public static double ToTimestamp(DateTime time) => (time - EPOCH).TotalSeconds;

    /// <summary>Whether these epoch milliseconds lie between the years 1000 and 9000, where any timer can start and end.</summary>
    public static bool IsDate(double timestampMs) => timestampMs is > -30_610_224_000_000 and < 221_845_392_000_000;

    public static DateTime ToDateTimeFromMs(long timestamp) => EPOCH.AddMilliseconds(timestamp);

    /// <summary>Takes milliseconds, as <see cref="ToDateTimeFromMs"/> does.</summary>
    public static DateTime ToDateTime(float timestamp) => AddSeconds(EPOCH, timestamp / 1000.0);

    /// <summary>Single precision, then truncated: 1.004 seconds are 1003 milliseconds.</summary>
    public static long SecondsToMilliseconds(float seconds) => (long)(seconds * SECONDS_TO_MILLISECONDS);

    public static float MillisecondsToSeconds(long milliseconds) => milliseconds * MILLISECONDS_TO_SECONDS;

    /// <summary>Adds seconds to the nearest millisecond.</summary>
    public static DateTime AddSeconds(DateTime time, double seconds) => time + ToDuration(seconds);

    /// <summary>Takes seconds to the nearest millisecond, which <see cref="TimeSpan.FromSeconds(double)"/> no longer does.</summary>
    public static TimeSpan ToDuration(double seconds) =>
        TimeSpan.FromMilliseconds(Math.Round(seconds * 1000, MidpointRounding.AwayFromZero));
}
