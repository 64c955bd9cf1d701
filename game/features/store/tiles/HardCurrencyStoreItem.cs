/*
 * Adds a coupon state to the pack tile. Initialize finds the coupon service, lets the base class
 * fill the tile, then UpdateCouponUI sets the banner and the amount without coupon. The coupon
 * state is asked for anew at each use, but the visuals change only when UpdateCouponUI is called.
 */
using Core;
using Services.StoreService;
using Veltrane;

namespace UI;

/// <summary>A pack of hard currency. While a coupon is active it wears the sale's colours, and says what it would hold without.</summary>
public class HardCurrencyStoreItem : PackStoreItem
{
    private const double ShareWithoutCoupon = 0.5;

    [Authored]
    private SceneObject bonusBanner = null!;

    [Authored]
    private Picture bonusBackground = null!;

    [Authored]
    private Picture themeImage = null!;

    [Authored]
    private SceneObject previousAmountHolder = null!;

    [Authored]
    private Label previousAmountDisplay = null!;

    private CouponSaleService? _couponSaleService;

    /// <summary>
    /// The base class picks the tier by this amount, so a pack of 200 under a coupon keeps the name
    /// and picture of the pack of 100.
    /// </summary>
    protected override double UsualAmount => IsCouponActive ? Amount * ShareWithoutCoupon : Amount;

    private bool IsCouponActive => _couponSaleService?.IsCouponActive() == true;

    public override void Initialize(IStoreOfferData storeItem, ICurrencyManager currencyManager, Store store, double percentageToDisplay)
    {
        // Must come before the base call, which reads UsualAmount and through it the coupon state.
        // Without a service the tile acts as if no coupon were active.
        _couponSaleService = PexilLoader.Instance.DependencyContainer!.TryResolveNullable<CouponSaleService>();
        base.Initialize(storeItem, currencyManager, store, percentageToDisplay);
        UpdateCouponUI();
    }

    public void UpdateCouponUI()
    {
        bool isActive = IsCouponActive;
        bonusBanner.SetActive(isActive);
        bonusBackground.Object.SetActive(isActive);
        previousAmountHolder.SetActive(isActive);
        if (!isActive) return;
        previousAmountDisplay.Text = $"x{UsualAmount}";
        _couponSaleService!.Decorate([bonusBackground], [themeImage]);
    }

    public override void OnClick()
    {
        // Asked at the moment of the tap, so a coupon that ended since the tile was drawn no
        // longer counts.
        if (IsCouponActive) _store.BuyHardCurrencyAsync(_storeItem).DoNotAwait();
        else _store.BuyHardCurrency(_storeItem);
    }

    /// <summary>
    /// The reward id decides here, and the percentage passed in is ignored.
    /// </summary>
    protected override bool ShowsPercentage(double percentage) => !_storeItem.RewardId.Contains("hard_currency_1");
}
