namespace Lantern;

public sealed record HeadlessOptions : HostOptions
{
    /// <summary>The screen in pixels.</summary>
    public int Width { get; init; } = 540;
    public int Height { get; init; } = 960;

    /// <summary>Frames are drawn only for a picture, unless this is set.</summary>
    public bool DrawsEachFrame { get; init; }

    public ManualClock Clock { get; init; } = new(new DateTimeOffset(2026, 1, 5, 9, 0, 0, TimeSpan.Zero));
}
