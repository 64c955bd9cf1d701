using Veltrane;

namespace Core.Analytics;

/// <summary>The device's identity in the analytics, and its count of sessions and launches.</summary>
public class PexilInstallAnalytics
{
    private const string SessionIdKey = "pexil_session_id", AppLaunchIdKey = "pexil_app_launch_id";
    private const string InstallGuidKey = "pexil_random_guid", AccountInstallGuidKey = "pexil_account_random_guid";

    private static readonly TimeSpan TimeToCreateNewSession = TimeSpan.FromMinutes(30);

    private bool _initialized;
    private DateTime? _timeFocusLost;
    private bool _sessionStartedQueued;

    public static PexilInstallAnalytics Instance => ProcessState.Of<PexilInstallAnalytics>();

    public BranchMetadata InstallMetadata { get; } = new();

    public BranchMetadata SessionMetadata { get; } = new();

    /// <summary>Null when it can't be read.</summary>
    public string? UserAdID { get; private set; }

    /// <summary>Counts the sessions on this device; the first one is 1.</summary>
    public int DeviceSessionID { get; private set; } = Preferences.GetNumber(SessionIdKey);

    public int DeviceAppLaunchID { get; private set; }

    /// <summary>Made at the first start of this installation.</summary>
    public string RandomInstallGUID { get; } = Preferences.Has(InstallGuidKey) ? Preferences.GetText(InstallGuidKey) : NewGuid(InstallGuidKey);

    /// <summary>The same, for the account on this installation.</summary>
    public string RandomAccountInstallGUID { get; private set; } =
        Preferences.Has(AccountInstallGuidKey) ? Preferences.GetText(AccountInstallGuidKey) : NewGuid(AccountInstallGuidKey);

    /// <summary>Called at every start of loading; only the first counts, until a <see cref="Reset"/>.</summary>
    public void Initialize()
    {
        if (_initialized) return;
        AdvertisingIdUtility.RequestAdvertisingId(TakeAdvertisingId);
        Debug.SetAttribute("pexil_install_guid", RandomInstallGUID);
        DeviceSessionID = Preferences.GetNumber(SessionIdKey);
        IncrementSession();

        // A device may have counted sessions before launches were.
        int launches = Preferences.GetNumber(AppLaunchIdKey);
        DeviceAppLaunchID = (launches == 0 && DeviceSessionID >= 2 ? DeviceSessionID : launches) + 1;
        Preferences.SetNumber(AppLaunchIdKey, DeviceAppLaunchID);
        Preferences.Save();
        App.Focused += OnFocusChanged;
        _initialized = true;
    }

    public void CreateNewAccountInstallGUID() => RandomAccountInstallGUID = NewGuid(AccountInstallGuidKey);

    public void IncrementSession()
    {
        Preferences.SetNumber(SessionIdKey, ++DeviceSessionID);
        Preferences.Save();
        AnalyticsMediator.Instance.FireEvent(platform => platform.OnSessionStart(), allowQueueing: true);
        AnalyticsSaveData.Instance?.IncrementAccountSessionID();
        HostedAnalytics.SetUserProperty("DeviceSessionCount", DeviceSessionID.ToString());
        _sessionStartedQueued = true;
    }

    /// <summary>Called each frame: a session has started when the game can be played.</summary>
    public void Update()
    {
        if (!_sessionStartedQueued || !PexilLoader.Instance.IsLoaded) return;
        _sessionStartedQueued = false;
        AnalyticsMediator.Instance.FireEvent(platform => platform.OnSessionStarted(), allowQueueing: true);
    }

    /// <summary>The player goes over to another account: nothing is saved until the next login, and the counting begins anew.</summary>
    public void Reset(string reason)
    {
        AnalyticsMediator.Report(platform => platform.OnIgnorePreviousNewUser(reason));
        PlayerSaveState.Instance.Initialized = false;
        Preferences.Delete(AppLaunchIdKey);
        Preferences.Delete(SessionIdKey);
        DeviceSessionID = DeviceAppLaunchID = 0;
        CreateNewAccountInstallGUID();
        _initialized = false;
        App.Focused -= OnFocusChanged;
    }

    private static string NewGuid(string key)
    {
        Preferences.SetText(key, Chance.NewId().ToString());
        return Preferences.GetText(key);
    }

    private void TakeAdvertisingId(string? id, string? error)
    {
        if (!string.IsNullOrEmpty(error)) Debug.LogError("Error reading Ad ID: " + error);
        UserAdID = id;
        HostedAnalytics.SetUserProperty("InstallAdId", HostedAnalytics.Shorten(id, HostedAnalytics.LongestId));
    }

    private void OnFocusChanged(bool focused)
    {
        if (GoogleTestLab.IsInTestLab) return;
        if (focused && Clock.UtcNow - _timeFocusLost > TimeToCreateNewSession)
        {
            IncrementSession();
            if (FacebookAppEvents.Service.IsInitialized) FacebookAppEvents.Service.ActivateApp();
        }
        _timeFocusLost = focused ? null : Clock.UtcNow;
    }
}
