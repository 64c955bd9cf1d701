namespace UI;

/// <summary>Some seconds of game time that begin now.</summary>
internal readonly struct GameStretch(float seconds)
{
    private readonly double _start = GameTime.NowPrecise;

    public double Elapsed => GameTime.NowPrecise - _start;

    public bool IsOver => Elapsed > seconds;

    /// <summary>How much of it has passed, from 0 to 1.</summary>
    public float Share => seconds > 0 ? (float)Math.Clamp(Elapsed / seconds, 0, 1) : 1;
}
