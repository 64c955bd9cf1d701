using System.Numerics;

namespace Lantern;

/// <summary>Facts about the running program and its device, what it can ask of the system, and the system's notices.</summary>
public static class App
{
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

    /// <summary>The system may soon end the program without another word, or let it go on after all. Work is waited for as at the end.</summary>
    public static event Action? SessionEnding
    {
        add => Notices.SessionEnding += value;
        remove => Notices.SessionEnding -= value;
    }

    public static event Action? LowMemory
    {
        add => Notices.LowMemory += value;
        remove => Notices.LowMemory -= value;
    }

    public static string DataFolder => Host.Running.Options.DataFolder;
    public static string Version => Host.Running.Options.Version;
    public static string Identifier => Host.Running.Options.Identifier;

    /// <summary>Whether the developers' tools are on.</summary>
    public static bool IsDevelopment => Host.Running.Options.IsDevelopment;

    /// <summary>Made at the first start and kept in the data folder: tells this installation from all others.</summary>
    public static string DeviceId => ProcessState.Of<InstallationId>().Text;

    public static DeviceProfile Device
    {
        get => Host.Running.Device;
        set => Host.Running.Device = value;
    }

    /// <summary>In pixels.</summary>
    public static Vector2 ScreenSize => Host.Running.ScreenSize;

    /// <summary>The part of the screen, in pixels, that no notch or rounded corner covers: a window has neither.</summary>
    public static Rect SafeArea => new(0, 0, ScreenSize.X, ScreenSize.Y);

    /// <summary>Whether the screen stays on while nobody touches it.</summary>
    public static bool KeepsScreenOn
    {
        get => Host.Running.KeepsScreenOn;
        set => Host.Running.KeepsScreenOn = value;
    }

    public static string Clipboard
    {
        get => Host.Running.Clipboard;
        set => Host.Running.Clipboard = value;
    }

    /// <summary>Is offered every address before the system is, and says whether it has opened it.</summary>
    public static Func<Uri, bool>? OwnBrowser
    {
        get => Notices.OwnBrowser;
        set => Notices.OwnBrowser = value;
    }

    private static AppNotices Notices => ProcessState.Of<AppNotices>();

    /// <summary>Opens a web page or a new mail. Anything but http, https and mailto is refused, with a line in the log.</summary>
    public static void OpenAddress(string address)
    {
        if (!Uri.TryCreate(address, UriKind.Absolute, out Uri? uri) || uri.Scheme is not ("http" or "https" or "mailto"))
            Log.Warning($"Not opened, for it is no web or mail address: {address}");
        else if (OwnBrowser?.Invoke(uri) != true)
            Host.Running.Open(uri);
    }

    /// <summary>Ends the program after this frame.</summary>
    public static void Quit() => Host.Running.RequestQuit();
}

/// <summary>The listeners of <see cref="App"/>. One that fails stops no other.</summary>
internal sealed class AppNotices
{
    public Action<bool>? Paused, Focused;
    public Action? SessionEnding, LowMemory;
    public Func<Uri, bool>? OwnBrowser;

    public static void Tell(Action? listeners)
    {
        foreach (Action listener in Delegate.EnumerateInvocationList(listeners))
            Guard.Run(listener, "A notice of the system");
    }

    public static void Tell(Action<bool>? listeners, bool argument)
    {
        foreach (Action<bool> listener in Delegate.EnumerateInvocationList(listeners))
            Guard.Run(() => listener(argument), "A notice of the system");
    }
}

internal sealed class InstallationId
{
    public InstallationId()
    {
        string path = Path.Combine(App.DataFolder, "device-id");
        Text = SafeFile.Read(path, text => Guid.Parse(text).ToString("N")) ?? Chance.NewId().ToString("N");
        if (!File.Exists(path))
            SafeFile.Write(path, Text);
    }

    public string Text { get; }
}
