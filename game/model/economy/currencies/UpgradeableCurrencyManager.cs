/*
 * Keeps a second look-up, by id, of those registered currencies that can be upgraded, beside the
 * one in CurrencyManager. Registering and clearing go through the base class first, then update
 * this look-up, so the two stay in step.
 */
namespace Veltrane;

/// <summary>The currency registry of the game: it also knows which currencies are cards.</summary>
public class UpgradeableCurrencyManager(IActionManager actionManager)
    : CurrencyManager(actionManager), IUpgradeableCurrencyManager
{
    private readonly OrderedDictionary<string, IUpgradeableCurrency> _upgradeableCurrencyLookup = [];

    public override void ContentCleared(ClearContentAction clearContentAction)
    {
        base.ContentCleared(clearContentAction);
        _upgradeableCurrencyLookup.Clear();
    }

    public override void RegisterCurrency(ICurrency currency)
    {
        base.RegisterCurrency(currency);
        // A second card with the same id replaces the first and keeps its place in the order.
        if (currency is IUpgradeableCurrency card)
            _upgradeableCurrencyLookup[card.currencyData.id] = card;
    }

    public IUpgradeableCurrency? GetUpgradeableCurrency(string id)
    {
        if (_upgradeableCurrencyLookup.TryGetValue(id, out IUpgradeableCurrency? card))
            return card;
        ReportMissing(id);
        return null;
    }

    /// <summary>
    /// A new array on each call, in the order of registration, so callers may change it freely.
    /// </summary>
    public IUpgradeableCurrency[] GetAllUpgradeableCurrencies() => [.. _upgradeableCurrencyLookup.Values];
}
