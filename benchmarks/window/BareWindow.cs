using SDL;
using SkiaSharp;
using static SDL.SDL3;

namespace Benchmarks;

/// <summary>The least that any program with a window does: open it and show one picture. The game's start is measured against it.</summary>
internal static unsafe class BareWindow
{
    public const string Argument = "bare-window";

    public static int Run()
    {
        SDL_Init(SDL_InitFlags.SDL_INIT_VIDEO);
        SDL_Window* window = SDL_CreateWindow("bare", 540, 960, 0);
        SDL_Surface* shown = SDL_GetWindowSurface(window);
        using (var drawing = SKSurface.Create(new SKImageInfo(shown->w, shown->h, SKColorType.Bgra8888), shown->pixels, shown->pitch))
        {
            byte[] baked = ContentPack.Default.Read("art/town_morning");
            using var picture = SKPicture.Deserialize(SKData.CreateCopy(baked.AsSpan(8 * sizeof(float))));
            drawing.Canvas.Scale(540f / picture.CullRect.Width);
            drawing.Canvas.DrawPicture(picture);
        }
        SDL_UpdateWindowSurface(window);
        Console.WriteLine("The window is up");
        SDL_Quit();
        return 0;
    }
}
