namespace Lantern;

/// <summary>Facts about the running program, and its notices.</summary>
public static class App
{
    public static string DataFolder => Options.DataFolder;
    public static string Version => Options.Version;
    public static string Identifier => Options.Identifier;
    public static bool IsDevelopment => Options.IsDevelopment;

    /// <summary>Told true when the program is paused (minimised, or the machine slept), false before its next frame.</summary>
    public static event Action<bool>? Paused
    {
        add => Notices.Paused += value;
        remove => Notices.Paused -= value;
    }

    public static event Action<bool>? Focused
    {
        add => Notices.Focused += value;
        remove => Notices.Focused -= value;
    }

    /// <summary>The program ends. Work that is started now as <see cref="PlatformWork"/> is waited for.</summary>
    public static event Action? Quitting
    {
        add => Notices.Quitting += value;
        remove => Notices.Quitting -= value;
    }

    public static event Action? LowMemory
    {
        add => Notices.LowMemory += value;
        remove => Notices.LowMemory -= value;
    }

    private static HostOptions Options => Host.Current?.Options ?? throw new InvalidOperationException("No host runs.");
    private static AppNotices Notices => ProcessState.Of<AppNotices>();

    /// <summary>Ends the program after this frame.</summary>
    public static void Quit() => Host.Current?.RequestQuit();
}

/// <summary>The listeners of <see cref="App"/>. One that fails stops no other.</summary>
internal sealed class AppNotices
{
    public Action<bool>? Paused, Focused;
    public Action? Quitting, LowMemory;

    public static void Tell(Action? listeners)
    {
        foreach (Action listener in Delegate.EnumerateInvocationList(listeners))
            Guard.Run(listener, "A notice of the program");
    }

    public static void Tell(Action<bool>? listeners, bool argument)
    {
        foreach (Action<bool> listener in Delegate.EnumerateInvocationList(listeners))
            Guard.Run(() => listener(argument), "A notice of the program");
    }
}
