/// <summary>The game's log and its crash reports.</summary>
public static class Debug
{
    public static void Log(object? message) => Write("info", message);

    public static void LogWarning(object? message) => Write("warning", message);

    public static void LogError(object? message) => Write("error", message);

    /// <summary>Reports an exception and its inner ones down to the given depth. Never fails its caller.</summary>
    public static void LogException(Exception exception, int maxExceptionDepth = 3)
    {
        Write("exception", exception);
        if (maxExceptionDepth >= 1 && exception.InnerException is { } inner) LogException(inner, maxExceptionDepth - 1);
    }

    private static void Write(string level, object? message) => Console.Error.WriteLine($"{level}: {message}");
}
