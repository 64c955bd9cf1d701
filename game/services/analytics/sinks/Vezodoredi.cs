/*
 * Adds a common set of parameters to each event before handing it to the message processor.
 * OnEventDictionary wraps the event, AddDefaultParams merges in player, device, session and global
 * values through AddMeta, and a lifetime count kept in the save is added last. Since AddMeta
 * replaces by name, the order of these steps decides which value wins. Two frequent callbacks are
 * passed on to the base class only in early stages. The sequence number belongs to this object,
 * while the global properties are shared through the process state.
 */
using Core.Auth;
using Localization;
using Server;
using Veltrane;

namespace Core.Analytics;

/// <summary>Sends the whole catalogue to the game server, each event with all that is known of device, build and player.</summary>
public class Vezodoredi : AnalyticsPlatform
{
    /// <summary>From here on players tap too often for it to be of interest.</summary>
    private const int STOP_SENDING_BUSINESS_COLLECTED_EVENT_STAGE_INDEX = 4;

    /// <summary>
    /// Counted in characters; a longer build comment loses its end.
    /// </summary>
    private const int LongestBuildComment = 100;

    /// <summary>
    /// Number of the next event, from 0; Session takes one each time it is called.
    /// </summary>
    private int seq;

    /// <summary>Goes out with every event of this run.</summary>
    public static Dictionary<string, object?> GlobalProperties => ProcessState.Of<State>().GlobalProperties;

    /// <summary>
    /// An unknown stage index counts as early, because null does not match "&gt;= 4". So null and 3
    /// give true, 4 gives false.
    /// </summary>
    private static bool IsEarlyStage => PexilLoader.Instance.CurrentStageIndex is not >= STOP_SENDING_BUSINESS_COLLECTED_EVENT_STAGE_INDEX;

    public override void OnEventDictionary(string eventName, OrderedDictionary<string, object?>? parameters)
    {
        var evt = new VuxolyticEvent(eventName, parameters ?? []);
        AddDefaultParams(evt);
        // Raises the count in the save and sends the new value in one step: the first event of a
        // name sends 1, the fifth 5. Without a save there is no count to raise and the parameter
        // is not added.
        if (SaveData?.vuxolyticEventCounts is { } counts) AddMeta("lifetime_event_count", counts[eventName] = counts.GetValueOrDefault(eventName) + 1, evt);
        UserMessageProcessor.Instance.LogVuxolyticEvent(evt);
    }

    /// <summary>
    /// The first figure is the physical memory of the whole process, the second the managed heap
    /// alone, read without forcing a collection that would slow a device already short of memory.
    /// </summary>
    public override void OnLowMemory() =>
        OnEvent("low_memory", new { current_reserved_memory = Environment.WorkingSet, current_allocated_memory = GC.GetTotalMemory(forceFullCollection: false) });

    public override void OnBusinessCollected(string business_id, double real_time_to_collect)
    {
        if (IsEarlyStage) base.OnBusinessCollected(business_id, real_time_to_collect);
    }

    public override void OnBuyCustomers(string business_id, int num_bought, int total, bool bonus, bool maxed)
    {
        if (IsEarlyStage) base.OnBuyCustomers(business_id, num_bought, total, bonus, maxed);
    }

    /// <summary>Replaces a parameter of that name. What is missing is left out; for developers it is empty.</summary>
    private static void AddMeta(string key, object? value, VuxolyticEvent evt)
    {
        if (value is not (null or "")) evt.Parameters[key] = value;
        else if (App.IsDevelopment) evt.Parameters[key] = "";
    }

    /// <summary>
    /// Android's name is worked out by an inherited helper, iOS is put in capitals, and other names
    /// pass unchanged.
    /// </summary>
    private static string PlatformName() => App.Device.Platform switch { "Android" => AssessAndroidPlatform, "iOS" => "IOS", var other => other };

    /// <summary>
    /// Null and empty both mean that no language was chosen, and both give "EN".
    /// </summary>
    private static string CurrentLanguage() => Translator.CurrentLanguage is { Length: > 0 } chosen ? chosen : "EN";

    /// <summary>
    /// Most members may be null, and AddMeta then decides whether they go out. Without a save,
    /// purchaser is still false, since null &gt; 0 is false, while purchase_count is null.
    /// </summary>
    private static object Player() => new
    {
        pexil_install_guid = PexilInstallAnalytics.Instance.RandomInstallGUID,
        pexil_account_install_guid = PexilInstallAnalytics.Instance.RandomAccountInstallGUID,
        friend_count = Social?.GetCurrentFriendCount(),
        friend_bonus_count = Social?.GetCurrentBonusFriendCount(),
        user_advertising_id = PexilInstallAnalytics.Instance.UserAdID,
        purchaser = SaveData?.inAppPurchases > 0,
        purchase_count = SaveData?.inAppPurchases,
        first_purchase_ts = SaveData?.firstPurchaseTime,
        last_purchase_ts = SaveData?.lastPurchaseTime,
        firebase_id = SignIn.Service.CurrentUser?.UserId,
        account_type = UserService.Instance.AccountType,
        install_cost = SaveData?.attributedInstallCost,
        current_ads_roas = SaveData?.AdsROAS,
        uid = UserService.GetLastKnownUserId(),
    };

    /// <summary>
    /// Copes with a null build: its members become null, and the hashes are not computed. A null
    /// build comment skips the cut as well, so its length is not read.
    /// </summary>
    private static object Device(BuildDataObject? build) => new
    {
        device = App.Device.Model,
        device_type = App.Device.Type,
        device_memory = App.Device.MemoryMegabytes.ToString(),
        os_version = App.Device.OperatingSystem,
        app_version = App.Version,
        app_asset_version = build?.assetVersion,
        platform = PlatformName(),
        engine_version = EngineVersion,
        current_language = CurrentLanguage(),
        os_language = Translator.Get2LetterISOCodeFromSystemLanguage(),
        screen_resolution = ScreenResolution,
        screen_aspect = $"{App.ScreenSize.X / App.ScreenSize.Y}",
        screen_safe_area = $"{App.SafeArea.Width}x{App.SafeArea.Height}",
        screen_dpi = $"{App.Device.Dpi}",
        BuildVersion_MainContent = build is null ? null : BuildContentInfo.GetAdminHash(build.mainContentOverrides),
        BuildVersion_EventContent = build is null ? null : BuildContentInfo.GetAdminHash(build.eventContentOverrides),
        BuildVersion_Store = build?.storeVersion,
        BuildVersion_Asset = build?.assetVersion,
        BuildVersion_Comment = build?.comment?[..Math.Min(build.comment.Length, LongestBuildComment)],
        BuildVersion_BucketID = build?.bucketID,
    };

    /// <summary>
    /// Call it once per event, for each call uses up a sequence number and a second one would leave
    /// a gap. The session_id and device_session_id carry the same value.
    /// </summary>
    private object Session() => new
    {
        screen_name = Dependencies?.TryResolveNullable<ScreenManager>()?.CurrentScreen.ToString(),
        lvl = EntityStats?.CurrentStageId,
        content_id = EntityStats?.CurrentContentId,
        session_id = PexilInstallAnalytics.Instance.DeviceSessionID,
        device_session_id = PexilInstallAnalytics.Instance.DeviceSessionID,
        account_session_id = SaveData?.accountSessionId,
        event_seq = seq++,
        ad_views = SaveData?.adsWatched,
        event_segment_actual = PlayerSaveState.LoadedSharedSave?.ActualEventSegment,
        event_segment_intended = PexilRemoteConfig.Instance.EventSegment,
    };

    private void AddDefaultParams(VuxolyticEvent evt)
    {
        // Later values replace earlier ones, so a global property beats a session value, and any
        // of them beats a parameter the event brought under the same name. An empty value replaces
        // nothing, except in development, where it overwrites with empty text.
        foreach ((string key, object? value) in ParametersOf(Player(), Device(BuildVersionService.Instance?.Current), Session()).Concat(GlobalProperties))
            AddMeta(key, value, evt);
        // Main-game progress is added only outside an event, because during one the current stage
        // belongs to the event.
        if (EntityStats is { IsInEvent: false } town)
        {
            AddMeta("main_lvl", town.CurrentStageId, evt);
            AddMeta("main_lvl_index", town.CurrentStageIndex, evt);
        }
        if (EntityStats is { HasActiveEvent: true, ActiveEvent: { } active }) AddMeta("event_id", active.Id, evt);
        // Set after the global properties, so none of them can replace it.
        AddMeta("game", "dravel", evt);
    }

    /// <summary>
    /// Holds the one dictionary that GlobalProperties hands out itself, so entries a caller adds go
    /// out with later events.
    /// </summary>
    private sealed class State
    {
        public readonly Dictionary<string, object?> GlobalProperties = [];
    }
}
