using System.Numerics;

public static class ColorExtensions
{
    /// <summary>Stands for a colour that nobody set.</summary>
    public static readonly Color Blank = Color.White;

    private const float Shade = 0.0625f;

    public static Color RandomBright => new(Chance.Range(0.4f, 1f), Chance.Range(0.4f, 1f), Chance.Range(0.4f, 1f));

    public static Color RandomDim => new(Chance.Range(0.4f, 0.6f), Chance.Range(0.4f, 0.8f), Chance.Range(0.4f, 0.8f));

    public static Color RandomColor => new(Chance.Range(0.1f, 0.9f), Chance.Range(0.1f, 0.9f), Chance.Range(0.1f, 0.9f));

    public static Color SetAlpha(this Color color, float alpha) => color.WithAlpha(alpha);

    public static Color Lighter(this Color color, float offset = Shade) => color with { R = color.R + offset, G = color.G + offset, B = color.B + offset };

    public static Color Darker(this Color color, float offset = Shade) => color.Lighter(-offset);

    /// <summary>Whether the two are the same but for rounding.</summary>
    public static bool IsCloseTo(this Color color, Color other) => Vector4.DistanceSquared(color.ToVector(), other.ToVector()) < 1e-10f;

    /// <summary>Hundredths of the light of red, green and blue, each in hexadecimal: no colour code that others read.</summary>
    public static string ToHex(this Color color) => $"#{Light(color.R)}{Light(color.G)}{Light(color.B)}";

    /// <summary>Without leading zeros, but "00" for what is below 1.</summary>
    public static string DecimalToHexadecimal(int value) => value < 1 ? "00" : value.ToString("X");

    private static string Light(float channel)
    {
        float linear = channel <= 0.04045f ? channel / 12.92f : MathF.Pow((channel + 0.055f) / 1.055f, 2.4f);
        return DecimalToHexadecimal((int)(linear * 100));
    }
}
