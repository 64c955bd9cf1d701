namespace Veltrane;

/// <summary>The registry as the cards see it.</summary>
public interface IUpgradeableCurrencyManager : ICurrencyManager
{
    IUpgradeableCurrency? GetUpgradeableCurrency(string id);

    IUpgradeableCurrency[] GetAllUpgradeableCurrencies();
}
