/*
 * Lists an offer's icon options as single bits, so that one value can hold several: SweetDeal with
 * CouponSale is 513.
 */
namespace Veltrane;

/// <summary>A special offer as the designers define it.</summary>
[Unfinished("all but the icon options")]
public class PromotionData
{
    [Flags]
    public enum IconOptions
    {
        SweetDeal = 1,
        DirtyDeal = 2,
        EventDeal = 4,
        SpecialOffer = 8,
        GlobalPromo = 16,
        NewPlayerOffer = 32,
        MothersDaySale = 64,
        FathersDaySale = 128,
        OktoberfestSale = 256,
        CouponSale = 512,
    }
}
