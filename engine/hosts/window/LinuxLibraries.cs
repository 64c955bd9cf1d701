using System.Runtime.InteropServices;
using static SDL.SDL3;

namespace Lantern;

/// <summary>Keeps the system's libraries from complaining on the console, and from ending the program without a word to it.</summary>
internal static unsafe partial class LinuxLibraries
{
    /// <summary>LC_CTYPE_MASK and CODESET.</summary>
    private const int CharactersOnly = 1, CharacterSet = 14;

    /// <summary>Where no Wayland session can be, none is looked for.</summary>
    public static void SkipMissingWayland()
    {
        if (OperatingSystem.IsLinux() && IsSet("DISPLAY") && !IsSet("WAYLAND_DISPLAY") && !IsSet("XDG_RUNTIME_DIR"))
            SDL_SetHint(SDL_HINT_VIDEO_DRIVER, "x11");
    }

    /// <summary>Where the user's locale isn't installed, the system's dialogs would end at their first umlaut.</summary>
    public static void ReplaceMissingLocale()
    {
        if (!OperatingSystem.IsLinux())
            return;
        nint locale = NewLocale(CharactersOnly, "", 0);
        bool hasAllLetters = locale != 0 && Marshal.PtrToStringUTF8(LocaleInfo(CharacterSet, locale)) == "UTF-8";
        if (locale != 0)
            FreeLocale(locale);
        if (!hasAllLetters)
            SDL_setenv_unsafe("LC_ALL", "C.UTF-8", overwrite: 1);
    }

    /// <summary>Without a sound card or server they write many lines; our log has one.</summary>
    public static void HushSound()
    {
        if (!OperatingSystem.IsLinux())
            return;
        // PipeWire looks only at the process's own environment, which .NET leaves as it was.
        SDL_setenv_unsafe("PIPEWIRE_DEBUG", "0", overwrite: 0);
        if (NativeLibrary.TryLoad("libasound.so.2", out nint alsa)
            && NativeLibrary.TryGetExport(alsa, "snd_lib_error_set_handler", out nint setHandler))
            ((delegate* unmanaged<delegate* unmanaged<void>, int>)setHandler)(&Ignore);
    }

    /// <summary>When the X server goes away, its library ends the program after this call: the last moment in which it can save.</summary>
    public static void SaveWhenX11IsLost()
    {
        if (SDL_GetCurrentVideoDriver() == "x11" && NativeLibrary.TryLoad("libX11.so.6", out nint x11)
            && NativeLibrary.TryGetExport(x11, "XSetIOErrorHandler", out nint setHandler))
            ((delegate* unmanaged<delegate* unmanaged<nint, int>, nint>)setHandler)(&EndProgram);
    }

    /// <summary>Calls back, on a thread of its own, when the Wayland server goes away.</summary>
    public static void TellWhenWaylandIsLost(Action tell)
    {
        nint display = SDL_GetPointerProperty(SDL_GetGlobalProperties(), SDL_PROP_GLOBAL_VIDEO_WAYLAND_WL_DISPLAY_POINTER, 0);
        if (display == 0)
            return;
        int socket = WaylandSocket(display);
        new Thread(AwaitEnd) { IsBackground = true, Name = "Watching the screen" }.Start();

        void AwaitEnd()
        {
            // Asks for nothing but the end, which is always told.
            var wish = new PollWish { Socket = socket };
            while (wish.Result == 0)
                _ = Poll(ref wish, 1, Timeout.Infinite);
            tell();
        }
    }

    [LibraryImport("libwayland-client.so.0", EntryPoint = "wl_display_get_fd")]
    private static partial int WaylandSocket(nint display);

    [LibraryImport("libc", EntryPoint = "poll")]
    private static partial int Poll(ref PollWish wishes, nuint count, int milliseconds);

    [LibraryImport("libc", EntryPoint = "newlocale", StringMarshalling = StringMarshalling.Utf8)]
    private static partial nint NewLocale(int categories, string name, nint start);

    [LibraryImport("libc", EntryPoint = "nl_langinfo_l")]
    private static partial nint LocaleInfo(int item, nint locale);

    [LibraryImport("libc", EntryPoint = "freelocale")]
    private static partial void FreeLocale(nint locale);

    private static bool IsSet(string variable) => !string.IsNullOrEmpty(Environment.GetEnvironmentVariable(variable));

    [UnmanagedCallersOnly]
    private static void Ignore()
    {
    }

    [UnmanagedCallersOnly]
    private static int EndProgram(nint display)
    {
        Guard.Run(static () => Host.Current?.End(), "Saving without a screen");
        return 0;
    }

    private struct PollWish
    {
        public int Socket;
        public short Events, Result;
    }
}
