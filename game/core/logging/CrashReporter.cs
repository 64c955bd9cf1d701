/*
 * Takes exceptions to a crash log, to the error-report client in the scene, or to both, depending
 * on the provider last set. Report hands an exception and its inner ones to the chosen services,
 * while SetupReportingProvider also subscribes the crash log to the written log lines, so that
 * exceptions that were only logged reach it too. A flag kept per thread separates the two ways: it
 * is up during Report, and the line handlers here and in ErrorReportClient then report nothing.
 */
using System.Globalization;
using Platform.Attribution;
using Platform.CrashReports;
using Server;
using ExceptionsReportingProvider = Debug.ExceptionsReportingProvider;

namespace Core.Logging;

/// <summary>Sends exceptions to the two crash-report services, as the remote configuration chooses between them.</summary>
internal sealed class CrashReporter
{
    // What is logged while a report is on its way must not start another one.
    [ThreadStatic]
    private static bool _isReporting;

    /// <summary>
    /// Until SetupReportingProvider runs, this is the enum's zero, CrashLog, so early reports go to
    /// the crash log alone.
    /// </summary>
    private ExceptionsReportingProvider _exceptionProvider;
    private ErrorReportClient? _errorReportClient;
    private ICrashLog? _crashLog;

    public static CrashReporter Instance => ProcessState.Of<CrashReporter>();

    public static bool IsReporting => _isReporting;

    public ICrashLog CrashLog
    {
        get => _crashLog ??= new LocalCrashLog(App.DataFolder, Clock.Provider);
        init => _crashLog = value;
    }

    /// <summary>The client in the loaded scenes, if there is one.</summary>
    public ErrorReportClient? ErrorReportClient
    {
        get
        {
            // A client found earlier may be gone with its scene. The search then runs again, and
            // the newly found client is given the filter, which each client holds for itself.
            if (_errorReportClient.Exists()) return _errorReportClient;
            _errorReportClient = SceneObject.FindAny<ErrorReportClient>();
            if (_errorReportClient is not null) _errorReportClient.ReportFilter = ShouldSkipErrorReport;
            return _errorReportClient;
        }
    }

    /// <summary>Logs the exception and reports it, and each inner exception down to the given depth, by itself.</summary>
    public void Report(Exception exception, int depth, string? context = null)
    {
        // The end of the program cuts short what is still under way. Nothing is wrong with that.
        if (QuitGameListener.IsQuitting && exception.GetBaseException() is OperationCanceledException) return;
        // The old value is put back at the end instead of false, so that a Report nested in
        // another on this thread leaves the flag up for the outer one. The flag goes up before
        // Log.Exception because the handlers would otherwise report that line as a second
        // exception.
        bool wasReporting = _isReporting;
        _isReporting = true;
        Log.Exception(exception, context);
        try
        {
            // Depth 0 sends the exception alone; depth 3 sends it and up to three inner ones, so
            // at most four reports for each service.
            for (Exception? current = exception; current is not null && depth >= 0; current = current.InnerException, depth--)
            {
                if (_exceptionProvider != ExceptionsReportingProvider.ErrorReport) LogCrashLogException(current);
                if (_exceptionProvider != ExceptionsReportingProvider.CrashLog) LogErrorReportException(current);
            }
        }
        catch (Exception failure)
        {
            Log.Exception(failure, "An exception could not be reported");
        }
        finally
        {
            _isReporting = wasReporting;
        }
    }

    public void SetAttribute(string key, string? value)
    {
        // The crash log gets the word "null" for a missing value, while the client keeps the null
        // itself.
        CrashLog.SetCustomKey(key, value ?? "null");
        ErrorReportClient?.SetAttribute(key, value);
    }

    public void SetupReportingProvider(ExceptionsReportingProvider provider)
    {
        _exceptionProvider = provider;
        // Removed before it is added, so that repeated calls never leave the handler subscribed
        // twice, which would write each line double.
        Log.Written -= HandleCrashLogMessage;
        CrashLog.CollectionEnabled = provider != ExceptionsReportingProvider.ErrorReport;
        if (CrashLog.CollectionEnabled) Log.Written += HandleCrashLogMessage;

        if (ErrorReportClient is not { } client) return;
        bool isUsed = provider is ExceptionsReportingProvider.ErrorReport or ExceptionsReportingProvider.CrashLogAndErrorReport;
        client.Configuration = client.Configuration with
        {
            Enabled = isUsed,
            HandleUnhandledExceptions = isUsed,
            CaptureNativeCrashes = provider == ExceptionsReportingProvider.ErrorReport,
        };
        // The client sends by the configuration in force, which only Refresh takes over from the
        // one set above.
        client.Refresh();
    }

    private void LogCrashLogException(Exception exception)
    {
        foreach ((string key, string value) in AttributesOf(exception)) CrashLog.SetCustomKey(key, value);
        CrashLog.LogException(exception);
    }

    private void LogErrorReportException(Exception exception)
    {
        if (ErrorReportClient is not { } client) return;
        var report = new ErrorReport(exception);
        // Set before Send, which adds the client's own facts only under keys that are still free;
        // on a clash the value from the exception wins.
        foreach ((string key, string value) in AttributesOf(exception)) report.Attributes[key] = value;
        client.Send(report);
    }

    private void HandleCrashLogMessage(LogLine line)
    {
        if (_isReporting) return;
        CrashLog.Log(line.Text);
        // Only the text and stack trace travel on, inside the message of a plain Exception, so the
        // original type isn't its type in the crash log.
        if (line.Exception is not null) CrashLog.LogException(new Exception($"{line.Text}\n{line.Exception.StackTrace}"));
    }

    private static IEnumerable<(string Key, string Value)> AttributesOf(Exception exception)
    {
        yield return ("TimeSinceAppStart", GameTime.RealNow.ToString(CultureInfo.InvariantCulture));
        // Other exceptions carry the time alone; the Http facts exist just for failed requests.
        if (exception is not HTTPRequestException failure) yield break;
        yield return ("HttpStatusCode", failure.StatusCode.ToString(CultureInfo.InvariantCulture));
        yield return ("HttpReason", failure.Reason);
        yield return ("HttpEndpoint", failure.Endpoint);
        yield return ("HttpBodyShort", failure.Body.TruncateWithIndicator(500, '!') ?? "");
    }

    /// <summary>
    /// Matches on part of the message and applies to the error-report client only; the crash log
    /// still receives these exceptions.
    /// </summary>
    private static bool ShouldSkipErrorReport(string type, Exception exception, string? details) =>
        exception.Message.Contains(DeepLinkMessages.AlreadyInitialized) || exception.Message.Contains(DeepLinkMessages.PoorConnectivity);
}
