namespace Veltrane;

internal static class ProjectedTime
{
    public const long Never = long.MaxValue;

    /// <summary>When an amount is earned at that income a millisecond, to the nearest millisecond; never when that is beyond reckoning.</summary>
    public static long After(long start, double amount, double rate)
    {
        double span = Math.Round(amount / rate);
        // The largest 64-bit number isn't a double: the next one above it is the first that doesn't fit.
        return span >= long.MinValue && span < -(double)long.MinValue ? Add(start, (long)span) : Never;
    }

    public static long Add(long start, long span)
    {
        long end = unchecked(start + span);
        return span > 0 && end < start ? Never : end;
    }
}
