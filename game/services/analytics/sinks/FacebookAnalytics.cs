/*
 * Turns chosen analytics callbacks into app events by calling the network's service straight from
 * each override. OnEventDictionary, the general route, does nothing here, so an event that arrives
 * there goes no further. Ad views and finished levels can also send a milestone, whose name comes
 * from an inherited property and is null when there is none to send.
 */
using Platform.Ads;
using Platform.Analytics;
using Platform.Store;

namespace Core.Analytics;

/// <summary>Reports a few events to the social network, under its own names, and leaves out all others.</summary>
public class FacebookAnalytics : AnalyticsPlatform
{
    public override bool Ready => Service.IsInitialized;

    private static IAppEvents Service => FacebookAppEvents.Service;

    public override void OnEventDictionary(string eventName, OrderedDictionary<string, object?>? parameters)
    {
    }

    /// <summary>
    /// Both ends count: stages 1 and 10 are tracked, 0 and 11 are not.
    /// </summary>
    public override bool ShouldCompletedStageBeTracked(int stage) => stage is >= 1 and <= 10;

    public override void OnInAppPurchase(StoreProduct product, decimal productCostUsd, string? orderId)
    {
        // Only a null order id falls back to the store's transaction id; an empty one is kept.
        string? order = orderId ?? product.TransactionId;
        // Goes out for each purchase, whatever the remote switch below says. The price is in the
        // store's local currency, so the currency code has to go with it.
        Service.LogAppEvent("fallback_purchase", (float)product.LocalizedPrice, new { Product = product.Id, OrderID = order, Currency = product.CurrencyCode });
        if (PexilRemoteConfig.Instance.ManuallySubmitFacebookPurchases)
            Service.LogPurchase(product.LocalizedPrice, product.CurrencyCode, new { Product = product.Id, OrderID = order });
    }

    public override void OnInitiateInAppPurchase(StoreProduct product) => Service.LogAppEvent(
        "fb_mobile_initiated_checkout", (float)product.LocalizedPrice, new { fb_currency = product.CurrencyCode, price = product.LocalizedPrice, item_name = product.Id });

    /// <summary>
    /// A missing revenue stays null through the cast and is not turned into 0.
    /// </summary>
    public override void OnImpressionDataReady(AdImpression impressionData) =>
        Service.LogAppEvent("AdImpression", (float?)impressionData.Revenue, new { fb_currency = "USD" });

    public override void OnAdView(string placement, string id, float adValue, AdInfo adInfo)
    {
        if (AdViewsEvent is { } milestone) Service.LogAppEvent(milestone);
    }

    public override void OnLevelEnd(string stage_name, int ascension_card_count)
    {
        // The level event goes first and for each stage, the milestone after it only when there is
        // one.
        Service.LogAppEvent("fb_mobile_level_achieved", parameters: new { fb_level = stage_name, ascension_card_count });
        if (CompletedStageEvent is { } completed) Service.LogAppEvent(completed);
    }

    /// <summary>
    /// The amount goes out twice: as the event's own number, narrowed to float, and unrounded among
    /// the parameters.
    /// </summary>
    public override void OnCurrencySpend(string virtual_currency_name, double value, string item_name, double currency_balance, double old_value) =>
        Service.LogAppEvent("fb_mobile_spent_credits", (float)value, new { virtual_currency_name, value, item_name, currency_balance, old_value });

    public override void OnTutorialComplete() => Service.LogAppEvent("fb_mobile_tutorial_completion");

    public override void OnSocialRegistration(string social_platform, string fb_id) =>
        Service.LogAppEvent("fb_mobile_complete_registration", parameters: new { fb_registration_method = social_platform, fb_id });

    /// <summary>
    /// A yes is sent as 1 and a no as 0, on a scale whose top is 1.
    /// </summary>
    public override void OnIsEnjoying(bool is_enjoying) => Service.LogAppEvent("fb_mobile_rate", is_enjoying ? 1 : 0, new { fb_max_rating_value = 1 });

    /// <summary>The network has no event for it, so its rating serves.</summary>
    public override void RoasTargetMet(double roasCalculation) => Service.LogAppEvent("fb_mobile_rate", (float)roasCalculation, new { });

    public override void OnRepeatPlayer() => Service.LogAppEvent("repeat_player");

    public override void OnRegularPlayer() => Service.LogAppEvent("regular_player");

    public override void OnCommittedPlayer() => Service.LogAppEvent("committed_player");
}
