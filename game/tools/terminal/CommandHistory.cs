namespace Vuxo.DebugTerminal;

/// <summary>The lines that were entered, to be walked with the arrow keys.</summary>
public class CommandHistory
{
    private readonly List<string> _history = [];
    private int _position;

    public void Push(string line)
    {
        if (line == "") return;
        _history.Add(line);
        _position = _history.Count;
    }

    public string Previous() => MoveTo(_position - 1);

    /// <summary>An empty line follows the last one.</summary>
    public string Next() => MoveTo(_position + 1);

    private string MoveTo(int position)
    {
        _position = Math.Clamp(position, 0, _history.Count);
        return _history.ElementAtOrDefault(_position) ?? "";
    }
}
