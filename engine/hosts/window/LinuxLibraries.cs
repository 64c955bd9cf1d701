using System.Runtime.InteropServices;
using static SDL.SDL3;

namespace Lantern;

/// <summary>Keeps the system's libraries from complaining on the console, and from ending the program without a word to it.</summary>
internal static unsafe class LinuxLibraries
{
    /// <summary>Where no Wayland session can be, none is looked for.</summary>
    public static void SkipMissingWayland()
    {
        if (OperatingSystem.IsLinux() && IsSet("DISPLAY") && !IsSet("WAYLAND_DISPLAY") && !IsSet("XDG_RUNTIME_DIR"))
            SDL_SetHint(SDL_HINT_VIDEO_DRIVER, "x11");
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
    public static void TellWhenScreenIsLost()
    {
        if (SDL_GetCurrentVideoDriver() == "x11" && NativeLibrary.TryLoad("libX11.so.6", out nint x11)
            && NativeLibrary.TryGetExport(x11, "XSetIOErrorHandler", out nint setHandler))
            ((delegate* unmanaged<delegate* unmanaged<nint, int>, nint>)setHandler)(&EndProgram);
    }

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
}
