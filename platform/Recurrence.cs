using System.Text.Json.Nodes;

namespace Platform;

/// <summary>
/// The calendar form of all that a server schedules: <c>"first": "2026-01-02T16:00:00Z", "everyDays": 7, "hours": 72</c>.
/// It is worked out from the clock, so nobody has to tend it.
/// </summary>
public readonly record struct Recurrence(DateTimeOffset First, TimeSpan Period, TimeSpan Length)
{
    /// <summary>Reads the form from an entry that may hold anything else besides.</summary>
    public static Recurrence Read(JsonNode entry)
    {
        var recurrence = new Recurrence(
            entry["first"]!.GetValue<DateTimeOffset>(), TimeSpan.FromDays((double)entry["everyDays"]!), TimeSpan.FromHours((double)entry["hours"]!));
        return recurrence.Length > TimeSpan.Zero && recurrence.Length <= recurrence.Period
            ? recurrence
            : throw new FormatException($"{entry.GetPath()} must last a while, and end before it comes again.");
    }

    /// <summary>The first time has the number 0.</summary>
    public Occurrence this[int number] => new(number, First + (number * Period), First + (number * Period) + Length);

    /// <summary>The one that runs, or else the next.</summary>
    public Occurrence RunningOrNext(DateTimeOffset now)
    {
        Occurrence latest = this[Math.Max(0, (int)Math.Floor((now - First) / Period))];
        return latest.End <= now ? this[latest.Number + 1] : latest;
    }

    public Occurrence? Running(DateTimeOffset now) => RunningOrNext(now) is var next && next.Start <= now ? next : null;
}

/// <summary>One of the times at which something comes. It has ended at <paramref name="End"/>.</summary>
public readonly record struct Occurrence(int Number, DateTimeOffset Start, DateTimeOffset End);
