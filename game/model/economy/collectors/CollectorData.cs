/*
 * Gives the shared collector definition a concrete type, together with the asset type that wraps
 * it as static data.
 */
namespace Veltrane;

public class CollectorData : BaseCollectorData, ICollectorData
{
    public CollectorData()
    {
    }

    public CollectorData(string id, string[] associatedCurrencyIds) : base(id, associatedCurrencyIds)
    {
    }
}

public class CollectorDataAsset : StaticDataAsset<CollectorData, ICollectorData>;
