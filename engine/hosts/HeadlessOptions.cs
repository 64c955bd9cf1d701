namespace Lantern;

public sealed record HeadlessOptions : HostOptions
{
    /// <summary>The screen in pixels.</summary>
    public int Width { get; init; } = 540;
    public int Height { get; init; } = 960;

    public ManualClock Clock { get; init; } = new(new DateTimeOffset(2026, 1, 5, 9, 0, 0, TimeSpan.Zero));
}
