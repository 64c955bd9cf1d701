/*
 * Narrows the general parameters to the types that CollectorEntity needs. Each property stores its
 * value in the matching base property and casts it on reading, so a value of another type set
 * through the base makes the getter here throw.
 */
namespace Veltrane;

/// <summary>What a <see cref="CollectorEntity"/> is made of.</summary>
public class CollectorEntityParameters : BaseCollectorEntityParameters
{
    public required ICollectorEntityData collectorEntityData
    {
        get => (ICollectorEntityData)baseCollectorEntityData;
        set => baseCollectorEntityData = value;
    }

    public required CollectorEntitySavedData collectorEntitySavedData
    {
        get => (CollectorEntitySavedData)baseCollectorEntitySavedData;
        set => baseCollectorEntitySavedData = value;
    }

    public required ICollectorBalanceData collectorBalanceData
    {
        get => (ICollectorBalanceData)baseCollectorBalanceData;
        set => baseCollectorBalanceData = value;
    }

    public required ICollectorData collectorData
    {
        get => (ICollectorData)baseCollectorData;
        set => baseCollectorData = value;
    }
}
