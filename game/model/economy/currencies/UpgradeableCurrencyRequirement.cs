namespace Veltrane;

/// <summary>A card that must be owned, and at what level, before a business or a collector can be bought or automated.</summary>
public class UpgradeableCurrencyRequirement
{
    [Needed, GuidReference(typeof(IUpgradeableCurrencyData))]
    private string _upgradeableCurrencyId = "";
    private int _upgradeableCurrencyLevel;

    public UpgradeableCurrencyRequirement()
    {
    }

    public UpgradeableCurrencyRequirement(string upgradeableCurrencyId, int upgradeableCurrencyLevel)
    {
        _upgradeableCurrencyId = upgradeableCurrencyId;
        _upgradeableCurrencyLevel = upgradeableCurrencyLevel;
    }

    public UpgradeableCurrencyRequirement(UpgradeableCurrencyRequirement other)
        : this(other._upgradeableCurrencyId, other._upgradeableCurrencyLevel)
    {
    }

    public string upgradeableCurrencyId => _upgradeableCurrencyId;

    public int upgradeableCurrencyLevel => _upgradeableCurrencyLevel;
}
