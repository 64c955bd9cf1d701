namespace Core;

/// <summary>Starts the game in a host: the window's or a test's. This is where everything is put together.</summary>
public static class Start
{
    public static void Game(Host host, StartOptions options) => Begin(options).DoNotAwait();

    private static async Task Begin(StartOptions options)
    {
        await Scenes.Load(options.Scene ?? "scene_loading");
        Log.Info("Brindlewick is ready.");
    }
}

public sealed record StartOptions
{
    /// <summary>The scene to begin with, in place of the game's own first one.</summary>
    public string? Scene { get; init; }
}
