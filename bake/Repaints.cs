/*
 * Makes the repainted copies of a drawing: Of first lets Dress hide elements by repaint name, then
 * Paint changes the colours that are left. It works on plain text with regular expressions, and
 * StyleValues must have put in the palette's values before, since Paint finds only literal hex
 * colours. The table is read once, in the constructor, and a drawing that doesn't ask for repaints
 * passes through untouched.
 */
using System.Text.Json;
using System.Text.RegularExpressions;

namespace Bake;

/// <summary>The other weathers and seasons of art/repaints.json, in which a drawing with data-repainted is baked as well.</summary>
public sealed partial class Repaints
{
    private static readonly JsonSerializerOptions Json = new(JsonSerializerDefaults.Web) { ReadCommentHandling = JsonCommentHandling.Skip, AllowTrailingCommas = true };

    private readonly string _file;
    private readonly Table _table;

    public Repaints(string contentFolder)
    {
        _file = Path.Combine(contentFolder, "art", "repaints.json");
        try
        {
            _table = File.Exists(_file) ? JsonSerializer.Deserialize<Table>(File.ReadAllText(_file), Json)! : new Table([], []);
        }
        catch (JsonException problem)
        {
            // JsonException counts lines from 0, the build's errors from 1.
            throw BakeException.At(_file, 1 + (int)(problem.LineNumber ?? 0), problem.Message);
        }
    }

    /// <summary>The drawing as it is and, if it asks for that, once more for each repaint, whose name ends its own.</summary>
    public IEnumerable<(string Name, string Svg)> Of((string Name, string Svg) drawing) => drawing.Svg.Contains("data-repainted=")
        ? _table.Repaints.Select(repaint => ($"{drawing.Name}_{repaint.Key}", Paint(Dress(drawing.Svg, repaint.Key), repaint.Value))).Prepend((drawing.Name, Dress(drawing.Svg, "")))
        : [drawing];

    /// <summary>Hides the elements whose data-only doesn't name this repaint, and those whose data-not does.</summary>
    private static string Dress(string svg, string repaint) => Choice().Replace(svg, choice =>
        choice.Groups[2].Value.Split(' ').Contains(repaint) == (choice.Groups[1].Value == "only") ? "" : "display=\"none\"");

    private string Paint(string svg, Repaint repaint) => Colour().Replace(svg, match =>
    {
        // Short colours are doubled, "#abc" to "#AABBCC", so the table's colours and lights must
        // be written as # and six capital digits to be found.
        string hex = match.Value[1..].ToUpperInvariant();
        string colour = Replaced("#" + (hex.Length == 3 ? string.Concat(hex.Select(digit => $"{digit}{digit}")) : hex), repaint);
        // Lights are compared after the replacement and keep their colour under a tint.
        if (repaint.Tint is null || _table.Lights.Contains(colour))
            return colour;
        // Each channel is multiplied by the tint's: 200 under a tint of 128 gives 200 * 128 / 255
        // = 100, and 255 leaves it as it is.
        return "#" + Convert.ToHexString([.. Convert.FromHexString(colour[1..]).Zip(Convert.FromHexString(repaint.Tint[1..]), (own, tint) => (byte)(own * tint / 255))]);
    });

    /// <summary>
    /// A repaint's own colours win, then those of the repaint it is like, and so on along the
    /// chain. Only colours are inherited this way: Paint takes the tint from the repaint it was
    /// asked for.
    /// </summary>
    private string Replaced(string colour, Repaint repaint)
    {
        if (repaint.Colours?.GetValueOrDefault(colour) is { } other)
            return other;
        if (repaint.Like is not { } like)
            return colour;
        return Replaced(colour, _table.Repaints.GetValueOrDefault(like) ?? throw BakeException.At(_file, 1, $"there is no repaint \"{like}\""));
    }

    [GeneratedRegex("data-(only|not)=\"([^\"]*)\"")]
    private static partial Regex Choice();

    /// <summary>
    /// The look-behind also accepts names that end in color, such as stop-color, so gradients are
    /// repainted too.
    /// </summary>
    [GeneratedRegex("(?<=(fill|stroke|color)=\")#([0-9A-Fa-f]{3}){1,2}(?=\")")]
    private static partial Regex Colour();

    private sealed record Table(string[] Lights, Dictionary<string, Repaint> Repaints);

    private sealed record Repaint(string? Like, string? Tint, Dictionary<string, string>? Colours);
}
