/*
 * Keeps one rarity's look and lets an event's record replace it. Create fills only the ids and the
 * name from a spreadsheet row. Override swaps name, colours and icon, after setting aside the
 * colours that OriginalColors goes on returning.
 */
using Localization;

namespace Veltrane;

/// <summary>Name, colours and icon with which cards of a rarity are shown.</summary>
public class RarityVisualData : VisualRecord
{
    private string _id = "";
    private string? _contentId;

    [Phrase]
    private string? _rarityName;
    private RarityColours _colors = new();
    private Named<Sprite> _icon;
    private bool _originalColorsSet;
    private RarityColours? _originalColors;

    public override string id => _id;

    public string? contentId => _contentId;

    public string RarityName => Translator.Phrase(_rarityName ?? "");

    public RarityColours Colors => _colors;

    public Sprite? Icon => _icon;

    /// <summary>The main game's colours, also while an event changes them.</summary>
    public RarityColours OriginalColors => _originalColorsSet ? _originalColors! : _colors;

    /// <summary>
    /// An empty cell reads as null, which becomes an empty id but stays null for the content id and
    /// the name.
    /// </summary>
    public static RarityVisualData Create(IEnumerable<KeyValuePair<string, string>> rows)
    {
        var row = new TabularRow(rows);
        return new RarityVisualData { _id = row["genericName"] ?? "", _contentId = row["Content ID"], _rarityName = row["Rarity Name"] };
    }

    public override void Override(IVisualData overrideVisuals)
    {
        var other = (RarityVisualData)overrideVisuals;
        // Only the first override stores anything: after colours A give way to B and then C, the
        // original is still A.
        _originalColors ??= _colors;
        _originalColorsSet = true;
        _rarityName = other.RarityName;
        _colors = other._colors;
        // Taken over even when the other record has no icon; there is no Prefer here.
        _icon = other._icon;
    }
}
