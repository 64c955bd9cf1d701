namespace UI.Screens;

/// <summary>How the bars of loading screens move.</summary>
internal static class ProgressBars
{
    private const float Step = 0.1f;

    /// <summary>A frame's move: up in steps, but never past the target, and at once back to it.</summary>
    public static void Approach(Slider bar, float target) => bar.Value = Math.Min(bar.Value + Step, target);

    public static string Percent(float value) => $"{MathF.Round(value * 100, MidpointRounding.ToEven)}%";
}
