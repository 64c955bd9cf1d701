/*
 * Adds a card's scale and rotation and the look of its modifier to the looks of an upgradeable
 * currency. Create builds a record from table rows, and Override lays an event's record over it.
 * The modifier's look is filled separately by SetModifierVisualData, and Override here doesn't
 * touch it.
 */
namespace Veltrane;

public class CharacterVisualData : UpgradeableCurrencyVisualData, ICharacterVisualData, IUpgradeableCurrencyVisualData
{
    /// <summary>How the card shows what it improves; filled when the card loads.</summary>
    private ModifierCategoryVisualData _modifierVisuals = new();
    private float cardDisplayScale = 0.75f;
    private float cardDisplayRotation;

    public ModifierCategoryVisualData ModifierVisuals => _modifierVisuals;

    public float CardDisplayScale => cardDisplayScale;

    public float CardDisplayRotation => cardDisplayRotation;

    public static new CharacterVisualData Create(IEnumerable<KeyValuePair<string, string>> rows)
    {
        var visuals = new CharacterVisualData();
        visuals.ReadTabular(new TabularRow(rows));
        return visuals;
    }

    public void SetModifierVisualData(ModifierCategoryVisualData modifierCategoryVisualData) =>
        _modifierVisuals.Override(modifierCategoryVisualData);

    public override void Override(IVisualData overrideVisuals)
    {
        base.Override(overrideVisuals);
        var other = (CharacterVisualData)overrideVisuals;
        // Scale and rotation are taken over even at their defaults, without a check whether the
        // event set them.
        cardDisplayScale = other.cardDisplayScale;
        cardDisplayRotation = other.cardDisplayRotation;
    }

    public override VisualRecord Copy()
    {
        var copy = (CharacterVisualData)base.Copy();
        // SetModifierVisualData writes into this record in place, so a copy that shared it would
        // change along with the first.
        copy._modifierVisuals = (ModifierCategoryVisualData)_modifierVisuals.Copy();
        return copy;
    }

    protected override void ReadTabular(TabularRow row)
    {
        base.ReadTabular(row);
        // The rotation isn't read from the rows and stays 0.
        cardDisplayScale = row.Number("Card Display Scale", cardDisplayScale);
    }
}
