using System.Diagnostics;
using Core;
using Core.Logging;
using EngineLog = Lantern.Log;

/// <summary>
/// The game's log and its crash reports. All of it also ends in the engine's log, and none of it fails its caller.
/// A context is the thing in the scene that a message is about.
/// </summary>
public static class Debug
{
    /// <summary>How many of its inner exceptions the report of an exception holds.</summary>
    private const int UsualExceptionDepth = 3;

    /// <summary>The services that exceptions are sent to, as the remote configuration numbers them.</summary>
    public enum ExceptionsReportingProvider
    {
        CrashLog = 0,
        ErrorReport = 1,
        CrashLogAndErrorReport = 2,
    }

    /// <summary>Whether the developers' tools are on.</summary>
    public static bool isDebugBuild => App.IsDevelopment;

    /// <summary>The client of the error-report service; a missing one is logged.</summary>
    public static ErrorReportClient? ErrorReportClient
    {
        get
        {
            ErrorReportClient? client = CrashReporter.Instance.ErrorReportClient;
            if (client is null) EngineLog.Error("No client of the error-report service was found.");
            return client;
        }
    }

    public static void Log(object? message, Component? context = null) => EngineLog.Info(TextOf(message, context));

    public static void LogInfo(object? message, Component? context = null) => Log(message, context);

    public static void LogFormat(string format, params object?[] args) => Log(string.Format(format, args));

    public static void LogFormat(Component context, string format, params object?[] args) => Log(string.Format(format, args), context);

    public static void LogWarning(object? message, Component? context = null) => EngineLog.Warning(TextOf(message, context));

    public static void LogWarningFormat(string format, params object?[] args) => LogWarning(string.Format(format, args));

    public static void LogWarningFormat(Component context, string format, params object?[] args) => LogWarning(string.Format(format, args), context);

    public static void LogError(object? message, Component? context = null) => EngineLog.Error(TextOf(message, context));

    public static void LogErrorDev(object? message, Component? context = null) => LogError(message, context);

    public static void LogErrorFormat(string format, params object?[] args) => LogError(string.Format(format, args));

    public static void LogErrorFormat(Component context, string format, params object?[] args) => LogError(string.Format(format, args), context);

    /// <summary>Compiled away unless the symbol is defined, like <see cref="Assert"/>.</summary>
    [Conditional("LOG_VERBOSE")]
    public static void LogVerbose(object? message, Component? context = null) => Log(message, context);

    [Conditional("LOG_VERBOSE")]
    public static void LogWarningVerbose(object? message, Component? context = null) => LogWarning(message, context);

    [Conditional("LOG_VERBOSE")]
    public static void Assert(bool condition, object? message = null)
    {
        if (!condition) LogError(message ?? "Assertion failed");
    }

    public static void Break() => Debugger.Break();

    public static void DebugBreak() => Debugger.Break();

    /// <summary>Reports an exception and its inner ones down to the given depth.</summary>
    public static void LogException(Exception exception, int maxExceptionDepth = UsualExceptionDepth) =>
        CrashReporter.Instance.Report(exception, maxExceptionDepth);

    /// <summary>Reports each of the contained exceptions.</summary>
    public static void LogException(AggregateException aggregate)
    {
        foreach (Exception exception in aggregate.Flatten().InnerExceptions) LogException(exception);
    }

    public static void LogException(Exception exception, Component context) =>
        CrashReporter.Instance.Report(exception, UsualExceptionDepth, context.ToString());

    /// <summary>A fact that goes out with every later crash report.</summary>
    public static void SetAttribute(string key, string? value)
    {
        try
        {
            CrashReporter.Instance.SetAttribute(key, value);
        }
        catch (Exception failure)
        {
            EngineLog.Exception(failure, "A fact for the crash reports was lost");
        }
    }

    /// <summary>Chooses the services, and follows the remote configuration from then on.</summary>
    public static void InitializeExceptionReporting(int provider)
    {
        SetupReportingProvider(provider);
        PexilRemoteConfig.OnConfigUpdatedEvent -= FollowConfiguration;
        PexilRemoteConfig.OnConfigUpdatedEvent += FollowConfiguration;
    }

    public static void SetupReportingProvider(int provider) =>
        CrashReporter.Instance.SetupReportingProvider((ExceptionsReportingProvider)provider);

    private static void FollowConfiguration(string key)
    {
        if (key == nameof(PexilRemoteConfig.ExceptionsReportingProvider))
            SetupReportingProvider(PexilRemoteConfig.Instance.ExceptionsReportingProvider);
    }

    private static string TextOf(object? message, Component? context) => context is null ? $"{message}" : $"{message} ({context})";
}
