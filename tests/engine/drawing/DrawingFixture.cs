using System.Numerics;
using SkiaSharp;

namespace Tests.Engine;

/// <summary>A small screen with a canvas on it, one pixel a unit, and a renderer that remembers what it drew.</summary>
public abstract class DrawingFixture : IDisposable
{
    protected const int Width = 200, Height = 100;

    private readonly GameHost _host = new(GameHost.NewOptions() with { Width = Width, Height = Height });
    private readonly SKBitmap _picture = new(Width, Height);
    private readonly SKCanvas _target;
    private readonly Renderer _renderer;

    protected DrawingFixture()
    {
        _target = new SKCanvas(_picture);
        _renderer = new Renderer();
        Root = new SceneObject("canvas", layout: true).Rect;
        Root.Object.Add<CanvasScaler>().ReferenceSize = new Vector2(Width, Height);
        Root.Object.Add<Canvas>();
    }

    protected LayoutRect Root { get; }

    /// <summary>The pixels that the last <see cref="Draw"/> touched.</summary>
    protected long DrawnPixels => _renderer.ChangedParts.Sum(part => (long)part.Width * part.Height);

    public void Dispose()
    {
        _renderer.Dispose();
        _target.Dispose();
        _picture.Dispose();
        _host.Dispose();
        GC.SuppressFinalize(this);
    }

    protected bool Draw()
    {
        Layout.Update();
        return _renderer.Draw(_target);
    }

    /// <summary>Runs a frame of the program.</summary>
    protected void Step() => _host.Step();

    protected void Run(double seconds) => _host.Run(seconds);

    /// <summary>Draws until everything has come to rest.</summary>
    protected void Settle()
    {
        for (int i = 0; i < 6; i++)
            Draw();
    }

    /// <summary>
    /// Whether the picture is what it would be if everything were drawn anew. Soft edges of slanted things may differ a little:
    /// they depend on the part of the picture that is drawn.
    /// </summary>
    protected bool IsUpToDate()
    {
        byte[] before = _picture.Bytes;
        _renderer.ForgetPicture();
        Draw();
        byte[] after = _picture.Bytes;
        return !before.Where((value, i) => Math.Abs(value - after[i]) > 100).Any();
    }

    /// <summary>The colour of a pixel, from the lower left corner.</summary>
    protected string At(int x, int y) => _picture.GetPixel(x, Height - 1 - y).ToString();

    protected LayoutRect Box(float x, float y, float width, float height, LayoutRect? parent = null)
    {
        LayoutRect rect = new SceneObject("box", parent ?? Root, layout: true).Rect;
        rect.AnchorMin = rect.AnchorMax = rect.Pivot = Vector2.Zero;
        rect.AnchoredPosition = new Vector2(x, y);
        rect.SetSize(new Vector2(width, height));
        return rect;
    }

    protected Picture Filled(string color, float x, float y, float width, float height, LayoutRect? parent = null)
    {
        var picture = Box(x, y, width, height, parent).Object.Add<Picture>();
        picture.Color = Color.Parse(color);
        return picture;
    }

    /// <summary>A sprite of one colour, 10 × 10 pixels.</summary>
    protected static Sprite Square(string color)
    {
        using var recorder = new SKPictureRecorder();
        using var paint = new SKPaint { Color = SKColor.Parse(color) };
        recorder.BeginRecording(new SKRect(0, 0, 10, 10)).DrawRect(0, 0, 10, 10, paint);
        return new Sprite(color, recorder.EndRecording(), new Vector2(10));
    }
}
