/*
 * Joins currency, upgrade price and modifier data, so that UpgradeableCurrency can serve all three
 * roles from one record.
 */
namespace Veltrane;

public interface IUpgradeableCurrencyData : ICurrencyData, IUpgradeData, IModifierDataCollection;
