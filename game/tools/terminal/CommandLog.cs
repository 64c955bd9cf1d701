namespace Vuxo.DebugTerminal;

/// <summary>The first five are the numbers of <see cref="Tools.LogType"/>.</summary>
public enum TerminalLogType
{
    Error = 0,
    Assert = 1,
    Warning = 2,
    Message = 3,
    Exception = 4,
    Input = 5,
    ShellMessage = 6,
}

public sealed record LogItem(TerminalLogType type, string message, string stack_trace);

/// <summary>The latest lines of the terminal, oldest first.</summary>
public class CommandLog(int maxItems)
{
    public List<LogItem> Logs { get; } = [];

    public void HandleLog(string message, string stackTrace, TerminalLogType type)
    {
        Logs.Add(new LogItem(type, message, stackTrace));
        if (Logs.Count > maxItems) Logs.RemoveAt(0);
    }

    public void Clear() => Logs.Clear();
}
