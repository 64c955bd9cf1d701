using Tools;

namespace MobileConsole;

/// <summary>Keeps the latest lines of the log, to be looked at in a debugger. No scene has one; a second one would remove itself.</summary>
public class MobileConsoleListener : Component
{
    private const int TrimCount = 20;

    private readonly List<Message> _messageLog = [];

    [Authored(Optional = true)]
    private int _maxLogCount = 4096;

    private LogFeed? _feed;

    public void Clear() => _messageLog.Clear();

    protected override void OnStarted()
    {
        State state = ProcessState.Of<State>();
        if (state.Listener.Exists()) Destroy();
        else (state.Listener, _feed) = (this, new LogFeed(Keep));
    }

    protected override void OnDestroyed() => _feed?.Dispose();

    private void Keep(string text, string stackTrace, LogType type)
    {
        if (_messageLog.Count >= _maxLogCount) _messageLog.RemoveRange(0, Math.Min(TrimCount, _messageLog.Count));
        _messageLog.Add(new Message(Clock.Provider.GetLocalNow().DateTime, type, text, stackTrace));
    }

    private readonly record struct Message(DateTime Timestamp, LogType LogType, string LogString, string StackTrace);

    private sealed class State
    {
        public MobileConsoleListener? Listener;
    }
}
