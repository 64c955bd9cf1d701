using System.Runtime.InteropServices;
using SDL;
using SkiaSharp;
using static SDL.SDL3;

namespace Lantern;

/// <summary>Drawn by the graphics card. The window's own buffers change places and lose their content, so the picture is a texture.</summary>
internal sealed unsafe class GpuPicture : IWindowPicture
{
    private const int RendererName = 0x1F01;
    private const uint Rgba8 = 0x8058;

    private static readonly string[] SoftwareDrivers = ["llvmpipe", "softpipe", "swrast", "software", "swiftshader", "basic render", "gdi generic"];

    private readonly SDL_Window* _window;
    private readonly SDL_GLContextState* _context;
    private readonly GRContext _drawing;
    private GRBackendRenderTarget? _target;
    private SKSurface? _screen, _picture;

    private GpuPicture(SDL_Window* window, SDL_GLContextState* context, GRContext drawing, string description)
    {
        _window = window;
        _context = context;
        _drawing = drawing;
        Description = description;
        SDL_GL_SetSwapInterval(1);
    }

    public string Description { get; }

    public SKCanvas Canvas => _picture!.Canvas;

    /// <summary>Whether it is worth asking. Loading a software driver only to refuse it would delay the window.</summary>
    public static bool MayWork => !OperatingSystem.IsLinux() || Directory.Exists("/dev/dri") || File.Exists("/dev/nvidia0") || Directory.Exists("/dev/dxg");

    /// <summary>Has to be called before the window is made.</summary>
    public static void Prepare()
    {
        SDL_GL_SetAttribute(SDL_GLAttr.SDL_GL_CONTEXT_MAJOR_VERSION, 3);
        SDL_GL_SetAttribute(SDL_GLAttr.SDL_GL_CONTEXT_MINOR_VERSION, 3);
        SDL_GL_SetAttribute(SDL_GLAttr.SDL_GL_CONTEXT_PROFILE_MASK, (int)SDL_GLProfile.SDL_GL_CONTEXT_PROFILE_CORE);
        SDL_GL_SetAttribute(SDL_GLAttr.SDL_GL_STENCIL_SIZE, 8);
    }

    /// <summary>Null when there is no driver, or only one that lets the processor do the work.</summary>
    public static GpuPicture? Create(SDL_Window* window)
    {
        SDL_GLContextState* context = SDL_GL_CreateContext(window);
        if (context == null)
            return null;
        var getString = (delegate* unmanaged<int, nint>)SDL_GL_GetProcAddress("glGetString");
        string card = getString == null ? "software" : Marshal.PtrToStringUTF8(getString(RendererName)) ?? "software";
        if (!SoftwareDrivers.Any(driver => card.Contains(driver, StringComparison.OrdinalIgnoreCase)))
        {
            var gl = GRGlInterface.Create(name => SDL_GL_GetProcAddress(name));
            if (gl != null && GRContext.CreateGl(gl) is { } drawing)
                return new GpuPicture(window, context, drawing, card);
        }
        SDL_GL_DestroyContext(context);
        return null;
    }

    public void Resize(int width, int height)
    {
        Free();
        // Nearly all that the card's memory holds was made for the size before.
        _drawing.PurgeUnlockedResources(scratchResourcesOnly: false);
        _target = new GRBackendRenderTarget(width, height, 0, 8, new GRGlFramebufferInfo(0, Rgba8));
        _screen = SKSurface.Create(_drawing, _target, GRSurfaceOrigin.BottomLeft, SKColorType.Rgba8888);
        _picture = SKSurface.Create(_drawing, budgeted: false, new SKImageInfo(width, height, SKColorType.Rgba8888, SKAlphaType.Premul));
    }

    public void Show(IReadOnlyList<SKRectI> changed)
    {
        _screen!.Canvas.DrawSurface(_picture, 0, 0);
        _drawing.Flush(submit: true);
        SDL_GL_SwapWindow(_window);
    }

    public void Dispose()
    {
        Free();
        _drawing.Dispose();
        SDL_GL_DestroyContext(_context);
    }

    private void Free()
    {
        _picture?.Dispose();
        _screen?.Dispose();
        _target?.Dispose();
    }
}
