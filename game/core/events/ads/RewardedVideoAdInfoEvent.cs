/*
 * Gives rewarded video events a shared set of ad facts, copied out of the ad service's object so
 * that listeners need not hold that object. A publisher sets the placement itself and calls
 * SetAdInfo for the rest; concrete events add their dispatch list and their own clearing.
 */
using Platform.Ads;

namespace Veltrane;

/// <summary>Something happened to a rewarded video that the ad service has told its facts about.</summary>
public abstract class RewardedVideoAdInfoEvent : PooledEvent
{
    public string placement { get; set; } = "";

    public string adInfoAuctionId { get; private set; } = "";

    public string adInfoAdUnit { get; private set; } = "";

    public string adInfoAdUnitName { get; private set; } = "";

    public string adInfoAdNetwork { get; private set; } = "";

    public string adInfoInstanceName { get; private set; } = "";

    public string adInfoInstanceId { get; private set; } = "";

    public string adInfoCountry { get; private set; } = "";

    /// <summary>
    /// Is 0 until SetAdInfo runs and may be null by its type, so readers must handle both.
    /// </summary>
    public double? adInfoRevenue { get; private set; } = 0;

    public string adInfoPrecision { get; private set; } = "";

    public string adInfoAB { get; private set; } = "";

    /// <summary>
    /// Overwrites all the ad facts together but leaves the placement alone, which the publisher
    /// sets separately.
    /// </summary>
    public void SetAdInfo(AdInfo adInfo)
    {
        adInfoAuctionId = adInfo.AuctionId;
        adInfoAdUnit = adInfo.AdUnitId;
        adInfoAdUnitName = adInfo.AdUnitName;
        adInfoAdNetwork = adInfo.AdNetwork;
        adInfoInstanceName = adInfo.InstanceName;
        adInfoInstanceId = adInfo.InstanceId;
        adInfoCountry = adInfo.Country;
        adInfoRevenue = adInfo.Revenue;
        adInfoPrecision = adInfo.Precision;
        adInfoAB = adInfo.AbGroup;
    }
}
