using System.Runtime.InteropServices;
using SDL;
using static SDL.SDL3;

namespace Lantern;

/// <summary>Before Windows ends the user's session, as for an update, it asks every window, and waits for the answer.</summary>
internal static unsafe partial class WindowsSession
{
    /// <summary>WM_QUERYENDSESSION.</summary>
    private const uint MayEnd = 0x11;

    /// <summary>GWLP_WNDPROC.</summary>
    private const int Procedure = -4;

    /// <summary>SDL's own answer to all messages.</summary>
    private static nint _usual;

    /// <summary>SDL's own hook doesn't hear the question, since it is sent past the queue of messages.</summary>
    public static void SaveBeforeItEnds(SDL_Window* window)
    {
        // Where the process has 32 bits, the function has another name.
        if (!OperatingSystem.IsWindows() || !Environment.Is64BitProcess)
            return;
        nint handle = SDL_GetPointerProperty(SDL_GetWindowProperties(window), SDL_PROP_WINDOW_WIN32_HWND_POINTER, 0);
        _usual = SetWindowLongPtr(handle, Procedure, (nint)(delegate* unmanaged<nint, uint, nint, nint, nint>)&Hear);
    }

    [UnmanagedCallersOnly]
    private static nint Hear(nint window, uint message, nint first, nint second)
    {
        if (message == MayEnd)
            Guard.Run(static () => Host.Current?.SaveAtOnce(), "Saving before the session ends");
        return CallWindowProc(_usual, window, message, first, second);
    }

    [LibraryImport("user32", EntryPoint = "SetWindowLongPtrW")]
    private static partial nint SetWindowLongPtr(nint window, int index, nint value);

    [LibraryImport("user32", EntryPoint = "CallWindowProcW")]
    private static partial nint CallWindowProc(nint procedure, nint window, uint message, nint first, nint second);
}
