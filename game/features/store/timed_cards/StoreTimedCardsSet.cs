/*
 * Fills the shelf from an ITimedCurrencySet and keeps its new-card alert. Initialize stores the
 * set and draws the cards, and each refresh event replaces them all. A tap on a card opens
 * BuyTimedCardModal for that card. The alert is worked out when the shelf is enabled or redrawn,
 * while leaving the shelf marks its cards as seen.
 */
using Core;
using Features.Cards;
using UI.Modals;
using Veltrane;

namespace UI.Screens;

/// <summary>The shelf with the cards that are on sale for a few hours.</summary>
public class StoreTimedCardsSet : Component
{
    [Authored]
    private Template _businessCardTemplate = null!;

    [Authored]
    private Template _characterCardTemplate = null!;

    [Authored]
    private Template _collectorCardTemplate = null!;

    [Authored]
    private SceneObject _timedCardsLocked = null!;

    [Authored]
    private SceneObject _timedCardsNewAlert = null!;

    [Authored]
    private TimedCardCountdown _timedCardsCountDown = null!;

    [Authored]
    private LayoutRect _timedCardParent = null!;

    /// <summary>
    /// Null until Initialize. OnEnabled and OnDisabled may come earlier, and OnSale then gives an
    /// empty sequence.
    /// </summary>
    private ITimedCurrencySet? _timedCurrencySet;
    private IActionManager _actionManager = null!;
    private ScreenManager _screenManager = null!;

    /// <summary>A place on the shelf stays empty while the player knows too few cards.</summary>
    private IEnumerable<ITimedCurrency> OnSale => _timedCurrencySet?.TimedCurrencies.Where(card => card.Currency is not null) ?? [];

    public void Initialize(ITimedCurrencySet set, IActionManager actionManager, ScreenManager screenManager)
    {
        (_timedCurrencySet, _actionManager, _screenManager) = (set, actionManager, screenManager);
        RefreshCards();
        this.Listen<TimedCurrencySetRefreshedEvent>(actionManager, _ => RefreshCards());
    }

    public void SetLockedState(bool locked) => _timedCardsLocked.SetActive(locked);

    protected override void OnEnabled() => UpdateAlert();

    /// <summary>
    /// Marked on leaving and not on entering, so that the alert can still show during the visit in
    /// which the cards are new.
    /// </summary>
    protected override void OnDisabled()
    {
        foreach (ITimedCurrency card in OnSale) card.SetSeen();
    }

    private void RefreshCards()
    {
        // Without this each refresh would put its cards behind those of the last one. Whatever
        // else is placed under this parent is destroyed too.
        foreach (Node old in _timedCardParent) old.Object.Destroy();
        foreach (ITimedCurrency card in OnSale) Spawn(card);
        // The set can't be null here, because RefreshCards runs only from Initialize and from the
        // listener added there.
        _timedCardsCountDown.SetTimedCurrencySet(_timedCurrencySet!);
        UpdateAlert();
    }

    /// <summary>
    /// The card type selects template and options, and an unknown type throws, which also ends the
    /// redraw before the countdown and the alert are updated.
    /// </summary>
    private void Spawn(ITimedCurrency card)
    {
        (Template template, UpgradeableCurrencyCardOptions options) = card.Currency.currencyData.CurrencyType switch
        {
            CurrencyType.CardCollector => (_collectorCardTemplate, new CollectorCardOptions { clickAction = Offer }),
            CurrencyType.CardBusiness => (_businessCardTemplate, (UpgradeableCurrencyCardOptions)new GeneratorCardOptions { clickAction = Offer }),
            CurrencyType.CardCharacter => (_characterCardTemplate, new CharacterCardOptions { clickAction = Offer, forceUnlocked = true }),
            _ => throw new ArgumentException("Cannot spawn timed card of type CurrencyType"),
        };
        template.Create<UpgradeableCurrencyCard>(_timedCardParent).Initialize((IUpgradeableCurrency)card.Currency, options);

        // Captures this call's card, so each spawned view offers its own. If no modal comes back,
        // nothing is initialized.
        void Offer() => _screenManager.ShowModal<BuyTimedCardModal>(forceToTopOfQueue: false)?.Initialize(card, _actionManager);
    }

    /// <summary>
    /// One unseen card is enough: with three on sale and two seen the alert shows, and an empty
    /// shelf hides it.
    /// </summary>
    private void UpdateAlert() => _timedCardsNewAlert.SetActive(OnSale.Any(card => !card.HasSeen));
}
