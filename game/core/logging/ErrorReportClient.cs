using Platform.CrashReports;

namespace Core.Logging;

/// <summary>The scene's client of the error-report service.</summary>
public class ErrorReportClient : Component
{
    private readonly Dictionary<string, string?> _attributes = [];
    private ErrorReportConfiguration _inForce = new();
    private IErrorReports? _service;

    /// <summary>Comes into force with <see cref="Refresh"/>.</summary>
    public ErrorReportConfiguration Configuration { get; set; } = new();

    /// <summary>Given the exception's type, the exception and its details, says whether to leave the report out.</summary>
    public Func<string, Exception, string?, bool>? ReportFilter { get; set; }

    internal IErrorReports Service
    {
        get => _service ??= new LocalErrorReports(App.DataFolder, Clock.Provider);
        set => _service = value;
    }

    /// <summary>Reads the configuration again.</summary>
    public void Refresh()
    {
        _inForce = Configuration;
        Log.Written -= ReportUnhandled;
        if (_inForce is { Enabled: true, HandleUnhandledExceptions: true }) Log.Written += ReportUnhandled;
    }

    /// <summary>A fact that goes out with every later report.</summary>
    public void SetAttribute(string key, string? value)
    {
        lock (_attributes) _attributes[key] = value;
    }

    public void Send(ErrorReport report)
    {
        if (!_inForce.Enabled || ReportFilter?.Invoke(report.Exception.GetType().Name, report.Exception, report.Exception.StackTrace) == true) return;
        if (_inForce.SamplingRate < 1 && Chance.NextDouble() >= _inForce.SamplingRate) return;
        lock (_attributes)
        {
            foreach ((string key, string? value) in _attributes) report.Attributes.TryAdd(key, value);
        }
        Service.Send(report);
    }

    protected override void OnDestroyed() => Log.Written -= ReportUnhandled;

    private void ReportUnhandled(LogLine line)
    {
        if (line.Exception is { } exception && !CrashReporter.IsReporting) Send(new ErrorReport(exception));
    }
}
