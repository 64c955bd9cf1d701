/*
 * Shows one card from the shelf with its current price and buys it through the ITimedCurrency.
 * Initialize stores the card, spawns its view and subscribes. After a purchase, the change of the
 * card's own currency brings RefreshDetails, which reads the price again. A refreshed set closes
 * the modal.
 */
using Features.Cards;
using Localization;
using Veltrane;

namespace UI.Modals;

/// <summary>Sells a card of the shelf, one for each press, until the shelf is filled anew.</summary>
public class BuyTimedCardModal : Modal
{
    [Authored]
    private LayoutRect timerCardParent = null!;

    [Authored]
    private Template timedCardBaseCharacter = null!;

    [Authored]
    private Template timedCardBusiness = null!;

    [Authored]
    private Template timedCardCollector = null!;

    [Authored]
    private Button _buyButton = null!;

    [Authored]
    private Label _costDisplay = null!, _lastWordDisplay = null!;

    private ITimedCurrency? _timedCurrency;

    public override Button? PositiveButton => _buyButton;

    public void Initialize(ITimedCurrency timedCurrency, IActionManager actionManager)
    {
        _timedCurrency = timedCurrency;
        // Only upgradeable currencies can be offered here; another kind makes the cast throw.
        var card = (IUpgradeableCurrency)timedCurrency.Currency;
        SpawnCard(card);
        _lastWordDisplay.ShowLastWord(card, DependencyContainer);
        RefreshDetails();
        this.Listen<CurrencyChangedEvent>(actionManager, _ => RefreshDetails(), timedCurrency.Currency);
        // The card held here came from the set as it was before the refresh, so the offer ends
        // with it.
        this.Listen<TimedCurrencySetRefreshedEvent>(actionManager, _ => Close());
        _buyButton.Clicked.Add(Buy);
    }

    /// <summary>
    /// Initialize may run while the object is still inactive, when RefreshDetails does nothing, so
    /// the details are filled in again here.
    /// </summary>
    public override void OnShown() => RefreshDetails();

    private void Buy()
    {
        _timedCurrency!.Buy();
        // The next card costs more, which the second half of a double click hasn't seen.
        _buyButton.Rest(PointerInput.DoubleClickSeconds);
    }

    /// <summary>
    /// The card type selects both template and options. The business card gets null options, and a
    /// type outside these three throws. The upgrade modal is turned off in the options of the other
    /// two.
    /// </summary>
    private void SpawnCard(IUpgradeableCurrency card)
    {
        CurrencyType type = card.currencyData.CurrencyType;
        (Template template, CharacterCardOptions? options) = type switch
        {
            CurrencyType.CardCollector => (timedCardCollector, new CollectorCardOptions { upgradeModalEnabled = false }),
            CurrencyType.CardBusiness => (timedCardBusiness, null),
            CurrencyType.CardCharacter => (timedCardBaseCharacter, new CharacterCardOptions { forceUnlocked = true, upgradeModalEnabled = false }),
            _ => throw new ArgumentOutOfRangeException(nameof(CurrencyType), type.ToString()),
        };
        template.Create<UpgradeableCurrencyCard>(timerCardParent).Initialize(card, options);
    }

    private void RefreshDetails()
    {
        // Stopping here while hidden also keeps a card from being marked as seen before the player
        // has had it on screen.
        if (_timedCurrency is null || !Object.ActiveInTree) return;
        _timedCurrency.SetSeen();
        // One call sets the button and the price colour, so the two can't disagree.
        bool isAffordable = _buyButton.Interactable = _timedCurrency.CanAfford();
        string icon = SpriteTag.Of(_timedCurrency.GetPurchaseCostCurrency().GetVisuals()!.SpriteAsset);
        string cost = Translator.AbbreviateNumberShort(_timedCurrency.GetPurchaseCost());
        _costDisplay.Text = $"<size=80%>{icon}</size>{(isAffordable ? cost : $"<color=#DCF5FF>{cost}</color>")}";
    }
}
