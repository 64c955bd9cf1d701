/*
 * Offers one promotion as a tile, pictured by its first reward, and reports through onPurchased
 * when it should go. Both ways out meet in Leave: Take after a successful purchase, and
 * LeaveIfOver when the manager reports a change and the promotion is no longer available. The
 * owner removes the tile; StoreScreen does so by destroying it.
 */
using Core;
using Services.StoreService;
using UI.Modals;
using Veltrane;

namespace UI;

/// <summary>A deal in the store, above the packs of the currency that upgrades cost.</summary>
public class UpgradeCurrencyOffer : Component
{
    /// <summary>
    /// An index into PurchaseTiers, so the reward's currency needs at least three tiers.
    /// </summary>
    private const int PicturedTier = 2;

    [Authored]
    private Button button = null!;

    [Authored]
    private Label titleDisplay = null!;

    [Authored]
    private Picture iconDisplay = null!;

    [Authored]
    private Label rewardAmountDisplay = null!;

    /// <summary>Otherwise a tap takes the offer at once.</summary>
    [Authored(Optional = true)]
    private bool showConfirmation;

    /// <summary>The deal has been taken, here or elsewhere, or is over.</summary>
    public Action? onPurchased;

    private Promotion? _promotion;
    private PromotionsManager? _promotionsManager;

    private static DependencyContainer Container => PexilLoader.Instance.DependencyContainer!;

    public void Initialize(Promotion promotion, bool inEvent)
    {
        _promotion = promotion;
        CurrencyAmount reward = Container.Resolve<Store>().ContentsOf(promotion.StoreOfferData)[0];
        titleDisplay.Text = promotion.Title(inEvent);
        rewardAmountDisplay.Text = StoreText.Times(reward.currencyAmount);
        iconDisplay.Sprite = Container.Resolve<ICurrencyManager>().GetCurrency(reward.currencyId)!.GetVisuals()!.PurchaseTiers[PicturedTier].thumbnail;
        _promotionsManager = Container.Resolve<PromotionsManager>();
        // Subscribed last, so that a promotion without rewards, which throws above, leaves no
        // handler behind.
        _promotionsManager.OnChange += LeaveIfOver;
    }

    protected override void OnCreated() => button.Clicked.Add(() => Take().DoNotAwait());

    protected override void OnDestroyed() => _promotionsManager?.OnChange -= LeaveIfOver;

    private async Task Take()
    {
        if (_promotion is null) Container.Resolve<ScreenManager>().ShowModal<PromoNotFoundModal>(forceToTopOfQueue: false);
        else if (await _promotionsManager!.OpenOrTake(_promotion, showConfirmation)) Leave();
    }

    private void LeaveIfOver()
    {
        if (_promotion is { Available: false }) Leave();
    }

    private void Leave()
    {
        if (_promotion is null) return;
        // Cleared before the callback, so onPurchased comes once even if the purchase first raises
        // OnChange and then returns true to Take.
        _promotion = null;
        onPurchased?.Invoke();
    }
}
