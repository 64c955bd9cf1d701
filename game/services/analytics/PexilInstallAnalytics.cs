namespace Core.Analytics;

/// <summary>The device's identity in the analytics.</summary>
public class PexilInstallAnalytics
{
    private const string SessionIdKey = "pexil_session_id";

    public static PexilInstallAnalytics Instance => ProcessState.Of<PexilInstallAnalytics>();

    /// <summary>Counts the sessions on this device; the first one is 1.</summary>
    public int DeviceSessionID { get; } = Preferences.GetNumber(SessionIdKey);
}
