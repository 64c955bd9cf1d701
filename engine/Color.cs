using System.Globalization;
using System.Numerics;

namespace Lantern;

/// <summary>A colour with channels from 0 to 1, not premultiplied. Channels outside that range are kept until it is drawn.</summary>
public readonly record struct Color(float R, float G, float B, float A = 1)
{
    public static readonly Color White = new(1, 1, 1);
    public static readonly Color Black = new(0, 0, 0);
    public static readonly Color Clear = new(0, 0, 0, 0);

    private static readonly Dictionary<string, Color> Names = new(StringComparer.OrdinalIgnoreCase)
    {
        ["white"] = White,
        ["black"] = Black,
        ["clear"] = Clear,
        ["red"] = new(1, 0, 0),
        ["green"] = new(0.6f, 0.9f, 0.4f),
        ["blue"] = new(0, 0, 1),
        ["yellow"] = new(1, 0.92f, 0.016f),
        ["orange"] = new(1, 0.5f, 0),
        ["purple"] = new(0.63f, 0.13f, 0.94f),
        ["cyan"] = new(0, 1, 1),
        ["magenta"] = new(1, 0, 1),
        ["grey"] = new(0.5f, 0.5f, 0.5f),
        ["gray"] = new(0.5f, 0.5f, 0.5f),
        ["lightblue"] = new(0.68f, 0.85f, 0.9f),
    };

    /// <summary>Reads "#RGB", "#RGBA", "#RRGGBB", "#RRGGBBAA" or a plain colour name such as "green".</summary>
    public static bool TryParse(ReadOnlySpan<char> text, out Color color)
    {
        text = text.Trim();
        color = White;
        if (text.IsEmpty)
            return false;
        if (text[0] != '#')
            return Names.GetAlternateLookup<ReadOnlySpan<char>>().TryGetValue(text, out color);
        text = text[1..];
        if (text.Length is not (3 or 4 or 6 or 8)
            || !uint.TryParse(text, NumberStyles.AllowHexSpecifier, CultureInfo.InvariantCulture, out uint bits))
            return false;
        bool isShort = text.Length <= 4;
        if (text.Length is 3 or 6)
            bits = isShort ? bits << 4 | 0xF : bits << 8 | 0xFF;
        color = isShort
            ? new Color((bits >> 12) / 15f, (bits >> 8 & 15) / 15f, (bits >> 4 & 15) / 15f, (bits & 15) / 15f)
            : new Color((bits >> 24) / 255f, (bits >> 16 & 255) / 255f, (bits >> 8 & 255) / 255f, (bits & 255) / 255f);
        return true;
    }

    /// <summary>As <see cref="TryParse"/>, but text that is no colour is an error.</summary>
    public static Color Parse(string text) =>
        TryParse(text, out Color color) ? color : throw new FormatException($"\"{text}\" is no colour: write #RRGGBB, #RRGGBBAA or a colour name.");

    /// <summary>Hue, saturation and value from 0 to 1. The channels of the result aren't clamped.</summary>
    public static Color FromHsv(float hue, float saturation, float value, float alpha = 1)
    {
        float sector = (hue - MathF.Floor(hue)) * 6;
        int index = (int)sector % 6;
        float part = sector - MathF.Floor(sector);
        float low = value * (1 - saturation), falling = value * (1 - saturation * part), rising = value * (1 - saturation * (1 - part));
        return index switch
        {
            0 => new Color(value, rising, low, alpha),
            1 => new Color(falling, value, low, alpha),
            2 => new Color(low, value, rising, alpha),
            3 => new Color(low, falling, value, alpha),
            4 => new Color(rising, low, value, alpha),
            _ => new Color(value, low, falling, alpha),
        };
    }

    public (float Hue, float Saturation, float Value) ToHsv()
    {
        float high = MathF.Max(R, MathF.Max(G, B)), range = high - MathF.Min(R, MathF.Min(G, B));
        if (range <= 0)
            return (0, 0, high);
        float hue = high == R ? (G - B) / range : high == G ? 2 + (B - R) / range : 4 + (R - G) / range;
        hue /= 6;
        return (hue < 0 ? hue + 1 : hue, range / high, high);
    }

    /// <summary>The colour between two others; <paramref name="t"/> is clamped to 0..1.</summary>
    public static Color Lerp(Color from, Color to, float t) =>
        FromVector(Vector4.Lerp(from.ToVector(), to.ToVector(), Math.Clamp(t, 0, 1)));

    public Color WithAlpha(float alpha) => this with { A = alpha };

    public static Color operator *(Color a, Color b) => new(a.R * b.R, a.G * b.G, a.B * b.B, a.A * b.A);

    public Vector4 ToVector() => new(R, G, B, A);

    public static Color FromVector(Vector4 v) => new(v.X, v.Y, v.Z, v.W);

    /// <summary>"#RRGGBBAA", which <see cref="Parse"/> reads back.</summary>
    public override string ToString() => $"#{Channel(R):X2}{Channel(G):X2}{Channel(B):X2}{Channel(A):X2}";

    private static int Channel(float value) => (int)MathF.Round(Math.Clamp(value, 0, 1) * 255);
}
