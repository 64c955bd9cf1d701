namespace Lantern;

/// <summary>What authors have to mend, each with file and line. Reading goes on after a fault, so that one run names them all.</summary>
internal sealed class Faults
{
    private readonly List<string> _lines = [];

    public IReadOnlyList<string> Lines => _lines;

    public void Add(string file, int line, string what) => _lines.Add($"content/{file}({line}): {what}");

    /// <summary>For what is read while the game runs: it goes on with what is right.</summary>
    public void Log()
    {
        foreach (string line in _lines)
            Lantern.Log.Error(line);
    }

    public void Add(Setting setting, string what) => Add(setting.Scope.File, setting.Line, what);
}
