/*
 * Sells one card of a shelf at a price that can change with each purchase. The card's id, the
 * purchase count and the seen flag live in the saved data passed in, so a change is in the save
 * object at once. The card and its price entry are looked up by SetCurrency, which must have
 * succeeded before the price is asked for or Buy is called.
 */
using System.Numerics;
using UI;

namespace Veltrane;

public class TimedCurrency(
    TimedCurrencySavedData savedData, Dictionary<string, TimedCurrencyCost> costs, ICurrencyManager currencyManager,
    IActionManager actionManager) : ITimedCurrency
{
    private ICurrency _currency = null!;
    private TimedCurrencyCost _currencyCost = null!;

    public string CurrencyId => savedData.CurrencyId ?? "";

    public ICurrency Currency => _currency;

    public int Purchased => savedData.Purchased;

    public bool HasSeen => savedData.HasSeen;

    /// <summary>Throws for a card that doesn't exist or has no price: a saved one may be of an older version.</summary>
    public void SetCurrency(string currencyId)
    {
        _currency = currencyManager.GetCurrency<IUpgradeableCurrency>(currencyId)
            ?? throw new KeyNotFoundException($"There is no card {currencyId}");
        savedData.CurrencyId = currencyId;
        // Prices are keyed by rarity id. A rarity without a price throws the same exception type
        // as a missing card, so the shelf can catch both in one place.
        _currencyCost = costs[_currency.rarityData.id];
    }

    public void ResetPurchases()
    {
        savedData.Purchased = 0;
        savedData.HasSeen = false;
    }

    public bool CanAfford() => GetPurchaseCostCurrency().Get() >= GetPurchaseCost();

    public void Buy()
    {
        if (!CanAfford())
            return;
        string source = "timed_card_" + CurrencyId;
        // Paid before the counter goes up, because GetPurchaseCost reads the counter and would
        // otherwise charge the price of the next one.
        currencyManager.RemoveCurrencyAmount(_currencyCost.CurrencyId, GetPurchaseCost(), source);
        savedData.Purchased++;
        currencyManager.AddCurrencyAmount(
            CurrencyId, 1, source, Vector2.Zero, SprayVisuals.Enabled, ParticleCount.Default);

        BuyTimedCurrencyEvent bought = actionManager.GetEvent<BuyTimedCurrencyEvent>();
        bought.TimedCurrency = this;
        actionManager.QueueEvent(bought);
    }

    /// <summary>
    /// With an Amount of 100 and an Attrition of 20 the first costs 100, the second 120 and the
    /// third 140; ResetPurchases brings it back to 100.
    /// </summary>
    public int GetPurchaseCost() => _currencyCost.Amount + _currencyCost.Attrition * savedData.Purchased;

    public ICurrency GetPurchaseCostCurrency() => currencyManager.GetCurrency(_currencyCost.CurrencyId)!;

    public void SetSeen() => savedData.HasSeen = true;
}
