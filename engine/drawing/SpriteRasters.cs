using System.Numerics;
using SkiaSharp;

namespace Lantern;

/// <summary>How a sprite is spread over its pixels.</summary>
/// <param name="Scale">The pixels that one of the sprite's own gets where it isn't stretched, for sliced and tiled ones.</param>
internal readonly record struct RasterKey(Sprite Sprite, PictureMode Mode, int Width, int Height, float Scale, Look Look);

/// <summary>Sprites as pixels, kept for each size in which they are seen, so that drawing one is mere copying.</summary>
internal sealed class SpriteRasters : IDisposable
{
    private const long SmallestStore = 24L << 20, LargestStore = 128L << 20;
    private const int ScreensKept = 14, BytesPerPixel = 4;

    private readonly Dictionary<RasterKey, Raster> _rasters = [];
    private readonly SKPaint _paint = new(), _gradient = new() { BlendMode = SKBlendMode.Modulate };
    private long _bytes, _uses;

    /// <summary>Sprites grow with the screen, and so does the room for them.</summary>
    private static long MostBytes => Math.Clamp((long)(View.ScreenSize.X * View.ScreenSize.Y) * BytesPerPixel * ScreensKept, SmallestStore, LargestStore);

    public Raster Get(in RasterKey key)
    {
        if (!_rasters.TryGetValue(key, out Raster? raster))
        {
            _rasters.Add(key, raster = Make(key));
            _bytes += raster.Bytes;
        }
        raster.LastUse = ++_uses;
        return raster;
    }

    public bool Has(in RasterKey key) => _rasters.ContainsKey(key);

    /// <summary>Lets go of what wasn't used for longest when there is too much.</summary>
    public void Trim()
    {
        if (_bytes <= MostBytes)
            return;
        foreach ((RasterKey key, Raster raster) in _rasters.OrderBy(pair => pair.Value.LastUse).ToList())
        {
            if (_bytes <= MostBytes * 3 / 4)
                return;
            _rasters.Remove(key);
            _bytes -= raster.Bytes;
            raster.Image.Dispose();
        }
    }

    /// <summary>Lets go of all: the screen has another size, and so will have the sprites.</summary>
    public void Clear()
    {
        foreach (Raster raster in _rasters.Values)
            raster.Image.Dispose();
        _rasters.Clear();
        _bytes = 0;
    }

    public void Dispose()
    {
        Clear();
        _paint.Dispose();
        _gradient.Dispose();
    }

    /// <summary>Draws the nine parts of a sprite as vectors: sharp, but slower than from a raster.</summary>
    private static void DrawSliced(SKCanvas canvas, in RasterKey key, SKPaint? paint)
    {
        var slices = new NineSlice(key.Sprite.Size, key.Sprite.Border, new SKRectI(0, 0, key.Width, key.Height), key.Scale);
        for (int i = 0; i < 9; i++)
        {
            (SKRect from, SKRect to) = slices[i];
            if (from.Width <= 0 || from.Height <= 0 || to.Width <= 0 || to.Height <= 0)
                continue;
            canvas.Save();
            canvas.ClipRect(to);
            canvas.Translate(to.Left, to.Top);
            canvas.Scale(to.Width / from.Width, to.Height / from.Height);
            canvas.Translate(-from.Left, -from.Top);
            key.Sprite.Draw(canvas, paint);
            canvas.Restore();
        }
    }

    private static void DrawTiled(SKCanvas canvas, in RasterKey key, SKPaint? paint)
    {
        // Smaller ones couldn't be seen, and would take forever.
        var tile = Vector2.Max(key.Sprite.Size * key.Scale, Vector2.One);
        for (float bottom = key.Height; bottom > 0; bottom -= tile.Y)
        {
            for (float left = 0; left < key.Width; left += tile.X)
            {
                canvas.Save();
                canvas.Translate(left, bottom - tile.Y);
                canvas.Scale(key.Scale);
                key.Sprite.Draw(canvas, paint);
                canvas.Restore();
            }
        }
    }

    private Raster Make(in RasterKey key)
    {
        var info = new SKImageInfo(key.Width, key.Height, SKImageInfo.PlatformColorType, SKAlphaType.Premul);
        using var pixels = SKData.Create(info.BytesSize);
        using var bitmap = new SKBitmap();
        bitmap.InstallPixels(info, pixels.Data);
        using (var canvas = new SKCanvas(bitmap))
        {
            canvas.Clear(SKColors.Transparent);
            using SKColorFilter? filter = key.Look.CreateFilter();
            _paint.ColorFilter = filter;
            SKPaint? paint = filter == null ? null : _paint;
            if (key.Mode == PictureMode.Sliced)
                DrawSliced(canvas, key, paint);
            else if (key.Mode == PictureMode.Tiled)
                DrawTiled(canvas, key, paint);
            else
            {
                canvas.Scale(key.Width / key.Sprite.Size.X, key.Height / key.Sprite.Size.Y);
                key.Sprite.Draw(canvas, paint);
                canvas.ResetMatrix();
            }
            _paint.ColorFilter = null;
            if (key.Look.Gradient is { } gradient)
                Colour(canvas, gradient, key.Width, key.Height);
        }
        return new Raster(bitmap, pixels, key.Sprite.Border * key.Scale);
    }

    private void Colour(SKCanvas canvas, Gradient gradient, int width, int height)
    {
        using SKShader shader = gradient.CreateShader(0, height, Color.White);
        _gradient.Shader = shader;
        canvas.DrawRect(0, 0, width, height, _gradient);
        _gradient.Shader = null;
    }
}
