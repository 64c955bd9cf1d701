/*
 * Writes tagged lines to the engine's log, either directly or by way of Debug. Log depends on the
 * switch inside the tag it is given, whereas errors, warnings and exceptions are written without
 * asking for one. SetTagEnabled keeps a separate set of tag names and stores it in the
 * preferences.
 */
namespace Core.Utils;

/// <summary>Writes breadcrumb lines, each only when its tag is switched on.</summary>
public static class SmartLogger
{
    private const string Prefix = "S.LOGGER::";
    private const string EnabledTagsKey = "SmartLogger";

    private static SortedSet<string> EnabledTags => ProcessState.Of<State>().EnabledTags;

    public static void Log(string? message = null, SmartLoggerTag? tag = null)
    {
        // A missing tag counts as switched off. With LOAD_SPIKE on, "x" is written as
        // "S.LOGGER::[1564.3484654]::x".
        if (string.IsNullOrEmpty(message) || tag is not { RemoteConfigBool: true }) return;
        Lantern.Log.Info(Prefix + WithTag(message, tag.DebugKey));
    }

    public static void LogError(string message, string? tag = null, bool logInProd = false)
    {
        if (logInProd) Lantern.Log.Error(WithTag(message, tag));
        else Debug.LogError(WithTag(message, tag));
    }

    public static void LogWarning(string message, string? tag = null, bool logInProd = false)
    {
        if (logInProd) Lantern.Log.Warning(WithTag(message, tag));
        else Debug.LogWarning(WithTag(message, tag));
    }

    public static void LogException(Exception theException, bool logInProd = false)
    {
        // True only writes to the log; false also calls CrashReporter.Report, with up to three
        // inner exceptions.
        if (logInProd) Lantern.Log.Exception(theException);
        else Debug.LogException(theException);
    }

    /// <summary>Remembers in the preferences which tags are on.</summary>
    public static void SetTagEnabled(string? tag, bool enabled)
    {
        // Add and Remove return false when nothing changes, which spares a needless save.
        if (string.IsNullOrEmpty(tag) || !(enabled ? EnabledTags.Add(tag) : EnabledTags.Remove(tag))) return;
        Preferences.SetText(EnabledTagsKey, string.Join(",", EnabledTags));
        Preferences.Save();
    }

    private static string WithTag(string message, string? tag) => string.IsNullOrEmpty(tag) ? message : $"[{tag}]::{message}";

    private sealed class State
    {
        public readonly SortedSet<string> EnabledTags = new(StringComparer.Ordinal);
    }
}
