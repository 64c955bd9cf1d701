using Core;
using Core.Utils;

namespace UI;

/// <summary>The coupon above the packs of hard currency: a button to activate it, then the time that is left to use it.</summary>
public class CouponSaleOfferCard : Component
{
    [Authored]
    private Button couponActivateButton = null!;

    [Authored]
    private SceneObject couponTimerPart = null!;

    [Authored]
    private Label couponTimer = null!;

    [Authored]
    private Picture container = null!;

    [Authored]
    private Picture theme = null!;

    private CouponSaleService? _couponSaleService;

    /// <summary>Called each time that the store shows its packs while a sale runs.</summary>
    public void Initialize()
    {
        _couponSaleService = PexilLoader.Instance.DependencyContainer!.Resolve<CouponSaleService>();
        bool isActive = _couponSaleService.IsCouponActive();
        couponActivateButton.Object.SetActive(!isActive);
        couponTimerPart.SetActive(isActive);
        _couponSaleService.Decorate([container], [theme]);
        ShowTime();
    }

    /// <summary>The store hears of it, and shows the packs of the sale.</summary>
    public void OnActivateCoupon()
    {
        Debug.Log("[CouponSale] CouponSaleOfferCard - OnActivateCoupon function called");
        _couponSaleService!.SetCouponActive(true);
    }

    protected override void OnCreated() => couponActivateButton.Clicked.Add(OnActivateCoupon);

    protected override void OnEnabled() => this.EverySecond(ShowTime);

    private void ShowTime()
    {
        if (_couponSaleService is null) return;
        double remaining = _couponSaleService.GetRemainingTime();
        if (remaining > 0) couponTimer.Text = TimeConverter.PrettyTime(remaining);
        else MainThread.Post(() => PexilLoader.Instance.DependencyContainer?.Resolve<ScreenManager>().GetActiveScreen?.RefreshHC());
    }
}
