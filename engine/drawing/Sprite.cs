using System.Numerics;
using SkiaSharp;

namespace Lantern;

/// <summary>A picture to be drawn at any size: from vector art, or from an image's pixels. It never changes.</summary>
public sealed class Sprite
{
    private static readonly SKSamplingOptions Shrinking = new(SKFilterMode.Linear, SKMipmapMode.Linear);
    private static readonly SKSamplingOptions Growing = new(SKCubicResampler.Mitchell);

    private readonly SKPicture? _picture;
    private readonly SKImage? _image;
    private bool? _isBlank;

    /// <param name="name">The sprite's own name.</param>
    /// <param name="picture">Draws the sprite into (0, 0) to <paramref name="size"/>, y pointing down.</param>
    /// <param name="size">In pixels, which are canvas units.</param>
    /// <param name="pivot">In pixels from the lower left corner; null for the middle.</param>
    /// <param name="border">The edges that keep their thickness when the sprite is drawn sliced.</param>
    public Sprite(string name, SKPicture picture, Vector2 size, Vector2? pivot = null, Padding border = default)
        : this(name, size, pivot, border) => _picture = picture;

    /// <summary>Takes over an image; its pixels are the sprite's.</summary>
    public Sprite(string name, SKImage image) : this(name, new Vector2(image.Width, image.Height), null, default) => _image = image;

    private Sprite(string name, Vector2 size, Vector2? pivot, Padding border)
    {
        Name = name;
        Size = size;
        Pivot = pivot ?? size / 2;
        Border = border;
    }

    public string Name { get; }
    public Vector2 Size { get; }
    public Vector2 Pivot { get; }
    public Padding Border { get; }

    /// <summary>How many pixels cover a unit of the world when it is drawn as a thing of the world.</summary>
    public const float PixelsPerUnit = 100;

    /// <summary>Whether it is a small white square, which only stands for a colour: stretched, it needs no pixels of its own.</summary>
    internal bool IsBlank => _isBlank ??= Size is { X: <= 32, Y: <= 32 } && IsAllWhite();

    /// <summary>Reads a PNG, JPEG, WebP or GIF file's content; null when it is none.</summary>
    public static Sprite? FromImage(string name, ReadOnlySpan<byte> encoded)
    {
        var image = SKImage.FromEncodedData(encoded);
        return image == null ? null : new Sprite(name, image.ToRasterImage(ensurePixelData: true));
    }

    /// <summary>Puts sprites on top of each other, each in the middle, as large as the largest.</summary>
    public static Sprite Layered(string name, IReadOnlyList<Sprite> layers)
    {
        Vector2 size = layers.Aggregate(Vector2.Zero, (most, layer) => Vector2.Max(most, layer.Size));
        using var recorder = new SKPictureRecorder();
        SKCanvas canvas = recorder.BeginRecording(new SKRect(0, 0, size.X, size.Y));
        foreach (Sprite layer in layers)
        {
            Vector2 corner = (size - layer.Size) / 2;
            canvas.Save();
            canvas.Translate(corner.X, corner.Y);
            layer.Draw(canvas, null);
            canvas.Restore();
        }
        return new Sprite(name, recorder.EndRecording(), size);
    }

    /// <summary>The content of a PNG file of it, in its own size.</summary>
    public byte[] ToPng()
    {
        using SKBitmap bitmap = ToBitmap();
        using SKData png = bitmap.Encode(SKEncodedImageFormat.Png, 100);
        return png.ToArray();
    }

    public override string ToString() => Name;

    /// <summary>Draws it with its own size at the canvas's origin, y pointing down.</summary>
    internal void Draw(SKCanvas canvas, SKPaint? paint)
    {
        if (_picture != null)
            canvas.DrawPicture(_picture, paint);
        else
            canvas.DrawImage(_image, 0, 0, canvas.TotalMatrix.ScaleX < 1 ? Shrinking : Growing, paint);
    }

    private SKBitmap ToBitmap()
    {
        var bitmap = new SKBitmap((int)MathF.Ceiling(Size.X), (int)MathF.Ceiling(Size.Y));
        using var canvas = new SKCanvas(bitmap);
        canvas.Clear();
        Draw(canvas, null);
        return bitmap;
    }

    private bool IsAllWhite()
    {
        using SKBitmap bitmap = ToBitmap();
        return !bitmap.GetPixelSpan().ContainsAnyExcept(byte.MaxValue);
    }
}
