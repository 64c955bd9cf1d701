using System.Globalization;
using SkiaSharp;

namespace Lantern;

/// <summary>Colours along a line from 0 to 1; colour and alpha have keys of their own.</summary>
public sealed class Gradient
{
    public Gradient(IReadOnlyList<ColorKey> colorKeys, IReadOnlyList<AlphaKey>? alphaKeys = null)
    {
        ColorKeys = [.. colorKeys.OrderBy(key => key.Time)];
        AlphaKeys = [.. (alphaKeys ?? []).OrderBy(key => key.Time)];
    }

    public IReadOnlyList<ColorKey> ColorKeys { get; }
    public IReadOnlyList<AlphaKey> AlphaKeys { get; }

    /// <summary>Reads "0 #FFFFFF, 1 #88CCEE": times with colours.</summary>
    public static Gradient Parse(string text)
    {
        List<ColorKey> colors = [];
        List<AlphaKey> alphas = [];
        foreach (string key in text.Split(',', StringSplitOptions.TrimEntries | StringSplitOptions.RemoveEmptyEntries))
        {
            string[] parts = key.Split(' ', 2, StringSplitOptions.TrimEntries);
            if (parts.Length != 2)
                throw new FormatException($"\"{key}\" is no time with a colour.");
            float time = float.Parse(parts[0], CultureInfo.InvariantCulture);
            var color = Color.Parse(parts[1]);
            colors.Add(new ColorKey(color, time));
            alphas.Add(new AlphaKey(color.A, time));
        }
        return new Gradient(colors, alphas);
    }

    public Color Evaluate(float time)
    {
        Color color = ColorKeys.Count == 0 ? Color.White : ColorKeys[0].Color;
        for (int i = 1; i < ColorKeys.Count; i++)
            color = Color.Lerp(color, ColorKeys[i].Color, Part(time, ColorKeys[i - 1].Time, ColorKeys[i].Time));
        float alpha = AlphaKeys.Count == 0 ? 1 : AlphaKeys[0].Alpha;
        for (int i = 1; i < AlphaKeys.Count; i++)
            alpha = float.Lerp(alpha, AlphaKeys[i].Alpha, Part(time, AlphaKeys[i - 1].Time, AlphaKeys[i].Time));
        return color.WithAlpha(alpha);
    }

    /// <summary>Colours what lies between two heights, from the bottom up, multiplied with a colour.</summary>
    internal SKShader CreateShader(float top, float bottom, Color color)
    {
        float[] times = [.. ColorKeys.Select(key => key.Time).Concat(AlphaKeys.Select(key => key.Time)).Append(0).Distinct().Order()];
        SKColor[] colors = [.. times.Select(time => Pixels.ToColor(Evaluate(time) * color))];
        return SKShader.CreateLinearGradient(new SKPoint(0, bottom), new SKPoint(0, top), colors, times, SKShaderTileMode.Clamp);
    }

    private static float Part(float time, float from, float to) =>
        to > from ? Math.Clamp((time - from) / (to - from), 0, 1) : time >= to ? 1 : 0;

    public readonly record struct ColorKey(Color Color, float Time);

    public readonly record struct AlphaKey(float Alpha, float Time);
}
