/*
 * Sends the attribution service a chosen set of events: installs, sessions, purchases, ad views
 * and revenue, and some progress milestones. OnEventDictionary is empty, so a catalogue method
 * reaches the service only if it is overridden here. Most overrides go through SendAppsFlyerEvent,
 * which turns an anonymous object into texts in a culture-independent form. Install, session and
 * first event join instead send the common set from CreateAttributionParameters, written in the
 * device's culture.
 */
using System.Globalization;
using Localization;
using Platform.Ads;
using Platform.Attribution;
using Platform.Store;
using Server;
using Veltrane;

namespace Core.Analytics;

/// <summary>Reports to the attribution service what tells how much a player is worth, and leaves out all else.</summary>
public class AppsFlyerAnalytics : AnalyticsPlatform
{
    /// <summary>
    /// The usual network is the second entry of the list below, counted from 1. The rank limit also
    /// appears in the event name "event_leaderboard_top_50", so the two have to change together.
    /// </summary>
    private const int UsualMediationNetwork = 2, LastRankOfNote = 50;

    /// <summary>The service numbers them from 1.</summary>
    private static readonly string[] MediationNetworks =
    [
        "googleadmob", "ironsource", "applovinmax", "fyber", "appodeal", "admost", "topon", "tradplus", "yandex", "chartboost", "lantern", "toponpte",
        "custom", "directmonetization",
    ];

    private static IAttributionService Service => AppsFlyerComponent.Service;

    /// <summary>
    /// Swallows what the base methods send through OnEvent. An event that should reach this service
    /// needs its own override that calls the service.
    /// </summary>
    public override void OnEventDictionary(string eventName, OrderedDictionary<string, object?>? parameters)
    {
    }

    public override void OnNewUser(string uid) => Service.SendEvent("vuxo_app_install", CreateAttributionParameters());

    public override void OnAccountSessionStart()
    {
        // Session 1 on the device sends nothing; reports begin with the second.
        if (PexilInstallAnalytics.Instance.DeviceSessionID != 1) Service.SendEvent("vuxo_session_start", CreateAttributionParameters());
    }

    public override void OnFirstEventJoin(IEventCalendarItem calendarEvent) => Service.SendEvent("vuxo_first_event_join", CreateAttributionParameters());

    public override void OnCommittedPlayer()
    {
        SendAppsFlyerEvent("af_committed_player");
        // Records in the player's save that this service was sent the event. OnCommittedPlayerAF
        // takes the same path, so it sets the flag too.
        PlayerSaveState.Instance.Root.SharedSave.CommittedPlayerLoggedAF = true;
    }

    public override void OnCommittedPlayerAF() => OnCommittedPlayer();

    /// <summary>
    /// The price goes out in the store's local currency together with its code; the cost in dollars
    /// and the order id aren't used here.
    /// </summary>
    public override void OnInAppPurchase(StoreProduct product, decimal productCostUsd, string? orderId) =>
        SendAppsFlyerEvent("af_purchase", new { af_revenue = product.LocalizedPrice, af_currency = product.CurrencyCode, af_content_id = product.Id });

    public override void OnTutorialComplete() => SendAppsFlyerEvent("af_tutorial_completion");

    public override void OnLevelEnd(string stage_name, int ascension_card_count)
    {
        SendAppsFlyerEvent("af_level_achieved", new { af_level = stage_name });
        // The stage number comes from the loader, not from stage_name, so the finished stage must
        // still be the current one when this runs. Stage 15 adds COMPLETE_LEVEL_15, while stage 12
        // adds nothing.
        if (CompletedStageEvent is { } completed) SendAppsFlyerEvent(completed);
    }

    public override void OnAdView(string placement, string id, float adValue, AdInfo adInfo)
    {
        SendAppsFlyerEvent("af_ad_view", new { af_adrev_ad_type = placement });
        // Depends on the saved count of watched ads, so the save must be loaded. A count of 20
        // adds "ad_views_20"; 21 adds nothing.
        if (AdViewsEvent is { } milestone) SendAppsFlyerEvent(milestone);
    }

    public override void OnAdClick(string placement, AdInfo adInfo) => SendAppsFlyerEvent("af_ad_click", new { af_adrev_ad_type = placement });

    public override void OnOfferwallRevenue(string offerwall, string offer_id, string offer_name, float revenue) =>
        SendAppsFlyerEvent("offerwall_revenue", new { af_currency = "USD", af_revenue = revenue, offer_id, offerwall });

    public override void OnImpressionDataReady(AdImpression impressionData)
    {
        if (!PexilRemoteConfig.Instance.AppsflyerAdImpressionRevenueEnabled) return;
        // An impression without a revenue is still reported, as 0.
        double revenue = impressionData.Revenue ?? 0;
        SendAppsFlyerEvent("ad_impression", new { af_currency = "USD", af_revenue = revenue });
        // IndexOf gives -1 for an unknown network, so adding 1 makes it 0 and the usual network is
        // used. "Custom" is lowered to "custom", found at index 12 and sent as 13. Order in the
        // list is therefore part of the meaning: an entry put in the middle would shift all that
        // follow.
        int network = Array.IndexOf(MediationNetworks, impressionData.AdNetwork.ToLowerInvariant()) + 1;
        Service.LogAdRevenue(
            "ironSource", network > 0 ? network : UsualMediationNetwork, "USD", revenue,
            AsTexts(new { country = impressionData.Country, ad_unit = impressionData.AdUnit, ad_type = impressionData.AdUnit }, CultureInfo.InvariantCulture));
    }

    public override void OnEventMilestoneComplete(string event_id, int milestone_index, double cash_earned, double cash_per_sec, double date_completed) =>
        SendAppsFlyerEvent("on_event_milestone_complete", new { event_id, milestone_index });

    public override void OnEventCollected(IEventCalendarItem calendarEvent, double cash_total, int total_rewards) =>
        SendAppsFlyerEvent("event_collected", new { event_id = calendarEvent.Id });

    public override void OnEventLeaderboardCollected(IEventCalendarItem calendarEvent, int leaderboard_rank, int leaderboard_reward)
    {
        // Ranks 1 to 50 are sent; 0, negative ranks and 51 upwards are not.
        if (leaderboard_rank is >= 1 and <= LastRankOfNote) SendAppsFlyerEvent("event_leaderboard_top_50", new { event_id = calendarEvent.Id, leaderboard_rank });
    }

    public override void OnGamePassTierCollect(
        string bp_season, string bp_tier, int collect_ts, string reward, int quantity, string bp_track, double season_start_time)
    {
        // The tier is compared as text, so only exactly "10" counts; claims on other tiers send
        // nothing.
        if (bp_tier == "10") SendAppsFlyerEvent("battle_pass_tier_10_claim", new { season_id = bp_season });
    }

    public override void OnGamePassPremiumUnlocked(
        string bp_season, string bp_tier, bool bp_track_unlocked, int bp_current_day, double season_start_time, string source)
    {
        // A pass received as a gift isn't a purchase and is left out. For the rest the save must
        // be loaded, because the purchase count is read from it.
        if (source != "gift") SendAppsFlyerEvent("purchase_battle_pass", new { season_id = bp_season, purchase_count = SaveData!.inAppPurchases });
    }

    /// <summary>
    /// The invariant culture keeps a decimal point on every device: 4.99 stays "4.99", never
    /// "4,99". Without values an empty dictionary is sent, not null.
    /// </summary>
    private static void SendAppsFlyerEvent(string name, object? values = null) => Service.SendEvent(name, AsTexts(values ?? new { }, CultureInfo.InvariantCulture));

    /// <summary>
    /// Null becomes an empty text and its key stays, as with purchase_count while no save is
    /// loaded. The culture is the caller's choice because the common parameters use the device's.
    /// </summary>
    private static Dictionary<string, string> AsTexts(object values, CultureInfo culture) =>
        ParametersOf(values).ToDictionary(value => value.Key, value => Convert.ToString(value.Value, culture) ?? "");

    /// <summary>Unlike an event's own values, these are written as the device writes numbers.</summary>
    private static Dictionary<string, string> CreateAttributionParameters() => AsTexts(
        new
        {
            friend_count = Social?.GetCurrentFriendCount(),
            id = UserService.GetLastKnownUserId(),
            purchaser = SaveData?.inAppPurchases > 0,
            purchase_count = SaveData?.inAppPurchases,
            first_purchase_ts = SaveData?.firstPurchaseTime,
            last_purchase_ts = SaveData?.lastPurchaseTime,
            lvl = EntityStats?.CurrentStageId,
            content_id = EntityStats?.CurrentContentId,
            ts = TimerUtil.Now,
            session_id = PexilInstallAnalytics.Instance.DeviceSessionID,
            device_session_id = PexilInstallAnalytics.Instance.DeviceSessionID,
            is_pexil_dev = GameSettings.IsPexilDev,
            device_memory = App.Device.MemoryMegabytes,
            screen_resolution = ScreenResolution,
            screen_aspect = App.ScreenSize.X / App.ScreenSize.Y,
            screen_dpi = App.Device.Dpi,
        },
        Translator.DeviceCulture);
}
