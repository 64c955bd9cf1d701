namespace Core.Utils;

/// <summary>Writes breadcrumb lines, each only when its tag is switched on.</summary>
public static class SmartLogger
{
    private const string Prefix = "S.LOGGER::";

    public static void Log(string? message = null, SmartLoggerTag? tag = null)
    {
        if (string.IsNullOrEmpty(message) || tag is not { RemoteConfigBool: true }) return;
        Debug.Log(Prefix + WithTag(message, tag.DebugKey));
    }

    private static string WithTag(string message, string? tag) =>
        string.IsNullOrEmpty(tag) ? message : $"[{tag}]::{message}";
}
