using System.Globalization;

namespace Lantern;

/// <summary>A point of a curve; the tangents are its slopes before and after it.</summary>
public readonly record struct CurveKey(float Time, float Value, float InTangent = 0, float OutTangent = 0);

/// <summary>
/// A number over time, through keys. Before the first key and after the last one it keeps their values.
/// </summary>
public sealed class Curve
{
    private readonly CurveKey[] _keys;

    public Curve(params ReadOnlySpan<CurveKey> keys)
    {
        if (keys.IsEmpty)
            throw new ArgumentException("A curve needs a key.", nameof(keys));
        _keys = keys.ToArray();
        Array.Sort(_keys, static (a, b) => a.Time.CompareTo(b.Time));
    }

    public IReadOnlyList<CurveKey> Keys => _keys;

    /// <summary>The time of the last key.</summary>
    public float Length => _keys[^1].Time;

    public bool IsConstant => Array.TrueForAll(_keys, key => key.Value == _keys[0].Value && key is { InTangent: 0, OutTangent: 0 });

    public static Curve Constant(float value) => new(new CurveKey(0, value));

    /// <summary>From 0 to 1 in one second, always at the same speed.</summary>
    public static Curve Linear() => Linear((0, 0), (1, 1));

    /// <summary>From 0 to 1 in one second, slow at both ends.</summary>
    public static Curve EaseInOut() => Smooth((0, 0), (1, 1));

    /// <summary>Straight from point to point.</summary>
    public static Curve Linear(params ReadOnlySpan<(float Time, float Value)> points)
    {
        var keys = new CurveKey[points.Length];
        for (int i = 0; i < keys.Length; i++)
            keys[i] = new CurveKey(points[i].Time, points[i].Value, Slope(points, i - 1), Slope(points, i));
        return new Curve(keys);
    }

    /// <summary>Round through all points, never above the highest or below the lowest neighbour.</summary>
    public static Curve Smooth(params ReadOnlySpan<(float Time, float Value)> points)
    {
        var keys = new CurveKey[points.Length];
        for (int i = 0; i < keys.Length; i++)
        {
            float before = Slope(points, i - 1), after = Slope(points, i);
            // The harmonic mean keeps the curve between its points; at a peak, a valley or an end it is flat.
            float slope = before * after > 0 ? 2 * before * after / (before + after) : 0;
            keys[i] = new CurveKey(points[i].Time, points[i].Value, slope, slope);
        }
        return new Curve(keys);
    }

    /// <summary>Reads "linear", "ease", one number, or points such as "0 0, 0.5 1.2, 1 1", through which it runs smoothly.</summary>
    public static Curve Parse(string text)
    {
        switch (text.Trim())
        {
            case "linear": return Linear();
            case "ease": return EaseInOut();
        }
        string[] parts = text.Split(',');
        var points = new (float, float)[parts.Length];
        for (int i = 0; i < parts.Length; i++)
        {
            float[] numbers = [.. parts[i].Split(' ', StringSplitOptions.RemoveEmptyEntries | StringSplitOptions.TrimEntries)
                .Select(number => float.Parse(number, CultureInfo.InvariantCulture))];
            points[i] = numbers switch
            {
                [float time, float value] => (time, value),
                [float value] when parts.Length == 1 => (0, value),
                _ => throw new FormatException($"\"{parts[i].Trim()}\" is no point of a curve: it takes a time and a value."),
            };
        }
        return Smooth(points);
    }

    public float Evaluate(float time)
    {
        CurveKey[] keys = _keys;
        if (time <= keys[0].Time)
            return keys[0].Value;
        if (time >= keys[^1].Time)
            return keys[^1].Value;
        int low = 0, high = keys.Length - 1;
        while (high - low > 1)
        {
            int middle = (low + high) / 2;
            if (keys[middle].Time <= time)
                low = middle;
            else
                high = middle;
        }
        return Between(keys[low], keys[high], time);
    }

    private static float Between(in CurveKey a, in CurveKey b, float time)
    {
        float span = b.Time - a.Time;
        float t = (time - a.Time) / span, t2 = t * t, t3 = t2 * t;
        return (2 * t3 - 3 * t2 + 1) * a.Value + (t3 - 2 * t2 + t) * span * a.OutTangent
            + (3 * t2 - 2 * t3) * b.Value + (t3 - t2) * span * b.InTangent;
    }

    private static float Slope(ReadOnlySpan<(float Time, float Value)> points, int from) =>
        from < 0 || from + 1 >= points.Length || points[from + 1].Time <= points[from].Time ? 0
            : (points[from + 1].Value - points[from].Value) / (points[from + 1].Time - points[from].Time);
}
