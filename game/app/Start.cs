using Veltrane;

namespace Core;

/// <summary>Starts the game in a host: the window's or a test's.</summary>
public static class Start
{
    private const string FirstScene = "scene_start";

    /// <summary>Called once, right after the host was made. The rest happens in its frames.</summary>
    public static void Game(Host host, StartOptions options)
    {
        AuthoredData.ProvideAssets();
        Scenes.Load(options.Scene ?? FirstScene);
    }
}

public sealed record StartOptions
{
    /// <summary>The scene to begin with, in place of the game's own first one.</summary>
    public string? Scene { get; init; }
}
