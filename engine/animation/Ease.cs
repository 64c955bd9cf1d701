namespace Lantern;

/// <summary>How a movement is spread over its time. "Out" is slow at the end, "In" at the start.</summary>
public enum Ease
{
    Linear,
    In,
    Out,
    InOut,
    ExponentialOut,

    /// <summary>Goes a little too far and comes back.</summary>
    BackOut,

    /// <summary>Draws back before it sets off.</summary>
    BackIn,
    BounceOut,
    ElasticOut,
}

public static class Easing
{
    private const float Overshoot = 1.70158f;

    /// <summary>The share of the way that is done after the share <paramref name="t"/> (0 to 1) of the time.</summary>
    public static float Apply(this Ease ease, float t) => ease switch
    {
        Ease.Linear => t,
        Ease.In => t * t,
        Ease.Out => 1 - (1 - t) * (1 - t),
        Ease.InOut => t * t * (3 - 2 * t),
        Ease.ExponentialOut => t >= 1 ? 1 : 1 - MathF.Pow(2, -10 * t),
        Ease.BackIn => t * t * ((Overshoot + 1) * t - Overshoot),
        Ease.BackOut => 1 - BackIn(1 - t),
        Ease.BounceOut => Bounce(t),
        Ease.ElasticOut => t is <= 0 or >= 1 ? t : MathF.Pow(2, -10 * t) * MathF.Sin((t * 10 - 0.75f) * (MathF.Tau / 3)) + 1,
        _ => throw new ArgumentOutOfRangeException(nameof(ease)),
    };

    private static float BackIn(float t) => Ease.BackIn.Apply(t);

    private static float Bounce(float t)
    {
        const float strength = 7.5625f, width = 2.75f;
        return t switch
        {
            < 1 / width => strength * t * t,
            < 2 / width => strength * (t -= 1.5f / width) * t + 0.75f,
            < 2.5f / width => strength * (t -= 2.25f / width) * t + 0.9375f,
            _ => strength * (t -= 2.625f / width) * t + 0.984375f,
        };
    }
}
