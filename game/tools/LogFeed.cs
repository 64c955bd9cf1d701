namespace Tools;

public enum LogType
{
    Error = 0,
    Assert = 1,
    Warning = 2,
    Log = 3,
    Exception = 4,
}

/// <summary>Hands the engine's log to a tool until it is disposed.</summary>
public sealed class LogFeed : IDisposable
{
    private Action<string, string, LogType>? _receive;

    /// <param name="receive">Told text, stack trace and type, on the main thread.</param>
    public LogFeed(Action<string, string, LogType> receive)
    {
        _receive = receive;
        Log.Written += OnWritten;
    }

    public void Dispose()
    {
        Log.Written -= OnWritten;
        _receive = null;
    }

    private static LogType TypeOf(LogLine line) => line switch
    {
        { Exception: not null } => LogType.Exception,
        { Level: LogLevel.Error } => LogType.Error,
        { Level: LogLevel.Warning } => LogType.Warning,
        _ => LogType.Log,
    };

    // Always posted: a line can be written in the middle of a layout, when no row may be made.
    private void OnWritten(LogLine line) => MainThread.Post(() => _receive?.Invoke(line.Text, line.Exception?.StackTrace ?? "", TypeOf(line)));
}
