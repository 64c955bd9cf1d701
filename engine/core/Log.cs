namespace Lantern;

public enum LogLevel
{
    Info,
    Warning,
    Error,
}

public readonly record struct LogLine(LogLevel Level, string Text, Exception? Exception = null)
{
    public override string ToString() => Exception == null ? Text : $"{Text}\n{Exception}";
}

/// <summary>Where every message of the program ends. Can be written to from any thread.</summary>
public static class Log
{
    /// <summary>Called for each line, on the thread that wrote it. Gone with the process state.</summary>
    public static event Action<LogLine>? Written
    {
        add => ProcessState.Of<State>().Written += value;
        remove => ProcessState.Of<State>().Written -= value;
    }

    public static void Info(string text) => Write(new LogLine(LogLevel.Info, text));

    public static void Warning(string text) => Write(new LogLine(LogLevel.Warning, text));

    public static void Error(string text) => Write(new LogLine(LogLevel.Error, text));

    /// <summary>Logs a failure as an error line; the context says what was being done.</summary>
    public static void Exception(Exception exception, string? context = null) =>
        Write(new LogLine(LogLevel.Error, context == null ? exception.Message : $"{context}: {exception.Message}", exception));

    public static void Write(LogLine line)
    {
        foreach (Action<LogLine> listener in Delegate.EnumerateInvocationList(ProcessState.Of<State>().Written))
        {
            try
            {
                listener(line);
            }
            catch (Exception e)
            {
                // Not through the log: the same listener would fail again.
                Console.Error.WriteLine($"A log listener failed: {e}");
            }
        }
    }

    private sealed class State
    {
        public Action<LogLine>? Written;
    }
}
