/*
 * Identifies a collector and lists its cards; the id doubles as modifiableId, so a modifier that
 * targets it reaches this collector.
 */
namespace Veltrane;

public abstract class BaseCollectorData : IBaseCollectorData
{
    private string _id = null!;
    /// <summary>
    /// BaseCollectorEntity reads the first entry when it checks the unlock, so there must be at
    /// least one.
    /// </summary>
    [GuidReference(typeof(IUpgradeableCurrencyData))]
    private string[] _associatedCurrencyIds = [];

    protected BaseCollectorData()
    {
    }

    protected BaseCollectorData(string id, string[] associatedCurrencyIds)
    {
        _id = id;
        _associatedCurrencyIds = associatedCurrencyIds;
    }

    public string id => _id;

    public string modifiableId => _id;

    public string[] associatedUpgradeableCurrencyIds => _associatedCurrencyIds;

    public bool isContentSpecific => true;
}
