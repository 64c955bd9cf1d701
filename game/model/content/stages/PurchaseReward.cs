namespace Veltrane;

/// <summary>A premium crate of the stage's store.</summary>
public class PurchaseReward : VisualEntityData<CoolerVisualData>
{
    /// <summary>Also the source of what buying it grants.</summary>
    public string id = null!;

    [VisualDataSlot(VisualDataSlotType.Cooler)]
    private int visualDataSlot;

    [GuidReference(typeof(ICurrencyData))]
    public string currencyId = null!;
    public int cost;

    [GuidReference(typeof(IRewardData))]
    public string rewardId = null!;

    [GuidReference(typeof(IConditionData))]
    public string unlockCondition = "";

    public int VisualDataSlot => visualDataSlot;
}
