public static class TimestampConverter
{
    /// <summary>The date-time of these epoch seconds, cut to whole milliseconds.</summary>
    public static DateTime ConvertFromUnixTimestamp(double timestamp)
    {
        double wholeSeconds = Math.Truncate(timestamp);
        return DateTime.UnixEpoch.AddSeconds(wholeSeconds).AddMilliseconds((int)((timestamp - wholeSeconds) * 1000));
    }
}
