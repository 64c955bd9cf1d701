using System.Globalization;

namespace Veltrane;

/// <summary>One row of the visuals' spreadsheet: its cells by the names of their columns.</summary>
public sealed class TabularRow(IEnumerable<KeyValuePair<string, string>> cells)
{
    private readonly Dictionary<string, string> _cells = new(cells);

    /// <summary>Null where the row has no such column or nothing in it.</summary>
    public string? this[string column] => _cells.GetValueOrDefault(column) is { Length: > 0 } text ? text : null;

    public float Number(string column, float fallback = 0) =>
        this[column] is { } text ? float.Parse(text, CultureInfo.InvariantCulture) : fallback;
}
