namespace Lantern;

/// <summary>
/// The clocks of the frame loop, in seconds. Game time runs at <see cref="Scale"/>; it and the unscaled clock stand still
/// while the program is paused; only real time always runs. The time of day is <see cref="Clock.UtcNow"/>.
/// </summary>
public static class GameTime
{
    private static FrameClock Frames => ProcessState.Of<FrameClock>();

    public static float Now => (float)Frames.Now;
    public static double NowPrecise => Frames.Now;
    public static float Delta => (float)Frames.Delta;

    public static float UnscaledNow => (float)Frames.UnscaledNow;
    public static double UnscaledNowPrecise => Frames.UnscaledNow;
    public static float UnscaledDelta => (float)Frames.UnscaledDelta;

    /// <summary>Since the start of the program, read anew at each call.</summary>
    public static float RealNow => (float)Frames.RealNow;

    /// <summary>The game time between two fixed steps.</summary>
    public static float FixedDelta
    {
        get => (float)Frames.FixedDelta;
        set => Frames.FixedDelta = value > 0 ? value : throw new ArgumentOutOfRangeException(nameof(value));
    }

    /// <summary>Counts the frames; the first one is 1.</summary>
    public static int Frame => Frames.Frame;

    /// <summary>How fast game time runs: 0 stops it, 1 is real speed.</summary>
    public static float Scale
    {
        get => (float)Frames.Scale;
        set => Frames.Scale = value >= 0 ? value : throw new ArgumentOutOfRangeException(nameof(value));
    }

    /// <summary>Frames a second, at most. Can be changed while the program runs.</summary>
    public static int TargetFrameRate
    {
        get => Frames.TargetFrameRate;
        set => Frames.TargetFrameRate = value > 0 ? value : throw new ArgumentOutOfRangeException(nameof(value));
    }
}
