/*
 * Previews a crate's possible contents and offers it for hard currency. Initialize works out the
 * contents once and uses them for the crate's look, the sample cards and the odds, so that the
 * three agree. Preview builds a card to suit each currency's type. The info button opens the odds
 * through ShowOdds, and the buy button hands the same PurchaseReward to the Store.
 */
using Core;
using Features.Cards;
using Services.StoreService;
using Veltrane;

namespace UI.Modals;

/// <summary>Shows what a crate can hold, and sells it.</summary>
public class BuyCoolerModal : Modal
{
    [Authored]
    private CoolerLook look = null!;

    [Authored]
    private Label _coolerNameDisplay = null!;

    [Authored]
    private Label _buyButtonCostDisplay = null!;

    [Authored]
    private Template _characterCardTemplate = null!;

    [Authored]
    private Template _businessCardTemplate = null!;

    [Authored]
    private LayoutRect[] cardSlots = null!;

    [Authored]
    private Button _cancelButton = null!;

    [Authored]
    private Button _buyButton = null!;

    /// <summary>Leads to the odds.</summary>
    [Authored]
    private Button _infoButton = null!;

    public override Button? PositiveButton => _buyButton;

    public override Button? NegativeButton => _cancelButton;

    /// <summary>
    /// Call it once per modal: each call creates cards in the slots and adds another handler to the
    /// info button.
    /// </summary>
    public void Initialize(PurchaseReward coolerData)
    {
        var stats = DependencyContainer.Resolve<EntityStats>();
        var contents = new CoolerContents(DependencyContainer.Resolve<IRewardManager>().GetReward(coolerData.rewardId)!, stats);
        CoolerVisualData visuals = VisualDataManager.Instance.GetCoolerVisualData(coolerData.VisualDataSlot)!;
        look.Paint(visuals, stats);
        look.Promise(contents);
        _coolerNameDisplay.Text = visuals.name;
        _buyButtonCostDisplay.Text = StoreText.HardPrice(coolerData.cost);
        // Zip stops at the shorter list: 5 cards for 3 slots show 3, and 2 cards leave a slot
        // empty. The cards come shuffled, so which ones appear can vary. Each must be an
        // IUpgradeableCurrency, or the cast throws.
        foreach ((LayoutRect slot, ICurrency card) in cardSlots.Zip(contents.CardsForDialog())) Preview((IUpgradeableCurrency)card, slot);

        _infoButton.Clicked.Add(() => ShowOdds(coolerData, contents));
        CloseAfter(_buyButton, () => DependencyContainer.Resolve<Store>().BuyCooler(coolerData));
    }

    private void Preview(IUpgradeableCurrency card, LayoutRect slot)
    {
        // Business cards need their own template and component; other types fall through to the
        // character card.
        if (card.currencyData.CurrencyType == CurrencyType.CardBusiness)
        {
            _businessCardTemplate.Create<GeneratorCard>(slot).Initialize(card, new GeneratorCardOptions { showNotificationIcon = false, showRequirements = false });
            return;
        }
        // Shown as unlocked and without the upgrade modal, since this is a preview. The new icon
        // needs both conditions: a card not yet obtained but with a count of 1 or more doesn't get
        // it.
        _characterCardTemplate.Create<CharacterCard>(slot).Initialize(card, new CharacterCardOptions
        {
            showRequirements = false,
            upgradeModalEnabled = false,
            forceUnlocked = true,
            showNotificationIcon = false,
            showNewIcon = !card.obtained && card.Get() < 1,
        });
    }

    /// <summary>
    /// Goes to the top of the queue because it is opened from this modal. If no modal comes back,
    /// nothing is initialized.
    /// </summary>
    private void ShowOdds(PurchaseReward coolerData, CoolerContents contents) =>
        _screenManager.ShowModal<ProbabilityBreakdownModal>(forceToTopOfQueue: true)?.Initialize(
            coolerData, DependencyContainer.Resolve<IRewardManager>(), DependencyContainer.Resolve<ISharedContent>(),
            DependencyContainer.Resolve<IContent>(), DependencyContainer.Resolve<ICurrencyManager>(), contents.ByRarity);
}
