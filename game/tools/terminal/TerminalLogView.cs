using Tools;

namespace Vuxo.DebugTerminal;

/// <summary>Shows the terminal's log, a label for each line, and follows its end.</summary>
public class TerminalLogView : Component
{
    private readonly Queue<(LogItem Item, Label Label)> _rows = new();

    [Authored]
    private ScrollView _list = null!;

    [Authored]
    private Template _row = null!;

    [Authored(Optional = true)]
    private Color _foregroundColor = Color.White, _shellColor = Color.White, _inputColor = new(0, 1, 1),
        _warningColor = new(1, 0.92156863f, 0.015686275f), _errorColor = new(1, 0, 0);

    public void ScrollToEnd() => _list.ShowEnd();

    protected override void OnLateFrame()
    {
        List<LogItem> logs = Terminal.Buffer.Logs;
        while (_rows.TryPeek(out var oldest) && !ReferenceEquals(oldest.Item, logs.FirstOrDefault())) _rows.Dequeue().Label.Object.Destroy();
        if (_rows.Count == logs.Count) return;
        foreach (LogItem item in logs[_rows.Count..])
        {
            Label label = _row.Create<Label>(_list.Content);
            (label.Text, label.Color) = (item.message, ColorOf(item.type));
            _rows.Enqueue((item, label));
        }
        ScrollToEnd();
    }

    private Color ColorOf(TerminalLogType type) => type switch
    {
        TerminalLogType.Message => _foregroundColor,
        TerminalLogType.ShellMessage => _shellColor,
        TerminalLogType.Input => _inputColor,
        TerminalLogType.Warning => _warningColor,
        _ => _errorColor,
    };
}
