using System.Text.RegularExpressions;

namespace Tests.Tools.Playthrough;

/// <summary>Counts the errors and warnings of a long game, and prints each kind when it first comes.</summary>
internal sealed partial class Findings
{
    private readonly Dictionary<(LogLevel Level, string Text), int> _counts = [];

    /// <summary>Tells what led to an error.</summary>
    public Func<IEnumerable<string>> LastTaps { get; set; } = () => [];

    /// <summary>Every error, and every warning that came again without being meant to.</summary>
    public IEnumerable<string> Faults =>
        from kind in _counts
        where kind.Key.Level == LogLevel.Error || (kind.Value > 1 && !IntendedWarnings.Include(kind.Key.Text))
        select $"{kind.Value} × {kind.Key.Level}: {kind.Key.Text}";

    /// <summary>For each start anew. The game goes on after an error, so that one run finds them all.</summary>
    public void Listen(GameHost host)
    {
        host.Tolerate("");
        Log.Written += Take;
    }

    public void Print()
    {
        foreach (((LogLevel level, string text), int count) in _counts.OrderByDescending(kind => kind.Value))
            Console.WriteLine($"{count,6} × {level}: {text}");
    }

    private void Take(LogLine line)
    {
        if (line.Level == LogLevel.Info) return;
        var kind = (line.Level, Numbers().Replace($"{line.Text} {line.Exception?.Message}".Split('\n')[0], "#"));
        lock (_counts)
        {
            _counts[kind] = _counts.GetValueOrDefault(kind) + 1;
            if (_counts[kind] > 1) return;
        }
        Console.WriteLine($"  {line.Level}: {line}");
        if (line.Level != LogLevel.Error) return;
        if (line.Exception?.StackTrace is null) Console.WriteLine(string.Join('\n', Environment.StackTrace.Split('\n').Skip(3).Take(16)));
        Console.WriteLine("    after " + string.Join(", ", LastTaps().TakeLast(4)));
    }

    [GeneratedRegex(@"\d+")]
    private static partial Regex Numbers();
}
