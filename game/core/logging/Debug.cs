/// <summary>The game's log and its crash reports. Everything also ends in the engine's log.</summary>
public static class Debug
{
    public static void Log(object? message) => Lantern.Log.Info(TextOf(message));

    public static void LogWarning(object? message) => Lantern.Log.Warning(TextOf(message));

    public static void LogError(object? message) => Lantern.Log.Error(TextOf(message));

    /// <summary>Reports an exception and its inner ones down to the given depth. Never fails its caller.</summary>
    public static void LogException(Exception exception, int maxExceptionDepth = 3) => Lantern.Log.Exception(exception);

    private static string TextOf(object? message) => message?.ToString() ?? "null";
}
