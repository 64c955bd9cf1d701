/*
 * Reports installs, sessions, loading steps and account changes, many of which can happen before
 * the player's save exists. For that reason the session methods read SaveData with null checks and
 * send null for what isn't known yet, where the stage and event methods would throw. Some event
 * names are built from an argument, so a new step or streak value creates a new event name.
 * OnNewUser is the one that waits for a callback, which AdvertisingIdUtility runs before it
 * returns.
 */
using Core.Utils;

namespace Core.Analytics;

// The life of the app and of the player's account.
public partial class AnalyticsPlatform
{
    // Whether this is the device's first session.
    private static bool first_start => PexilInstallAnalytics.Instance.DeviceSessionID == 1;

    /// <summary>
    /// The install is reported even when the id can't be read: the error is logged and
    /// advertising_id goes out as null.
    /// </summary>
    public virtual void OnNewUser(string uid) => AdvertisingIdUtility.RequestAdvertisingId((advertising_id, error) =>
    {
        if (!error.IsNullOrEmpty()) Debug.LogError("Error reading Ad ID: " + error);
        OnEvent("client_app_install", new { advertising_id });
    });

    public virtual void OnAppOpen() => OnEvent("app_open");

    public virtual void OnAppUpdate(string previousVersion) => OnEvent("app_updated", new { previous_app_version = previousVersion });

    public virtual void OnSessionStart() => OnEvent("session_start");

    /// <summary>
    /// Card counts are read only when Currencies exists and are null otherwise, which keeps "not
    /// loaded" apart from a real count of 0. Without a save the counters from it are null as well.
    /// </summary>
    public virtual void OnSessionStarted()
    {
        AnalyticsSaveData? saveData = SaveData;
        bool hasCards = Currencies is not null;
        OnEvent("session_started", new
        {
            soft_currency,
            hard_currency,
            cash_earn_rate,
            timeskip_1hour_currency,
            timeskip_4hour_currency,
            timeskip_24hour_currency,
            character_cards = hasCards ? character_cards : null,
            business_cards = hasCards ? business_cards : null,
            adtickets_balance = getAdTicketsCount,
            iap_count = saveData?.inAppPurchases,
            offerwall_views = saveData?.offerwallsWatched,
            notifications_enabled = saveData?.notificationsEnabled,
        });
        // Without a save the logged text simply ends after the dash, because joining null to a
        // string adds nothing.
        SmartLogger.Log("AnPl:OnSeSt:NoEn-" + saveData?.notificationsEnabled, SmartLoggerTags.LOAD_SPIKE);
    }

    public virtual void OnAccountSessionStart() =>
        OnEvent("account_session_start", new { notifications_enabled = SaveData?.notificationsEnabled });

    public virtual void OnRepeatPlayer() => OnEvent("repeat_player");

    public virtual void OnRegularPlayer() => OnEvent("regular_player");

    public virtual void OnCommittedPlayer() => OnEvent("committed_player");

    /// <summary>For the attribution service, which hears of it at every session until it has taken it.</summary>
    public virtual void OnCommittedPlayerAF()
    {
    }

    public virtual void OnLowMemory() => OnEvent("low_memory");

    public virtual void OnGooglePlayDependenciesOutOfDate() => OnEvent("google_play_dependencies_out_of_date");

    public virtual void OnGooglePlayDependenciesFixed() => OnEvent("google_play_dependencies_fixed");

    /// <summary>
    /// The day count becomes part of the event name and is not range-checked: 3 gives
    /// "new_player_7d_login_streak_3". Keeping it within the first week is up to the caller.
    /// </summary>
    public virtual void OnFirstWeekStreakSession(int streakDays) => OnEvent("new_player_7d_login_streak_" + streakDays);

    /// <summary>
    /// Takes text rather than a number, so the caller can name a range of days as well as a single
    /// day.
    /// </summary>
    public virtual void OnPostFirstWeekStreakSession(string streakDays) => OnEvent("login_streak_" + streakDays);

    /// <summary>
    /// The step ends up in the name, so step "login" is sent as "ls_login". The caller measures
    /// both durations; first_start is looked up at the time of the call.
    /// </summary>
    public virtual void OnLoadingStep(string step, double step_duration, double total_duration, int load_attempt, string loading_sequence) =>
        OnEvent("ls_" + step, new { load_attempt, loading_sequence, step_duration, total_duration, first_start });

    public virtual void OnIgnorePreviousNewUser(string ignore_reason) => OnEvent("ignore_previous_new_user", new { ignore_reason });

    /// <summary>
    /// One fixed event name serves all steps, and previous_step tells how far loading had come; it
    /// is null when no step came before.
    /// </summary>
    public virtual void OnLoadingError(string error, int load_attempt, string loading_sequence, string? previous_step) =>
        OnEvent("loading_step_error", new { previous_step, pexil_loading_error = error, first_start, load_attempt, loading_sequence });

    public virtual void OnSilentRetry(Exception exception, string loadType) =>
        OnEvent("loading_silent_retry", new { error = exception.Message, loadingType = loadType });

    /// <summary>
    /// The stage is null if the app loses focus before one is loaded, but PexilLoader.Instance
    /// itself has to exist.
    /// </summary>
    public virtual void ApplicationLoseFocus() =>
        OnEvent("pexil_application_loose_focus", new { stage = PexilLoader.Instance.CurrentStage?.stageData.id });

    public virtual void OnFirebaseRemoteConfigError(string error) => OnEvent("pexil_remote_config_error", new { error });

    public virtual void OnLanguageChange(string previous_language) => OnEvent("language_change", new { previous_language });

    public virtual void OnAccountDeletionRequest() => OnEvent("account_deletion_request");

    public virtual void OnClockFutureError(int errorCode) => OnEvent("clock_future_error", new { errorCode });

    public virtual void OnClockPastError(int errorCode) => OnEvent("clock_past_error", new { errorCode });
}
