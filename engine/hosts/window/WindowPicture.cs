using SDL;
using SkiaSharp;
using static SDL.SDL3;

namespace Lantern;

/// <summary>Drawn by the processor; only the changed parts are copied to the window.</summary>
internal sealed unsafe class WindowPicture : IDisposable
{
    private readonly SDL_Window* _window;
    private SDL_Surface* _pixels;
    private SKSurface? _drawing;

    public WindowPicture(SDL_Window* window)
    {
        _window = window;
        // The detour through a graphics driver costs more than all drawing. Other systems know no direct way.
        if (SDL_GetCurrentVideoDriver() is "x11" or "windows")
            SDL_SetHint(SDL_HINT_FRAMEBUFFER_ACCELERATION, "0");
        // For the detour the window is made anew, and would forget that it takes text: so this comes first.
        SDL_GetWindowSurface(window);
    }

    public SKCanvas Canvas => _drawing!.Canvas;

    public void Resize(int width, int height)
    {
        Free();
        _pixels = SDL_CreateSurface(width, height, SDL_PixelFormat.SDL_PIXELFORMAT_XRGB8888);
        _drawing = SKSurface.Create(new SKImageInfo(width, height, SKColorType.Bgra8888, SKAlphaType.Premul), _pixels->pixels, _pixels->pitch);
    }

    public void Show(IReadOnlyList<SKRectI> changed)
    {
        SDL_Surface* shown = SDL_GetWindowSurface(_window);
        // While the window is being resized, the two can differ: the next frame has the right size.
        if (shown == null || shown->w != _pixels->w || shown->h != _pixels->h)
            return;
        // Colours of ten bits would be taken for those of a brighter kind of screen, and all would look pale.
        SDL_SetSurfaceColorspace(shown, SDL_Colorspace.SDL_COLORSPACE_SRGB);
        SDL_Rect* parts = stackalloc SDL_Rect[changed.Count];
        for (int i = 0; i < changed.Count; i++)
        {
            parts[i] = new SDL_Rect { x = changed[i].Left, y = changed[i].Top, w = changed[i].Width, h = changed[i].Height };
            SDL_BlitSurface(_pixels, &parts[i], shown, &parts[i]);
        }
        SDL_UpdateWindowSurfaceRects(_window, parts, changed.Count);
    }

    public void Dispose() => Free();

    private void Free()
    {
        _drawing?.Dispose();
        if (_pixels != null)
            SDL_DestroySurface(_pixels);
        _pixels = null;
    }
}
