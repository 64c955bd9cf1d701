using Lantern;

namespace Desktop;

/// <summary>Shows the log where the program was started: its errors or, for developers, all of it.</summary>
public sealed class ConsoleLog : IDisposable
{
    private readonly bool _showsAll;

    public ConsoleLog(bool showsAll)
    {
        _showsAll = showsAll;
        Log.Written += Show;
    }

    public void Dispose() => Log.Written -= Show;

    private void Show(LogLine line)
    {
        try
        {
            if (line.Level >= (_showsAll ? LogLevel.Warning : LogLevel.Error))
                Console.Error.WriteLine($"{line.Level}: {line}");
            else if (_showsAll)
                Console.WriteLine(line);
        }
        catch (IOException)
        {
            // The terminal has been closed, and the game is about to end.
        }
    }
}
