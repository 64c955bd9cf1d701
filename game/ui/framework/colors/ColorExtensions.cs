using System.Numerics;

public static class ColorExtensions
{
    /// <summary>Stands for a colour that nobody set.</summary>
    public static readonly Color Blank = Color.White;

    /// <summary>Whether the two are the same but for rounding.</summary>
    public static bool IsCloseTo(this Color color, Color other) => Vector4.DistanceSquared(color.ToVector(), other.ToVector()) < 1e-10f;
}
