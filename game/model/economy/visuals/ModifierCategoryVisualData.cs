/*
 * Keeps the name and icons that stand for a kind of modifier, or for the one business it belongs
 * to. SetModifiedVisuals points the record at that business, whose name then wins over the stored
 * one. Override copies another record over this one, which is also how a character's modifier look
 * gets filled.
 */
namespace Veltrane;

/// <summary>Name and icons with which the modifiers of a category are shown.</summary>
public class ModifierCategoryVisualData : VisualRecord, IModifierCategoryVisualData
{
    private string _id = "";
    private string? _contentId;
    [Phrase]
    private string? _modifierName;

    /// <summary>The business that the modifier belongs to. Its name follows the player's language.</summary>
    private ICurrencyVisualData? _modified;
    private Named<Sprite> _inlineSprite;
    private Named<Sprite> _modifierIconSmall;
    private Named<Sprite> _modifierIconLarge;
    private Named<Sprite> _modifierRewardIcon;

    public override string id => _id;

    public string? contentId => _contentId;

    public string? ModifierName => _modified?.CurrencyName ?? _modifierName;

    public string? InlineSprite => _inlineSprite.Name;

    public Sprite? ModifierIconSmall => _modifierIconSmall;

    public Sprite? ModifierIconLarge => _modifierIconLarge;

    public Sprite? ModifierRewardIcon => _modifierRewardIcon;

    public static ModifierCategoryVisualData Create(IEnumerable<KeyValuePair<string, string>> rows)
    {
        var row = new TabularRow(rows);
        return new ModifierCategoryVisualData { _modifierName = row["Modifier Name"], _inlineSprite = new Named<Sprite>(row["Inline Sprite"]) };
    }

    /// <summary>
    /// The inline sprite and the reward icon stay those of the category.
    /// </summary>
    public void SetModifiedVisuals(ICurrencyVisualData currencyVisualData)
    {
        _modifierIconSmall = currencyVisualData.IconSmall;
        // The medium icon serves as the large one; the business's own IconLarge is fetched only
        // when it is shown.
        _modifierIconLarge = currencyVisualData.IconMedium;
        _modified = currencyVisualData;
    }

    public override void Override(IVisualData overrideVisuals)
    {
        var other = (ModifierCategoryVisualData)overrideVisuals;
        // Only the inline sprite goes through Prefer; the rest is taken over even when unset. Name
        // and business change together, because a business left from before would hide the new
        // name.
        _inlineSprite = Prefer(other._inlineSprite, _inlineSprite);
        (_modifierName, _modified) = (other._modifierName, other._modified);
        _modifierIconSmall = other._modifierIconSmall;
        _modifierIconLarge = other._modifierIconLarge;
        _modifierRewardIcon = other._modifierRewardIcon;
    }
}
