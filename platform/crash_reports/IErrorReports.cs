namespace Platform.CrashReports;

/// <summary>The error-report service.</summary>
public interface IErrorReports
{
    void Send(ErrorReport report);
}
