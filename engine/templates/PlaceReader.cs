using System.Globalization;
using System.Numerics;

namespace Lantern;

/// <summary>Reads where an object stands: anchors by name, sizes, margins.</summary>
internal sealed class PlaceReader(Faults faults)
{
    private static readonly Dictionary<string, (Vector2 Min, Vector2 Max)> Anchors = new()
    {
        ["center"] = Point(0.5f, 0.5f),
        ["top"] = Point(0.5f, 1),
        ["bottom"] = Point(0.5f, 0),
        ["left"] = Point(0, 0.5f),
        ["right"] = Point(1, 0.5f),
        ["top-left"] = Point(0, 1),
        ["top-right"] = Point(1, 1),
        ["bottom-left"] = Point(0, 0),
        ["bottom-right"] = Point(1, 0),
        ["fill"] = (Vector2.Zero, Vector2.One),
        ["fill-x"] = (new(0, 0.5f), new(1, 0.5f)),
        ["fill-y"] = (new(0.5f, 0), new(0.5f, 1)),
        ["fill-top"] = (new(0, 1), new(1, 1)),
        ["fill-bottom"] = (new(0, 0), new(1, 0)),
        ["fill-left"] = (new(0, 0), new(0, 1)),
        ["fill-right"] = (new(1, 0), new(1, 1)),
    };

    public bool? Flag(Part part, string name)
    {
        if (part.Attributes.GetValueOrDefault(name) is not { } setting)
            return null;
        if (bool.TryParse(setting.Text, out bool value))
            return value;
        faults.Add(setting, $"{name} is true or false, not \"{setting.Text}\"");
        return null;
    }

    public Place Read(Part part, bool isLayout)
    {
        float[]? scale = Numbers(part, "scale", 1, 2);
        var all = new Place
        {
            IsLayout = isLayout,
            Scale = scale == null ? Vector3.One : new Vector3(scale[0], scale[^1], scale.Length == 1 ? scale[0] : 1),
            Rotation = Numbers(part, "rotation", 1)?[0] ?? 0,
        };
        return isLayout ? ReadLayout(part, all) : all with { At = ReadPoint(part) };
    }

    private Vector3 ReadPoint(Part part)
    {
        foreach (string name in (string[])["anchor", "size", "width", "height", "margin", "pivot"])
        {
            if (part.Attributes.GetValueOrDefault(name) is { } setting)
                faults.Add(setting, $"an object of the world has no {name}");
        }
        return Numbers(part, "at", 2, 3) is { } at ? new Vector3(at[0], at[1], at.Length > 2 ? at[2] : 0) : Vector3.Zero;
    }

    private Place ReadLayout(Part part, Place place)
    {
        float[]? size = Numbers(part, "size", 1, 2);
        float? width = Numbers(part, "width", 1)?[0] ?? size?[0];
        float? height = Numbers(part, "height", 1)?[0] ?? size?[^1];
        float[] at = Numbers(part, "at", 2) ?? [0, 0];
        float[]? margins = Numbers(part, "margin", 1, 2, 4);
        Padding margin = margins == null ? default : Padding.Of(margins);

        // Without a size or a point, it covers its parent.
        bool isPlaced = width != null || height != null || part.Attributes.ContainsKey("at");
        (Vector2 min, Vector2 max) = ReadAnchor(part, isPlaced ? "center" : "fill");
        if (margins != null && min == max && min is { X: 0.5f, Y: 0.5f })
            faults.Add(part.Attributes["margin"]!, "margin is the distance from edges, but the object stands in the middle: set an anchor, such as fill");
        Vector2 pivot = Numbers(part, "pivot", 2) is { } own ? new Vector2(own[0], own[1]) : (min + max) / 2;
        Vector2? picture = PictureSize(part);
        (float x, float sizeX) = Along(min.X, max.X, pivot.X, at[0], width ?? picture?.X, margin.Left, margin.Right);
        (float y, float sizeY) = Along(min.Y, max.Y, pivot.Y, at[1], height ?? picture?.Y, margin.Bottom, margin.Top);
        return place with { AnchorMin = min, AnchorMax = max, Pivot = pivot, At = new Vector3(x, y, 0), Size = new Vector2(sizeX, sizeY) };
    }

    /// <summary>The size that its picture was drawn in.</summary>
    private static Vector2? PictureSize(Part part) =>
        part.Components.Find(component => component.Type == typeof(Picture))?.Settings.GetValueOrDefault("sprite")?.Text is ['@', .. var sprite]
            && Assets.Has(typeof(Sprite), sprite) ? Assets.Sprite(sprite).Size : null;

    /// <summary>Position and size along one axis.</summary>
    private static (float At, float Size) Along(float min, float max, float pivot, float at, float? size, float before, float after)
    {
        if (min != max)
            return (at + before * (1 - pivot) - after * pivot, -before - after);
        // Held by one edge, it keeps its distance from that one.
        return (at + (min == 0 ? before : min == 1 ? -after : 0), size ?? 100);
    }

    private (Vector2 Min, Vector2 Max) ReadAnchor(Part part, string otherwise)
    {
        if (part.Attributes.GetValueOrDefault("anchor") is not { } setting)
            return Anchors[otherwise];
        if (Anchors.TryGetValue(setting.Text!, out (Vector2, Vector2) anchor))
            return anchor;
        if (char.IsAsciiLetter(setting.Text.AsSpan().TrimStart() is [var first, ..] ? first : 'a'))
        {
            faults.Add(setting, $"there is no anchor \"{setting.Text}\" (there are {string.Join(", ", Anchors.Keys)})");
            return Anchors[otherwise];
        }
        return Numbers(part, "anchor", 4) is { } numbers ? (new(numbers[0], numbers[1]), new(numbers[2], numbers[3])) : Anchors[otherwise];
    }

    private float[]? Numbers(Part part, string name, params ReadOnlySpan<int> counts)
    {
        if (part.Attributes.GetValueOrDefault(name) is not { } setting)
            return null;
        string[] words = setting.Text!.Split([' ', ','], StringSplitOptions.RemoveEmptyEntries);
        var numbers = new float[words.Length];
        bool isRight = counts.Contains(words.Length);
        for (int i = 0; i < words.Length; i++)
            isRight &= float.TryParse(words[i], NumberStyles.Float, CultureInfo.InvariantCulture, out numbers[i]);
        if (isRight)
            return numbers;
        faults.Add(setting, $"{name}=\"{setting.Text}\" should be {string.Join(" or ", counts.ToArray())} numbers");
        return null;
    }

    private static (Vector2, Vector2) Point(float x, float y) => (new(x, y), new(x, y));
}
