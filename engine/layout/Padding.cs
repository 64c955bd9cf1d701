using System.Globalization;

namespace Lantern;

/// <summary>Distances from the four edges.</summary>
public readonly record struct Padding(float Left, float Top, float Right, float Bottom)
{
    public Padding(float all) : this(all, all, all, all) { }

    public bool IsEmpty => this == default;

    /// <summary>Left and right together, or top and bottom.</summary>
    public float Along(Axis axis) => axis == Axis.Horizontal ? Left + Right : Top + Bottom;

    /// <summary>The edge where a row or column begins: left or top.</summary>
    public float Before(Axis axis) => axis == Axis.Horizontal ? Left : Top;

    public static Padding operator *(Padding padding, float scale) =>
        new(padding.Left * scale, padding.Top * scale, padding.Right * scale, padding.Bottom * scale);

    /// <summary>Reads "20" for all edges, "20 10" for the sides and the top and bottom, or "left top right bottom".</summary>
    public static Padding Parse(string text)
    {
        float[] distances = [.. text.Split(' ', StringSplitOptions.RemoveEmptyEntries).Select(part => float.Parse(part, CultureInfo.InvariantCulture))];
        return Of(distances);
    }

    internal static Padding Of(float[] distances) => distances switch
    {
        [var all] => new Padding(all),
        [var sides, var ends] => new Padding(sides, ends, sides, ends),
        [var left, var top, var right, var bottom] => new Padding(left, top, right, bottom),
        _ => throw new FormatException("There must be one, two or four distances."),
    };
}
