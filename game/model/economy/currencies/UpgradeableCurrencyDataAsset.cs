/*
 * Prepares the record of an upgradeable currency at load. The currency type decides from which
 * visual list the slot number is read. Collector and character cards then also take over the looks
 * of what their first modifier changes, which must already be in the static data. Last, the base
 * class adds the finished record.
 */
namespace Veltrane;

/// <summary>A card. It loads after the modifier categories and the businesses, whose looks it shows.</summary>
public class UpgradeableCurrencyDataAsset : StaticDataAsset<UpgradeableCurrencyData, IUpgradeableCurrencyData>
{
    private int visualDataSlot = 0;

    public override void Load(IStaticDataManager staticDataManager)
    {
        VisualDataManager visuals = VisualDataManager.Instance;
        // A record of another type gets no visuals here but is still added below.
        switch (_data.CurrencyType)
        {
            case CurrencyType.CardCollector:
                _data.SetVisuals(visuals.GetCollectorVisualData(visualDataSlot));
                SetModifierVisuals(staticDataManager);
                break;
            case CurrencyType.CardBusiness:
                _data.SetVisuals(visuals.GetGeneratorVisualData(visualDataSlot));
                break;
            case CurrencyType.CardCharacter:
                _data.SetVisuals(visuals.GetCharacterVisualData(visualDataSlot));
                SetModifierVisuals(staticDataManager);
                break;
        }

        base.Load(staticDataManager);
    }

    /// <summary>The card shows what its first modifier changes: the category, or the one business it works for.</summary>
    private void SetModifierVisuals(IStaticDataManager staticDataManager)
    {
        // Without visuals of its own or without a modifier, the card has nothing to show and is
        // left as it is.
        if (_data.GetVisuals<CharacterVisualData>() is not { } card || _data.modifierDatas is not [var modifier, ..])
            return;
        var category = staticDataManager.GetData<IModifierCategoryData>(modifier.modifierCategoryId) as ModifierCategoryData;
        if (category?.GetVisuals() is { } categoryVisuals)
            card.SetModifierVisualData(categoryVisuals);
        // Only a character card whose modifier names a single business goes on, so modifiableId is
        // expected to be set from here.
        if (modifier.affectAll || _data.CurrencyType != CurrencyType.CardCharacter)
            return;
        IGeneratorData? business = staticDataManager.GetData<IGeneratorData>(modifier.modifiableId!);
        if (business?.GetVisuals<ICurrencyVisualData>() is { } businessVisuals)
            card.ModifierVisuals.SetModifiedVisuals(businessVisuals);
    }
}
