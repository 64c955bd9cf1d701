namespace Veltrane;

/// <summary>A crate that the store sells during a stage.</summary>
public class PurchaseReward : VisualEntityData<CoolerVisualData>
{
    /// <summary>Also the source under which its contents are booked.</summary>
    public string id = null!;
    public int visualDataSlot;

    /// <summary>What it is paid with.</summary>
    [GuidReference(typeof(ICurrencyData), typeof(IUpgradeableCurrencyData))]
    public string currencyId = null!;
    public int cost;

    [GuidReference(typeof(IRewardData))]
    public string rewardId = null!;

    [GuidReference(typeof(IConditionData))]
    public string unlockCondition = "";

    public int VisualDataSlot => visualDataSlot;
}
