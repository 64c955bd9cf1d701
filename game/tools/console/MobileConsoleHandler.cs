using Tools;
using Veltrane;

namespace MobileConsole;

public readonly record struct LogData(string LogString, string StackTrace, LogType LogType);

/// <summary>The developers' console: the log with a filter, and a line for commands. It goes on listening while hidden.</summary>
public class MobileConsoleHandler : Component
{
    private const string LogLevelKey = "MobileConsole_LogLevel";
    private const int MaxHistoricLogCount = 1000, HistoricTrimCount = 50;

    private readonly List<LogItem> _spawnedLogItems = [];
    private readonly List<LogData> _logData = [];

    [Authored]
    private ScrollView _list = null!;

    [Authored]
    private TextBox _inputArea = null!;

    [Authored]
    private Button _buttonClear = null!, _buttonCollapse = null!, _buttonHide = null!, _buttonClearPlayerData = null!, _buttonSubmit = null!;

    [Authored]
    private Template _logItemPrefab = null!;

    [Authored]
    private Dropdown _dropdownLogLevel = null!;

    [Authored]
    private Color _logColor, _warningColor, _assertColor, _errorColor;

    [Authored]
    private int _maxMessageCount;

    [Authored(Optional = true)]
    private int _trimCount = 10;

    private Canvas _canvas = null!;
    private LogFeed? _feed;
    private int _logLevel;
    private bool _collapse, _hasNewRows;

    public event Action? OnConsoleShown, OnConsoleError, OnConsoleHidden;

    public bool Active => _canvas.Enabled;

    /// <summary>A command's answer: shown whatever the filter, and not kept in the history.</summary>
    public static void LogMessage(string message) => ProcessState.Of<State>().Handler?.SpawnLog(message, "", LogType.Log);

    public void Show()
    {
        _canvas.Enabled = true;
        foreach (Node child in Node) child.Object.SetActive(true);
        _inputArea.Edit();
        OnConsoleShown?.Invoke();
    }

    public void Hide()
    {
        _canvas.Enabled = false;
        if (_inputArea.IsEdited) PointerInput.Current?.Select(null);
        OnConsoleHidden?.Invoke();
    }

    /// <summary>Runs what is typed.</summary>
    public void Submit()
    {
        string text = _inputArea.Text;
        _inputArea.Text = "";
        LogMessage("> " + text);
        ExecuteCommand(text);
    }

    /// <summary>Runs a line; "close" removes the console for the rest of the run.</summary>
    public void ExecuteCommand(string input)
    {
        string[] words = input.Split(' ');
        if (words[0].Equals("close", StringComparison.OrdinalIgnoreCase)) Object.Destroy();
        else MobileConsoleDatabase.ExecuteCommand(words[0], words[1..]);
    }

    /// <summary>Empties the list; the history stays.</summary>
    public void Clear() => RemoveOldestRows(_spawnedLogItems.Count);

    public void ToggleCollapse() => _collapse = !_collapse;

    /// <param name="level">0 shows errors only, 1 warnings too, 2 everything.</param>
    public void LogLevelChanged(int level)
    {
        _logLevel = level;
        Preferences.SetNumber(LogLevelKey, level);
        RefreshItemsToShow();
    }

    public void ClearPlayerData() => ExecuteCommand("clearplayerdata");

    protected override void OnCreated()
    {
        ProcessState.Of<State>().Handler = this;
        _canvas = Get<Canvas>()!;
        _dropdownLogLevel.SetSilently(Preferences.GetNumber(LogLevelKey));
        LogLevelChanged(_dropdownLogLevel.Value);
        _feed = new LogFeed(DefaultLog);
        App.LowMemory += OnLowMemory;

        _buttonClear.Clicked.Add(Clear);
        _buttonCollapse.Clicked.Add(ToggleCollapse);
        _buttonHide.Clicked.Add(Hide);
        _buttonSubmit.Clicked.Add(Submit);
        _buttonClearPlayerData.Clicked.Add(ClearPlayerData);
        _inputArea.Submitted.Add(_ => Submit());
        _dropdownLogLevel.Changed.Add(LogLevelChanged);
        RegisterBuildIns();
    }

    protected override void OnLateFrame()
    {
        if (!_hasNewRows || !Active || _list.IsDragged) return;
        _hasNewRows = false;
        _list.ShowEnd();
    }

    protected override void OnDestroyed()
    {
        ProcessState.Of<State>().Handler = null;
        _feed?.Dispose();
        App.LowMemory -= OnLowMemory;
    }

    private static void RegisterBuildIns()
    {
        MobileConsoleDatabase.RegisterCommand(ExitCommand.Info, ExitCommand.Execute);
        MobileConsoleDatabase.RegisterCommand(ClearPlayerDataCommand.Info, ClearPlayerDataCommand.Execute);
        MobileConsoleDatabase.RegisterCommand(GiveCommand.Info, GiveCommand.Execute);
        MobileConsoleDatabase.RegisterCommand(ForceSaveCommand.Info, ForceSaveCommand.Execute);
    }

    private static void OnLowMemory()
    {
        GarbageCollector.Collect();
        Debug.LogError("LOW MEMORY");
    }

    private void DefaultLog(string text, string stackTrace, LogType type)
    {
        if (_logData.Count >= MaxHistoricLogCount) _logData.RemoveRange(0, HistoricTrimCount);
        _logData.Add(new LogData(text, stackTrace, type));
        if (PassesFilter(type)) SpawnLog(text, stackTrace, type);
    }

    private bool PassesFilter(LogType type) => type switch
    {
        LogType.Error or LogType.Exception => true,
        LogType.Warning => _logLevel >= 1,
        LogType.Log => _logLevel == 2,
        _ => false,
    };

    private void RefreshItemsToShow()
    {
        Clear();
        foreach (LogData entry in _logData.Where(entry => PassesFilter(entry.LogType))) SpawnLog(entry.LogString, entry.StackTrace, entry.LogType);
    }

    private void SpawnLog(string text, string stackTrace, LogType type)
    {
        if (type is LogType.Error or LogType.Exception) OnConsoleError?.Invoke();
        if (_spawnedLogItems.Count >= _maxMessageCount) RemoveOldestRows(Math.Min(_trimCount, _spawnedLogItems.Count));
        LogItem row = _logItemPrefab.Create<LogItem>(_list.Content);
        row.Initialize($"{GameTime.Now:F2} {text}", stackTrace, BackgroundColor(type));
        _spawnedLogItems.Add(row);
        _hasNewRows = true;
    }

    private void RemoveOldestRows(int count)
    {
        foreach (LogItem row in _spawnedLogItems.Take(count)) row.SelfDestruct();
        _spawnedLogItems.RemoveRange(0, count);
    }

    private Color BackgroundColor(LogType type) => type switch
    {
        LogType.Error or LogType.Exception => _errorColor,
        LogType.Assert => _assertColor,
        LogType.Warning => _warningColor,
        _ => _logColor,
    };

    private sealed class State
    {
        public MobileConsoleHandler? Handler;
    }
}
