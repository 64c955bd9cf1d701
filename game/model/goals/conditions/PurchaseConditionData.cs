/*
 * Supplies the time window and the expected answer for a PurchaseCondition. With IsPurchaser
 * false, the condition asks for a player without a purchase inside the window, which includes one
 * who bought something earlier.
 */
namespace Veltrane;

public interface IPurchaseConditionData : IConditionData
{
    /// <summary>How long ago a purchase may be, in seconds.</summary>
    double PurchaseTimeWindow { get; }

    bool IsPurchaser { get; }
}

public class PurchaseConditionData : ConditionData, IPurchaseConditionData
{
    private double _purchaseTimeWindow;
    private bool _isPurchaser;

    public double PurchaseTimeWindow => _purchaseTimeWindow;

    public bool IsPurchaser => _isPurchaser;

    public override ICondition CreateCondition() => new PurchaseCondition(this, ConditionSaveData);
}

public class PurchaseConditionDataAsset : ConditionDataAsset<PurchaseConditionData>;
