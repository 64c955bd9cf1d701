/*
 * Carries the sale's settings as plain nullable fields, so a missing value stays null and differs
 * from false or 0; dates are kept as text.
 */
namespace Server;

/// <summary>A sale of coupons as the server describes it.</summary>
public class CouponSaleServer
{
    public string? uniqueId;
    public string? templateId;
    public string? patternUrl;
    public string? patternColor;
    public string? backgroundColor;
    public string? startDate;
    public string? endDate;
    public string? clientMinVersion;
    public bool? isInternal;
    public int? couponSaleLevel;
    public int? couponSaleUpdateInterval;
    public bool? couponSaleKillSwitch;
}
