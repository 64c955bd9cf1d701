namespace Core;

/// <summary>The sale that runs. Nothing reads it at present.</summary>
public class CouponSale
{
    public string uniqueId = "";
    public bool active;
    public bool hasShown;
    public bool expired;
    public int purchasedCount;

    // In epoch milliseconds.
    public long startTime;
    public long shownTime;
}
