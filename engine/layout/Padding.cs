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
        string[] parts = text.Split(' ', StringSplitOptions.RemoveEmptyEntries);
        float Part(int index) => float.Parse(parts[index], CultureInfo.InvariantCulture);
        return parts.Length switch
        {
            1 => new Padding(Part(0)),
            2 => new Padding(Part(0), Part(1), Part(0), Part(1)),
            4 => new Padding(Part(0), Part(1), Part(2), Part(3)),
            _ => throw new FormatException($"\"{text}\" has neither one, two nor four distances."),
        };
    }
}
