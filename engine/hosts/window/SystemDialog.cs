using System.Runtime.InteropServices;
using SDL;
using static SDL.SDL3;

namespace Lantern;

/// <summary>The system's own message box.</summary>
internal static unsafe class SystemDialog
{
    /// <summary>Waits for the number of the button, or -1 when the box is closed without one. Null when the system can't show it.</summary>
    public static int? Ask(SDL_Window* window, NativeDialog dialog)
    {
        LinuxLibraries.ReplaceMissingLocale();
        int last = dialog.Buttons.Count - 1, pressed = -1;
        var texts = new List<nint>();
        byte* Text(string text)
        {
            texts.Add(Marshal.StringToCoTaskMemUTF8(text));
            return (byte*)texts[^1];
        }

        var buttons = stackalloc SDL_MessageBoxButtonData[dialog.Buttons.Count];
        for (int i = 0; i <= last; i++)
        {
            buttons[i] = new SDL_MessageBoxButtonData
            {
                buttonID = i,
                text = Text(dialog.Buttons[i]),
                flags = (i == 0 ? SDL_MessageBoxButtonFlags.SDL_MESSAGEBOX_BUTTON_RETURNKEY_DEFAULT : 0)
                    | (last == 0 ? SDL_MessageBoxButtonFlags.SDL_MESSAGEBOX_BUTTON_ESCAPEKEY_DEFAULT : 0),
            };
        }
        var box = new SDL_MessageBoxData
        {
            flags = SDL_MessageBoxFlags.SDL_MESSAGEBOX_BUTTONS_LEFT_TO_RIGHT,
            window = window,
            title = Text(dialog.Title),
            message = Text(dialog.Message),
            numbuttons = last + 1,
            buttons = buttons,
        };
        bool isShown = SDL_ShowMessageBox(&box, &pressed);
        foreach (nint text in texts)
            Marshal.FreeCoTaskMem(text);
        return isShown ? pressed : null;
    }
}
