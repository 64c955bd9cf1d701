/*
 * Gives the record its visuals, chosen by slot number, before the base class loads it.
 */
namespace Veltrane;

/// <summary>Base of the designer assets that hold a modifier category.</summary>
public abstract class ModifierCategoryDataAsset<TRecord> : StaticDataAsset<TRecord, IModifierCategoryData>
    where TRecord : ModifierCategoryData, new()
{
    private int visualDataSlot = 0;

    public int VisualDataSlot => visualDataSlot;

    public override void Load(IStaticDataManager staticDataManager)
    {
        // Must precede base.Load, so that the record already has its visuals there.
        _data.SetVisuals(VisualDataManager.Instance.GetModifierVisualData(visualDataSlot));
        base.Load(staticDataManager);
    }
}
