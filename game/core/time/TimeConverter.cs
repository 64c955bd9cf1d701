using System.Globalization;
using Localization;
using Veltrane;

namespace Core.Utils;

/// <summary>Dates and durations as the screens and the server's data have them. Every date-time is UTC.</summary>
public static class TimeConverter
{
    private const double LongestShownSeconds = 9999 * TimeSpan.SecondsPerDay;

    public static readonly DateTime HistoricOffset = DateTime.UnixEpoch;

    public static double ToEpoch(DateTime dateTime) => (dateTime - HistoricOffset).TotalSeconds;

    public static double ToEpochMs(DateTime dateTime) => (dateTime - HistoricOffset).TotalMilliseconds;

    public static DateTime ToDateTime(double epoch) => TimerUtil.AddSeconds(HistoricOffset, epoch);

    public static DateTime ToDateTime(int epoch) => ToDateTime((double)epoch);

    /// <summary>Reads a date in the form "yyyy-MM-dd HH:mm:ss".</summary>
    public static DateTime ParseUtcDateTime(string dateTimeString) =>
        DateTime.TryParseExact(dateTimeString, "yyyy-MM-dd HH:mm:ss", CultureInfo.InvariantCulture,
            DateTimeStyles.AssumeUniversal | DateTimeStyles.AdjustToUniversal, out DateTime dateTime)
            ? dateTime
            : throw new ArgumentException("[TimeConverter] Invalid DateTime string format: " + dateTimeString);

    /// <summary>Both ends belong to the range.</summary>
    public static bool IsDateTimeWithinRange(DateTime dateTimeToCheck, DateTime rangeStart, DateTime rangeEnd)
    {
        if (dateTimeToCheck.Kind != DateTimeKind.Utc || rangeStart.Kind != DateTimeKind.Utc || rangeEnd.Kind != DateTimeKind.Utc)
            throw new ArgumentException("[TimeConverter] All DateTime values must be in UTC format.");
        return rangeStart <= dateTimeToCheck && dateTimeToCheck <= rangeEnd;
    }

    /// <inheritdoc cref="IsDateTimeWithinRange"/>
    public static bool IsTimestampWithinRange(double timestampToCheck, double rangeStartTimestamp, double rangeEndTimestamp)
    {
        if (rangeStartTimestamp > rangeEndTimestamp)
            throw new ArgumentException("[TimeConverter] Start timestamp must be less than or equal to end timestamp.");
        return rangeStartTimestamp <= timestampToCheck && timestampToCheck <= rangeEndTimestamp;
    }

    /// <summary>
    /// A duration for the player, such as "1h2m 5s": the delimiter stands before the last unit only.
    /// <paramref name="decimals"/> shows fractions under a minute, <paramref name="clipIfLong"/> drops seconds from ten hours on.
    /// A time that is over reads as none, one that never ends as 9999 days.
    /// </summary>
    public static string PrettyTime(double timeInSeconds, string delimiter = "", bool decimals = false, bool clipIfLong = false)
    {
        TimeSpan time = TimerUtil.ToDuration(timeInSeconds > 0 ? Math.Min(timeInSeconds, LongestShownSeconds) : 0);
        string days = time.Days + Translator.Phrase("timeConverter_abbrev_days");
        string hours = time.Hours + Translator.Phrase("timeConverter_abbrev_hours");
        string minutes = time.Minutes + Translator.Phrase("timeConverter_abbrev_minutes");
        string secondsUnit = Translator.Phrase("timeConverter_abbrev_seconds");
        string seconds = time.Seconds + secondsUnit;

        if (time.Days >= 1) return time is { Hours: 0, Minutes: 0 } ? days : days + hours + delimiter + minutes;
        if (time.Hours >= 1)
        {
            if (time is { Minutes: 0, Seconds: 0 }) return hours;
            return time.Hours >= 10 && clipIfLong ? hours + minutes : hours + minutes + delimiter + seconds;
        }
        if (time.Minutes >= 1) return minutes + delimiter + seconds;
        if (!decimals) return seconds;
        string fraction = time.Seconds >= 2 ? $"{time.Milliseconds / 100}" : $"{time.Milliseconds / 10:00}";
        return Translator.Punctuate($"{time.Seconds}.{fraction}") + secondsUnit;
    }
}
