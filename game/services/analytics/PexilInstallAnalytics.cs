namespace Core.Analytics;

/// <summary>The device's identity in the analytics.</summary>
[Unfinished("first start and session start")]
public class PexilInstallAnalytics
{
    private const string SessionIdKey = "pexil_session_id";
    private const string InstallGuidKey = "pexil_random_guid";
    private const string AccountInstallGuidKey = "pexil_account_random_guid";

    public static PexilInstallAnalytics Instance => ProcessState.Of<PexilInstallAnalytics>();

    /// <summary>Counts the sessions on this device; the first one is 1.</summary>
    public int DeviceSessionID { get; } = Preferences.GetNumber(SessionIdKey);

    /// <summary>Made at the first start of this installation.</summary>
    public string RandomInstallGUID { get; } = Remember(InstallGuidKey);

    /// <summary>The same, for the account on this installation.</summary>
    public string RandomAccountInstallGUID { get; } = Remember(AccountInstallGuidKey);

    /// <summary>Called at every start of loading.</summary>
    public void Initialize()
    {
    }

    /// <summary>Called each frame.</summary>
    public void Update()
    {
    }

    private static string Remember(string key)
    {
        if (!Preferences.Has(key)) Preferences.SetText(key, Guid.NewGuid().ToString());
        return Preferences.GetText(key);
    }
}
