/*
 * Gives upgradeable currencies their own record type, with CurrencyVisualData's members unchanged.
 */
namespace Veltrane;

public class UpgradeableCurrencyVisualData : CurrencyVisualData;
