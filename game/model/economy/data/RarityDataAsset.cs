/*
 * Attaches the visuals found at the authored slot before the base class adds the record, so the
 * rarity is registered with its looks.
 */
namespace Veltrane;

public class RarityDataAsset : StaticDataAsset<RarityData, IRarityData>
{
    [VisualDataSlot(VisualDataSlotType.Rarity)]
    private int visualDataSlot;

    public int VisualDataSlot => visualDataSlot;

    public override void Load(IStaticDataManager staticDataManager)
    {
        _data.SetVisuals(VisualDataManager.Instance.GetRarityVisualData(visualDataSlot));
        base.Load(staticDataManager);
    }
}
