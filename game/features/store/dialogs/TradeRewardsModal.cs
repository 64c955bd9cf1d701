using Features.Cards;
using Veltrane;

namespace UI.Modals;

/// <summary>Shows what a trade brought: a card counts up to what the player has now, anything else says how much came.</summary>
public class TradeRewardsModal : NoticeModal
{
    [Authored]
    private LayoutRect cardParent = null!;

    [Authored]
    private Template rewardCardPrefab = null!;

    /// <summary>The exchange must have been made.</summary>
    public void SetExchange(Exchange exchange)
    {
        ICurrency currency = DependencyContainer.Resolve<ICurrencyManager>().GetCurrency(exchange.OutputAmount.currencyId)!;
        var gain = new CoolerModal.DisplayCurrencyAmount
        {
            currency = currency,
            startingAmount = currency.Get() - exchange.OutputAmount.currencyAmount,
            targetAmount = currency is IUpgradeableCurrency ? currency.Get() : exchange.OutputAmount.currencyAmount,
            displayNew = currency.currencySavedData.isNew,
        };
        rewardCardPrefab.Create<CoolerModalCard>(cardParent).Initialize(gain, true, true, "", true);
    }
}
