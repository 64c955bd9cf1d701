namespace Platform.CrashReports;

/// <summary>The crash-log service: it keeps what led up to an exception, and sends both. Takes calls from any thread.</summary>
public interface ICrashLog
{
    /// <summary>While this is off, nothing is sent.</summary>
    bool CollectionEnabled { get; set; }

    /// <summary>Remembers a line for the next exception.</summary>
    void Log(string line);

    /// <summary>A fact that goes out with every later exception.</summary>
    void SetCustomKey(string key, string value);

    void LogException(Exception exception);
}
