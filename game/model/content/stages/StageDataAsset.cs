/*
 * Resolves the visual slots of a stage and its premium crates into visuals when the asset loads.
 */
namespace Veltrane;

public class StageDataAsset : StaticDataAsset<StageData, IStageData>
{
    [VisualDataSlot(VisualDataSlotType.Stage)]
    private int visualDataSlot;

    public override void Load(IStaticDataManager staticDataManager)
    {
        // Visuals are set before the base loads, so its work already finds them.
        _data.SetStageVisualData(VisualDataManager.Instance.GetStageVisualData(visualDataSlot));
        foreach (PurchaseReward reward in _data.purchaseRewards)
            reward.SetVisuals(VisualDataManager.Instance.GetCoolerVisualData(reward.VisualDataSlot));
        base.Load(staticDataManager);
    }
}
