/*
 * Adds a coupon sale to a server response, null if none is given.
 */
namespace Server;

public class CouponSaleResponseData : ServerResponseDataObject
{
    public CouponSaleServer? activeSale;
}
