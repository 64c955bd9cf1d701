/*
 * Dresses itself in the sale's colour and pattern through CouponSaleService, and activates the
 * coupon when the player confirms; CouponSaleMap opens it, and closes it when the sale can't be
 * shown any more.
 */
using Core;

namespace UI.Modals;

/// <summary>Offers the coupon of the sale that runs.</summary>
public class CouponSaleOfferModal : Modal
{
    [Authored]
    private Button confirmButton = null!;

    [Authored]
    private Button cancelButton = null!;

    [Authored]
    private Picture containerImage = null!;

    [Authored]
    private Picture patternImage = null!;

    public override Button? PositiveButton => confirmButton;

    public override Button? NegativeButton => cancelButton;

    public override void Initialize()
    {
        base.Initialize();
        var sale = DependencyContainer.Resolve<CouponSaleService>();
        sale.Decorate([containerImage], [patternImage]);
        // Saves the activation and raises OnCouponStateChanged for its listeners.
        CloseAfter(confirmButton, () => sale.SetCouponActive(true));
    }
}
