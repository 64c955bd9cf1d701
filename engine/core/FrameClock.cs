namespace Lantern;

/// <summary>What <see cref="GameTime"/> reads; the host moves it on by one frame at a time.</summary>
internal sealed class FrameClock
{
    /// <summary>A frame that took longer moves game time by only this much, so that one hitch throws nothing across the screen.</summary>
    private const double LongestDelta = 1 / 3.0;

    private readonly TimeProvider _provider = Clock.Provider;
    private readonly long _start = Clock.Provider.GetTimestamp();

    public double Now, Delta, UnscaledNow, UnscaledDelta;
    public double FixedDelta = 0.02;
    public double Scale = 1;
    public int Frame;
    public int TargetFrameRate = 60;

    private double _fixedNow;

    public double RealNow => _provider.GetElapsedTime(_start).TotalSeconds;

    public void NextFrame(double seconds)
    {
        Frame++;
        UnscaledDelta = seconds;
        UnscaledNow += seconds;
        Delta = Math.Min(seconds, LongestDelta) * Scale;
        Now += Delta;
    }

    /// <summary>Whether game time has passed the next fixed step; each call takes one.</summary>
    public bool TakeFixedStep()
    {
        if (_fixedNow + FixedDelta > Now + 1e-9)
            return false;
        _fixedNow += FixedDelta;
        return true;
    }
}
