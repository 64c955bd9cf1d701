namespace Lantern;

/// <summary>The one source of the time of day and of waits, over the time provider that the host injects.</summary>
public static class Clock
{
    public static TimeProvider Provider
    {
        get => ProcessState.Of<State>().Provider;
        set => ProcessState.Of<State>().Provider = value;
    }

    public static DateTime UtcNow => Provider.GetUtcNow().UtcDateTime;

    /// <summary>By the player's own calendar and clock.</summary>
    public static DateTime Local(DateTime utc) => TimeZoneInfo.ConvertTimeFromUtc(utc, Provider.LocalTimeZone);

    public static Task Delay(TimeSpan time, CancellationToken cancellation = default) =>
        Task.Delay(time, Provider, cancellation);

    public static Task Delay(int milliseconds, CancellationToken cancellation = default) =>
        Delay(TimeSpan.FromMilliseconds(milliseconds), cancellation);

    private sealed class State
    {
        public TimeProvider Provider = TimeProvider.System;
    }
}
