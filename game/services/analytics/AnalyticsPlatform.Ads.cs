using Platform.Ads;

namespace Core.Analytics;

// Rewarded videos, what they pay back, the tappable cash and the offer wall.
public partial class AnalyticsPlatform
{
    public virtual void OnIronSourceInitializationSuccess() => OnEvent("ad_init_success");

    public virtual void OnIronSourceRetryInitializationSuccess() => OnEvent("ad_init_retry_success");

    public virtual void OnIronSourceInitializationFailed(int errorCode, string errorMessage) => OnEvent("ad_init_failed", new { error = errorMessage });

    public virtual void OnIronSourceRetryInitializationFailed(int errorCode, string errorMessage) =>
        OnEvent("ad_init_retry_failed", new { error = errorMessage });

    public void OnAdOffer(string placement) => OnEvent("ad_offer", new { placement, ad_ticket_offer = getAdTicketsCount > 0 });

    public void OnAdStart(string placement) => OnEvent("ad_start", new { placement });

    public virtual void OnAdClick(string placement, AdInfo adInfo) => OnAdEvent("ad_click", new { placement }, adInfo);

    public void OnRewardsTabClick() => OnEvent("rewards_tab_click");

    public void OnAdClickWhileNotAvailable(string placement) => OnEvent("ad_click_while_not_available", new { placement });

    public virtual void OnAdView(string placement, string id, float adValue, AdInfo adInfo) =>
        OnAdEvent("ad_view", new { placement, id, adValue }, adInfo);

    public void OnAdTicketAdView(string placement) => OnEvent("skipit_ad_view", new { placement });

    public void OnAdReady() => OnEvent("ad_ready");

    public void OnManualAdLoading() => OnEvent("ad_loading");

    public void OnAdOpen(string placement, AdInfo adInfo) => OnAdEvent("ad_open", new { placement }, adInfo);

    public void OnAdAvailable(AdInfo adInfo) => OnAdEvent("ad_available", new { }, adInfo);

    public void OnAdNotAvailable(string reason) => OnEvent("ad_not_available", new { reason });

    public void OnAdLoadFailed(string ad_id, int error_code, string errorString) =>
        OnEvent("ad_load_failed", new { ad_id, error_code, error_string = errorString.Truncate(99) });

    public void OnAdClosed(AdInfo adInfo) => OnAdEvent("ad_closed", new { }, adInfo);

    public void OnAdShowErrorRetry(string error, int attempt, string placement) => OnEvent("ad_show_error_retry", new { error, attempt, placement });

    public void OnAdShowError(string error, string placement) => OnEvent("ad_show_error", new { error, placement });

    public virtual void OnAdViewImpression(AdImpression impressionData) => OnImpression(impressionData, impressionData.AdUnit);

    public virtual void OnImpressionDataReady(AdImpression impressionData) => OnImpression(impressionData, impressionData.MediationAdUnitName);

    public virtual void RoasTargetMet(double roasCalculation) => OnEvent("roas_target_met", new { roasCalculation });

    public void RoasTargetMetLate(double roasCalculation) => OnEvent("roas_target_met_late", new { roasCalculation });

    public void InstallCostDetermined(double install_cost) => OnEvent("install_cost_determined", new { install_cost });

    public void OnAnimationCashOffered() => OnEvent("animation_cash_offered", new { });

    public void OnAnimationCashCollected(double rewardAmount) => OnEvent("animation_cash_collected", new { rewardAmount });

    public void OnAnimationCashVideoCollected(double rewardAmount, int multiplier) =>
        OnEvent("animation_cash_video_collected", new { rewardAmount, multiplier });

    public void OnOfferwallStart() => OnEvent("offerwall_start");

    public void OnOfferwallCredited(int hard_currency, float usd_earned) => OnEvent("offerwall_credited", new { hard_currency, usd_earned });

    public virtual void OnOfferwallRevenue(string offerwall, string offer_id, string offer_name, float revenue) =>
        OnEvent("offerwall_revenue", new { offerwall, revenue, offer_id, offer_name });

    public void OnOfferwallReversal(string offerwall, string offer_id, string offer_name, float currency, float revenue) =>
        OnEvent("offerwall_reversal", new { offerwall, offer_id, offer_name, currency, revenue });

    public void OnOfferwallMapViewed() => OnEvent("offerwall_map_viewed");

    public void OnOfferwallMapOffered() => OnEvent("offerwall_map_offered");

    private void OnImpression(AdImpression impression, string ad_unit_name) => OnEvent("ad_impression", new
    {
        ad_platform = "ironSource",
        ad_source = impression.AdNetwork,
        ad_unit_name,
        ad_format = impression.InstanceName,
        currency = "USD",
        value = impression.Revenue ?? 0,
    });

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
