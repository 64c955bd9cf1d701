/*
 * Translates game callbacks into events and user properties of the hosted service. Most overrides
 * pick a name and an anonymous object and hand both to the inherited OnEvent; OnEventDictionary is
 * the one place here that logs to the service, and it applies the limits on names, types and
 * number of parameters. User properties are set directly, some at construction and others as the
 * player joins, starts or collects an event. Overrides with empty bodies keep their callbacks from
 * being sent. Apart from these, a static helper describes the player's currencies for crash
 * reports.
 */
using Localization;
using Platform.Ads;
using Platform.Store;
using Veltrane;

namespace Core.Analytics;

/// <summary>Sends the catalogue to the hosted analytics service, within its limits and under its own names where it has some.</summary>
public class FirebaseAnalyticsPlatform : AnalyticsPlatform
{
    /// <summary>
    /// LongestName cuts both event names and parameter keys, LongestText cuts only string values,
    /// and MostParameters counts what is left after unsupported values are dropped.
    /// </summary>
    private const int LongestName = 40, MostParameters = 25, LongestText = 100;
    private const string AdPlatform = "ironSource";

    public FirebaseAnalyticsPlatform()
    {
        // The install identity has to be available before this object is made, as both ids are
        // read here once. They are cut to the service's own limit for ids, not to LongestText.
        PexilInstallAnalytics identity = PexilInstallAnalytics.Instance;
        HostedAnalytics.SetUserProperty("DeviceMemory", App.Device.MemoryMegabytes.ToString());
        HostedAnalytics.SetUserProperty("EngineVersion", EngineVersion);
        HostedAnalytics.SetUserProperty("PexilInstallGuid", HostedAnalytics.Shorten(identity.RandomInstallGUID, HostedAnalytics.LongestId));
        HostedAnalytics.SetUserProperty("PexilAccountInstallGuid", HostedAnalytics.Shorten(identity.RandomAccountInstallGUID, HostedAnalytics.LongestId));
    }

    /// <summary>Usually the service hears of a purchase from the store itself.</summary>
    private static bool FallbackIapEvent => PexilRemoteConfig.Instance.FallbackFirebaseIapEvent;

    public override void OnEventDictionary(string eventName, OrderedDictionary<string, object?>? parameters)
    {
        // Events with this prefix are dropped before any other work, so they cause no length
        // warning either.
        if (eventName.StartsWith("ls_main_plotpoint_data_loading_stage_", StringComparison.Ordinal)) return;
        // Only warns: the event is still sent, with its name cut to 40 characters below. Two long
        // names that share their first 40 characters would therefore arrive as one.
        if (eventName.Length > LongestName) Debug.LogWarning("Max firebase event name length exceeded! " + eventName);
        // Values for which Typed gives null, such as a bool, a decimal or an array, are left out
        // before the parameters are counted. Of 30 parameters with 6 such values, all 24 others
        // are sent; with 2 such values, 28 remain and the first 25 go out in their given order.
        IEnumerable<KeyValuePair<string, object>> typed =
            from parameter in parameters ?? []
            let value = Typed(parameter.Value)
            where value is not null
            select KeyValuePair.Create(HostedAnalytics.Shorten(parameter.Key, LongestName), value);
        HostedAnalytics.Service.LogEvent(HostedAnalytics.Shorten(eventName, LongestName), [.. typed.Take(MostParameters)]);
    }

    public override void OnNewUser(string uid)
    {
        base.OnNewUser(uid);
        // Gives a new user a starting value, so the property is present before any purchase.
        HostedAnalytics.SetUserProperty("LastPurchaseDate", "0");
    }

    /// <summary>
    /// Both impression callbacks end in the same ad_impression event, so calling both for one
    /// impression counts it twice.
    /// </summary>
    public override void OnAdViewImpression(AdImpression impressionData) => OnImpressionDataReady(impressionData);

    /// <summary>
    /// A missing revenue goes out as 0, so the currency has a value beside it.
    /// </summary>
    public override void OnImpressionDataReady(AdImpression impressionData) => OnEvent("ad_impression", new
    {
        ad_platform = AdPlatform,
        ad_source = impressionData.AdNetwork,
        ad_unit_name = impressionData.MediationAdUnitName,
        ad_format = impressionData.InstanceName,
        currency = "USD",
        value = impressionData.Revenue ?? 0,
    });

    public override void OnAdView(string placement, string id, float adValue, AdInfo adInfo)
    {
        // Single ad views are not sent, only the milestone when the inherited property gives one.
        if (AdViewsEvent is { } milestone) OnEvent(milestone);
    }

    public override void OnIronSourceInitializationSuccess() => OnEvent("ad_init_success", new { ad_platform = AdPlatform });

    public override void OnIronSourceRetryInitializationSuccess() => OnEvent("ad_init_retry_success", new { ad_platform = AdPlatform });

    public override void OnIronSourceInitializationFailed(int errorCode, string errorMessage) =>
        OnEvent("ad_init_failed", new { ad_platform = AdPlatform, error = errorMessage });

    public override void OnIronSourceRetryInitializationFailed(int errorCode, string errorMessage) =>
        OnEvent("ad_init_retry_failed", new { ad_platform = AdPlatform, error = errorMessage });

    /// <summary>
    /// The price is cast to double because Typed lets that type through, while a decimal would be
    /// dropped.
    /// </summary>
    public override void OnInitiateInAppPurchase(StoreProduct product) =>
        OnEvent("add_to_cart", new { item_name = product.Id, currency = product.CurrencyCode, value = (double)product.LocalizedPrice });

    public override void OnInAppPurchase(StoreProduct product, decimal productCostUsd, string? orderId)
    {
        // With the remote switch off nothing is sent from here, which keeps a purchase the service
        // already knows of from being counted again.
        if (!FallbackIapEvent) return;
        OnEvent("purchase", new
        {
            item_name = product.Id,
            currency = product.CurrencyCode,
            value = (double)product.LocalizedPrice,
            transaction_id = orderId ?? product.TransactionId,
        });
    }

    public override void OnCurrencyEarn(string virtual_currency_name, double value, string source, double currency_balance, double old_value) =>
        OnEvent("earn_virtual_currency", new { item_name = source, virtual_currency_name, value, currency_balance, old_value });

    public override void OnCurrencySpend(string virtual_currency_name, double value, string item_name, double currency_balance, double old_value) =>
        OnEvent("spend_virtual_currency", new { item_name, virtual_currency_name, value, currency_balance, old_value });

    public override void OnEventJoin(IEventCalendarItem calendarEvent)
    {
        base.OnEventJoin(calendarEvent);
        HostedAnalytics.SetUserProperty("ActiveEvent", calendarEvent.Id);
    }

    public override void OnEventStart(IEventCalendarItem calendarEvent)
    {
        base.OnEventStart(calendarEvent);
        // Holds the event's id from its start until OnEventCollected puts the text "False" in its
        // place.
        HostedAnalytics.SetUserProperty("EventCollectPending", calendarEvent.Id);
    }

    public override void OnEventCollected(IEventCalendarItem calendarEvent, double cash_total, int total_rewards)
    {
        base.OnEventCollected(calendarEvent, cash_total, total_rewards);
        HostedAnalytics.SetUserProperty("EventCollectPending", "False");
    }

    /// <summary>
    /// Content and stage are joined into one name: content "a" and stage "3" give "a:3".
    /// </summary>
    public override void OnLevelStart(int level_index, string content_id, string stageID) => OnEvent("level_start", new { level_name = $"{content_id}:{stageID}" });

    public override void OnLevelEnd(string stage_name, int ascension_card_count)
    {
        // The success parameter carries the number of ascension cards as text, not a yes or no.
        OnEvent("level_end", new { level_name = stage_name, success = ascension_card_count.ToString() });
        ForgetCashEarnRate();
        if (CompletedStageEvent is { } completed) OnEvent(completed);
    }

    public override void OnSocialRegistration(string social_platform, string fb_id) => OnEvent("sign_up", new { method = social_platform });

    // The service counts these by itself, or they come too often for it.
    public override void OnScreenView(string screen_name, string screen_class)
    {
    }

    public override void OnPushNotificationReceived(string notification_id, string notification_title, string notification_body, bool notification_opened)
    {
    }

    public override void OnPushNotificationsRegistered(string fcm_token)
    {
    }

    public override void OnBusinessCollected(string business_id, double real_time_to_collect)
    {
    }

    public override void OnBuyCustomers(string business_id, int num_bought, int total, bool bonus, bool maxed)
    {
    }

    /// <summary>Null for what the service has no type for.</summary>
    private static object? Typed(object? value) => value switch
    {
        float number => (double)number,
        int number => (long)number,
        double or long => value,
        string text => HostedAnalytics.Shorten(text, LongestText),
        _ => null,
    };

    /// <summary>Lists what the player holds for the crash reports.</summary>
    public static void UpdateCrashlyticsCurrencies()
    {
        // Covers the whole job, so that a failure while describing currencies is logged and does
        // not reach the caller.
        try
        {
            // A missing container and a container without a currency manager both give null here,
            // and both end in the error below.
            if (PexilLoader.Instance.DependencyContainer?.TryResolveNullable<ICurrencyManager>() is not { } currencies)
            {
                Debug.LogError("No currencies ready yet!");
                return;
            }
            Debug.SetAttribute("CurrencyState", string.Concat(currencies.GetAllCurrencies().Select(Describe)));
        }
        catch (Exception exception)
        {
            Debug.LogException(exception);
        }
    }

    private static string Describe(ICurrency currency)
    {
        // Shortens the known suffixes to one letter to keep the attribute small. An available but
        // not obtained "baker_card_character" with 1234 becomes "bakerC=AX1,234," where the
        // device's culture groups digits with commas. The first flag is A or X for available, the
        // second O or X for obtained.
        string id = currency.currencyData.id.Replace("_card_character", "C").Replace("_card_generator", "G").Replace("_currency", "X");
        return $"{id}={(currency.available ? 'A' : 'X')}{(currency.obtained ? 'O' : 'X')}{currency.Get().ToString("N0", Translator.DeviceCulture)},";
    }
}
