/*
 * Turns what happens around rewarded videos, tappable cash and the offer wall into named analytics
 * events. A caller hands AnalyticsMediator a call of one of these methods, and the mediator runs
 * it on one service after another; a service may override a method to act differently. Plain
 * events go straight to OnEvent, events about a concrete ad go through OnAdEvent, and both
 * impression reports share OnImpression. Parameter names come from the C# identifiers, so renaming
 * an argument such as placement also renames what is reported.
 */
using Platform.Ads;

namespace Core.Analytics;

// Rewarded videos, what they pay back, the tappable cash and the offer wall.
public partial class AnalyticsPlatform
{
    public virtual void OnIronSourceInitializationSuccess() => OnEvent("ad_init_success");

    public virtual void OnIronSourceRetryInitializationSuccess() => OnEvent("ad_init_retry_success");

    /// <summary>
    /// The error code is left out of the event; a service that wants it has to override this
    /// method.
    /// </summary>
    public virtual void OnIronSourceInitializationFailed(int errorCode, string errorMessage) => OnEvent("ad_init_failed", new { error = errorMessage });

    public virtual void OnIronSourceRetryInitializationFailed(int errorCode, string errorMessage) =>
        OnEvent("ad_init_retry_failed", new { error = errorMessage });

    /// <summary>
    /// The ticket count is read at the moment of the report: 0 tickets give ad_ticket_offer false,
    /// 1 or more give true.
    /// </summary>
    public virtual void OnAdOffer(string placement) => OnEvent("ad_offer", new { placement, ad_ticket_offer = getAdTicketsCount > 0 });

    public virtual void OnAdStart(string placement) => OnEvent("ad_start", new { placement });

    public virtual void OnAdClick(string placement, AdInfo adInfo) => OnAdEvent("ad_click", new { placement }, adInfo);

    public virtual void OnRewardsTabClick() => OnEvent("rewards_tab_click");

    public virtual void OnAdClickWhileNotAvailable(string placement) => OnEvent("ad_click_while_not_available", new { placement });

    public virtual void OnAdView(string placement, string id, float adValue, AdInfo adInfo) =>
        OnAdEvent("ad_view", new { placement, id, adValue }, adInfo);

    public virtual void OnAdTicketAdView(string placement) => OnEvent("skipit_ad_view", new { placement });

    public virtual void OnAdReady() => OnEvent("ad_ready");

    public virtual void OnManualAdLoading() => OnEvent("ad_loading");

    public virtual void OnAdOpen(string placement, AdInfo adInfo) => OnAdEvent("ad_open", new { placement }, adInfo);

    /// <summary>
    /// The empty object means no parameters of its own, so the event carries just the fields that
    /// OnAdEvent takes from adInfo.
    /// </summary>
    public virtual void OnAdAvailable(AdInfo adInfo) => OnAdEvent("ad_available", new { }, adInfo);

    public virtual void OnAdNotAvailable(string reason) => OnEvent("ad_not_available", new { reason });

    public virtual void OnAdLoadFailed(string ad_id, int error_code, string errorString) =>
        OnEvent("ad_load_failed", new { ad_id, error_code, error_string = errorString.Truncate(99) });

    public virtual void OnAdClosed(AdInfo adInfo) => OnAdEvent("ad_closed", new { }, adInfo);

    public virtual void OnAdShowErrorRetry(string error, int attempt, string placement) => OnEvent("ad_show_error_retry", new { error, attempt, placement });

    public virtual void OnAdShowError(string error, string placement) => OnEvent("ad_show_error", new { error, placement });

    /// <summary>
    /// Sends the same event name as OnImpressionDataReady; they differ in the field that supplies
    /// ad_unit_name, here AdUnit and there MediationAdUnitName.
    /// </summary>
    public virtual void OnAdViewImpression(AdImpression impressionData) => OnImpression(impressionData, impressionData.AdUnit);

    public virtual void OnImpressionDataReady(AdImpression impressionData) => OnImpression(impressionData, impressionData.MediationAdUnitName);

    public virtual void RoasTargetMet(double roasCalculation) => OnEvent("roas_target_met", new { roasCalculation });

    public virtual void RoasTargetMetLate(double roasCalculation) => OnEvent("roas_target_met_late", new { roasCalculation });

    public virtual void InstallCostDetermined(double install_cost) => OnEvent("install_cost_determined", new { install_cost });

    public virtual void OnAnimationCashOffered() => OnEvent("animation_cash_offered", new { });

    public virtual void OnAnimationCashCollected(double rewardAmount) => OnEvent("animation_cash_collected", new { rewardAmount });

    public virtual void OnAnimationCashVideoCollected(double rewardAmount, int multiplier) =>
        OnEvent("animation_cash_video_collected", new { rewardAmount, multiplier });

    public virtual void OnOfferwallStart() => OnEvent("offerwall_start");

    public virtual void OnOfferwallCredited(int hard_currency, float usd_earned) => OnEvent("offerwall_credited", new { hard_currency, usd_earned });

    public virtual void OnOfferwallRevenue(string offerwall, string offer_id, string offer_name, float revenue) =>
        OnEvent("offerwall_revenue", new { offerwall, revenue, offer_id, offer_name });

    /// <summary>
    /// Both amounts go out as the caller passes them, with no sign flipped, so the event name is
    /// what marks them as taken back.
    /// </summary>
    public virtual void OnOfferwallReversal(string offerwall, string offer_id, string offer_name, float currency, float revenue) =>
        OnEvent("offerwall_reversal", new { offerwall, offer_id, offer_name, currency, revenue });

    public virtual void OnOfferwallMapViewed() => OnEvent("offerwall_map_viewed");

    public virtual void OnOfferwallMapOffered() => OnEvent("offerwall_map_offered");

    /// <summary>
    /// A missing revenue is sent as 0, so value is a number in either impression report: null gives
    /// 0, and 0.012 stays 0.012. The platform and the currency are constants, not read from the
    /// impression.
    /// </summary>
    private void OnImpression(AdImpression impression, string ad_unit_name) => OnEvent("ad_impression", new
    {
        ad_platform = "ironSource",
        ad_source = impression.AdNetwork,
        ad_unit_name,
        ad_format = impression.InstanceName,
        currency = "USD",
        value = impression.Revenue ?? 0,
    });

    /// <summary>
    /// Needs a non-null adInfo, whose fields are read before anything is sent. ParametersOf joins
    /// the two objects, and the adInfo prefix keeps the ad's fields apart from the method's own,
    /// such as id or placement.
    /// </summary>
    private void OnAdEvent(string eventName, object parameters, AdInfo adInfo) => OnEventDictionary(eventName, ParametersOf(parameters, new
    {
        adInfoAuctionId = adInfo.AuctionId,
        adInfoAdUnit = adInfo.AdUnitName,
        adInfoAdUnitId = adInfo.AdUnitId,
        adInfoAdNetwork = adInfo.AdNetwork,
        adInfoInstanceName = adInfo.InstanceName,
        adInfoInstanceId = adInfo.InstanceId,
        adInfoCountry = adInfo.Country,
        adInfoRevenue = adInfo.Revenue,
        adInfoPrecision = adInfo.Precision,
        adInfoAB = adInfo.AbGroup,
    }));
}
