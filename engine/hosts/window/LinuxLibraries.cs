using System.Runtime.InteropServices;
using static SDL.SDL3;

namespace Lantern;

/// <summary>Keeps the system's libraries from complaining on the console about what the game gets along without.</summary>
internal static unsafe class LinuxLibraries
{
    /// <summary>Where no Wayland session can be, none is looked for.</summary>
    public static void SkipMissingWayland()
    {
        if (OperatingSystem.IsLinux() && IsSet("DISPLAY") && !IsSet("WAYLAND_DISPLAY") && !IsSet("XDG_RUNTIME_DIR"))
            SDL_SetHint(SDL_HINT_VIDEO_DRIVER, "x11");
    }

    /// <summary>Without a sound card it writes eight lines; our log has one.</summary>
    public static void HushAlsa()
    {
        if (OperatingSystem.IsLinux() && NativeLibrary.TryLoad("libasound.so.2", out nint alsa)
            && NativeLibrary.TryGetExport(alsa, "snd_lib_error_set_handler", out nint setHandler))
            ((delegate* unmanaged<delegate* unmanaged<void>, int>)setHandler)(&Ignore);
    }

    private static bool IsSet(string variable) => !string.IsNullOrEmpty(Environment.GetEnvironmentVariable(variable));

    [UnmanagedCallersOnly]
    private static void Ignore()
    {
    }
}
