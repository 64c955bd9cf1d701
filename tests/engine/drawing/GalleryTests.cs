using System.Numerics;
using SkiaSharp;

namespace Tests.Engine.Drawing;

/// <summary>
/// Pages that show what the engine draws, in all its variants. They are for looking at: whoever changes how something
/// is drawn opens the pictures in the test's output folder.
/// </summary>
public sealed class GalleryTests : IDisposable
{
    private static readonly Color Ink = Color.Parse("#4A2E20"), Edge = Color.Parse("#5A3A2A");

    private readonly GameHost _host = new();
    private readonly LayoutRect _canvas;
    private readonly Sprite _panel = Record("panel", 120, new Padding(36), ("#5A3A2A", 0, 120, 32), ("#FFF3D6", 6, 104, 26));
    private readonly Sprite _coin = Record("coin", 100, default, ("#7A4A10", 2, 96, 48), ("#FFC93C", 8, 84, 42), ("#FFE58A", 22, 56, 28));

    public GalleryTests()
    {
        new SceneObject("camera").Add<Camera>().Background = Color.Parse("#7FC9E8");
        _canvas = new SceneObject("canvas", layout: true).Rect;
        _canvas.Object.Add<Canvas>();
        TextSprites.Source = (_, name) => new InlineSprites { Name = name, Sprites = [_coin] };
    }

    public void Dispose() => _host.Dispose();

    [Fact]
    public void Texts()
    {
        Show(_panel, 40, 40, 1000, 1500);
        Label title = Write("Brindlewick Bakery", 40, 70, 1000, 120, 84, Alignment.MiddleCenter);
        (title.Font, title.Color, title.OutlineWidth, title.OutlineColor) = (Font.Parse("OpenSans-ExtraBold"), Color.White, 7, Edge);
        (title.ShadowColor, title.ShadowOffset, title.Gradient) = (Edge, new Vector2(0, -7), Gradient.Parse("0 #FFB53C, 0.6 #FFF6C8"));
        Write("AVATAR To. We 0123456789 Törtchen, Ёлка, Ωμέγα", 90, 210, 900, 60, 36);
        Write("<size=60%><sprite=\"Coin\" index=0></size> 12.45 <size=60%>million</size> <b>bold</b> <i>slanted</i> <#D0452C>red</color>", 90, 280, 900, 60, 44);
        Write("A small town wakes up: <color=\"#00000000\">these words are hidden</color> and lines are broken where they have to be, "
            + "with <sprite=\"Coin\"> coins.", 90, 350, 900, 200, 36, Alignment.UpperLeft);
        Write("This text is far too long for its line", 90, 550, 500, 60, 36).Overflow = TextOverflow.Ellipsis;
        Label shrunk = Write("Shrinks until it fits", 620, 550, 300, 60, 60);
        (shrunk.AutoSize, shrunk.Wrap) = (true, false);
        Write("שלום עולם 123 abc · سلام دنیا · 漢字", 90, 620, 900, 60, 36);
        for (int i = 0; i < 7; i++)
            Write($"{16 + i * 4} The quick brown fox jumps over it", 90, 700 + i * 50, 900, 50, 16 + i * 4);
        Label faded = Write("Half there", 90, 1080, 420, 90, 70);
        (faded.Color, faded.OutlineWidth, faded.OutlineColor) = (Color.White.WithAlpha(0.5f), 6, Edge);
        for (int i = 0; i < 9; i++)
        {
            Picture frame = Show(null, 90 + i % 3 * 300, 1190 + i / 3 * 105, 280, 95);
            frame.Color = Color.Parse("#E8D2A8");
            Write("Äg", 0, 0, 280, 95, 36, (Alignment)i, frame.Rect);
        }
        _host.Picture("texts");
    }

    [Fact]
    public void Pictures()
    {
        Show(_panel, 40, 40, 1000, 1840);
        Picture[] coins = [.. Enumerable.Range(0, 8).Select(i => Show(_coin, 90 + i % 5 * 180, 90 + i / 5 * 180, 150, 150))];
        coins[1].Color = Color.Parse("#88FF88");
        coins[2].Material = new Material(MaterialEffect.Greyscale);
        (coins[3].Material, coins[3].Color) = (new Material(MaterialEffect.Silhouette), Ink.WithAlpha(0.6f));
        coins[4].Gradient = Gradient.Parse("0 #C03020, 1 #FFFFFF");
        for (int i = 5; i < 8; i++)
        {
            (coins[i].Mode, coins[i].FillMethod, coins[i].FillAmount) = (PictureMode.Filled, (FillMethod)(i - 5), 0.7f);
            coins[i].FillOrigin = i == 6 ? FillOrigin.Bottom : FillOrigin.Top;
        }
        coins[5].FillOrigin = FillOrigin.Left;
        for (int i = 0; i < 4; i++)
            Show(_panel, 90, 480 + i * 90, 60 + i * i * 90, 80).BorderScale = 0.3f + i * 0.2f;
        Picture tiles = Show(_coin, 90, 860, 430, 230);
        (tiles.Mode, tiles.BorderScale) = (PictureMode.Tiled, 0.5f);
        Picture shifted = Show(_coin, 560, 860, 230, 230);
        shifted.Material = new Material { TextureOffset = new Vector2(0.25f, 0.4f) };
        Show(_panel, 830, 880, 150, 180).Rect.LocalRotation = 12;
        Show(_coin, 830, 640, 150, 150).Rect.LocalEulerAngles = new Vector3(0, 60, 0);

        Picture round = Show(_coin, 90, 1150, 300, 300);
        round.Object.Add<Mask>();
        Show(null, 0, 100, 300, 100, round.Rect).Color = Color.Parse("#3A78C2");
        Picture view = Show(null, 430, 1150, 300, 300);
        view.Object.Add<RectMask>();
        Show(_coin, 100, 100, 300, 300, view.Rect);
        Fader fader = Show(_panel, 770, 1150, 220, 300).Object.Add<Fader>();
        fader.Alpha = 0.4f;
        Show(_coin, 35, 75, 150, 150, fader.Rect);

        LayoutRect overlay = Box(90, 1500, 900, 320, null);
        overlay.Object.Add<RectMask>();
        Show(_coin, 330, 40, 240, 240, overlay).Object.Add<Hole>();
        Show(null, 0, 0, 900, 320, overlay).Color = Color.Black.WithAlpha(0.7f);
        _host.Picture("pictures");
    }

    private Label Write(string text, float x, float y, float width, float height, float size,
        Alignment alignment = Alignment.MiddleLeft, LayoutRect? parent = null)
    {
        var label = Box(x, y, width, height, parent).Object.Add<Label>();
        (label.Text, label.FontSize, label.Alignment, label.Color) = (text, size, alignment, Ink);
        return label;
    }

    private Picture Show(Sprite? sprite, float x, float y, float width, float height, LayoutRect? parent = null)
    {
        var picture = Box(x, y, width, height, parent).Object.Add<Picture>();
        (picture.Sprite, picture.Mode) = (sprite, sprite?.Border.IsEmpty == false ? PictureMode.Sliced : PictureMode.Plain);
        return picture;
    }

    private LayoutRect Box(float x, float y, float width, float height, LayoutRect? parent)
    {
        LayoutRect rect = new SceneObject("box", parent ?? _canvas, layout: true).Rect;
        rect.AnchorMin = rect.AnchorMax = new Vector2(0, 1);
        rect.SetSize(new Vector2(width, height));
        rect.AnchoredPosition = new Vector2(x + width / 2, -y - height / 2);
        return rect;
    }

    private static Sprite Record(string name, float size, Padding border, params (string Color, float Inset, float Size, float Radius)[] shapes)
    {
        using var recorder = new SKPictureRecorder();
        using var paint = new SKPaint { IsAntialias = true };
        SKCanvas canvas = recorder.BeginRecording(new SKRect(0, 0, size, size));
        foreach ((string color, float inset, float width, float radius) in shapes)
        {
            paint.Color = SKColor.Parse(color);
            canvas.DrawRoundRect(inset, inset, width, width, radius, radius, paint);
        }
        return new Sprite(name, recorder.EndRecording(), new Vector2(size), border: border);
    }
}
