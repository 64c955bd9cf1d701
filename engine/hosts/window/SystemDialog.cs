using System.Runtime.InteropServices;
using SDL;
using static SDL.SDL3;

namespace Lantern;

/// <summary>The system's own message box.</summary>
internal static unsafe class SystemDialog
{
    /// <summary>Waits for the answer: the number of the button. Closing the box counts as the last one.</summary>
    public static int Ask(SDL_Window* window, NativeDialog dialog)
    {
        int last = dialog.Buttons.Count - 1, pressed = last;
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
                    | (i == last ? SDL_MessageBoxButtonFlags.SDL_MESSAGEBOX_BUTTON_ESCAPEKEY_DEFAULT : 0),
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
        if (!SDL_ShowMessageBox(&box, &pressed) || pressed < 0)
            pressed = last;
        foreach (nint text in texts)
            Marshal.FreeCoTaskMem(text);
        return pressed;
    }
}
