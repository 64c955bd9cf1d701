using Services;
using Veltrane;

namespace Core;

/// <summary>Starts the game in a host: the window's or a test's.</summary>
public static class Start
{
    private const string FirstScene = "scene_start";

    /// <summary>What this run was started with.</summary>
    public static StartOptions Options
    {
        get => ProcessState.Of<State>().Options;
        internal set => ProcessState.Of<State>().Options = value;
    }

    /// <summary>Called once, right after the host was made. The rest happens in its frames.</summary>
    public static void Game(Host host, StartOptions options)
    {
        AuthoredData.ProvideAssets();
        App.OwnBrowser = StandIns.TryOpen;
        Options = options;
        Scenes.Load(options.Scene ?? FirstScene);
        if (options.Link is { } link && !StandIns.TryOpen(link)) Log.Warning($"{link.Host} has no links into the game.");
    }

    private sealed class State
    {
        public StartOptions Options = new();
    }
}

public sealed record StartOptions
{
    /// <summary>The scene to begin with, in place of the game's own first one.</summary>
    public string? Scene { get; init; }

    /// <summary>The address by which the game is opened, as a phone would hand it over.</summary>
    public Uri? Link { get; init; }

    /// <summary>Off for tests of something else, whose taps a tutorial would be in the way of.</summary>
    public bool Tutorials { get; init; } = true;

    /// <summary>Promotions, sales and news: off for such tests too, because they come unasked.</summary>
    public bool Offers { get; init; } = true;
}
