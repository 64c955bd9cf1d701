using System.Numerics;
using SkiaSharp;

namespace Benchmarks;

/// <summary>
/// A main screen with every business automated, as far as drawing is concerned: rows with running bars and timers,
/// a header whose amounts count up, sparkles, everything over a full-size background.
/// </summary>
internal sealed class BusyScreen : IDisposable
{
    private const int RowCount = 10;
    private const float RowHeight = 260;

    private readonly List<(Picture Bar, Label Timer, float Duration)> _rows = [];
    private readonly List<Label> _amounts = [];
    private readonly Sprite _panel = Rounded("panel", "#5A3A2A", "#FFF3D6"), _button = Rounded("button", "#2C5A2A", "#7ED957"), _coin = Coin();
    private readonly LayoutRect _canvas;

    public BusyScreen(bool draws)
    {
        Host = new HeadlessHost(new HeadlessOptions { DrawsEachFrame = draws, DataFolder = Directory.CreateTempSubdirectory("brindlewick-bench-").FullName });
        GameTime.TargetFrameRate = 30;
        _canvas = new SceneObject("canvas", layout: true).Rect;
        _canvas.Object.Add<Canvas>();
        Picture background = Show(_canvas, _panel, 0, 0, 1080, 1920);
        background.Rect.Fill();
        Content = Box(_canvas, 0, 200, 1080, RowCount * RowHeight);
        for (int i = 0; i < RowCount; i++)
            AddRow(i);
        Show(_canvas, _panel, 0, 0, 1080, 200);
        for (int i = 0; i < 3; i++)
        {
            Show(_canvas, _coin, 40 + i * 350, 60, 80, 80);
            _amounts.Add(Write(_canvas, "0", 44, 130 + i * 350, 60, 220, 80));
        }
        Show(_canvas, _panel, 0, 1720, 1080, 200);
        for (int i = 0; i < 5; i++)
            Write(Show(_canvas, _button, 30 + i * 205, 1750, 190, 140).Rect, "Store", 34, 0, 0, 190, 140);
        Host.Step(10);
    }

    public HeadlessHost Host { get; }

    /// <summary>All rows together: moving it is what scrolling does.</summary>
    public LayoutRect Content { get; }

    public void Dispose()
    {
        string folder = Host.Options.DataFolder;
        Host.Dispose();
        Directory.Delete(folder, recursive: true);
    }

    /// <summary>A frame in which all bars run on; texts change when they would for a player.</summary>
    public void Frame(bool textsChange = true)
    {
        float now = GameTime.Now;
        foreach ((Picture bar, Label timer, float duration) in _rows)
        {
            bar.FillAmount = now % duration / duration;
            if (textsChange && GameTime.Frame % 30 == 0)
                timer.Text = TimeSpan.FromSeconds((int)(duration - now % duration)).ToString();
        }
        if (textsChange && GameTime.Frame % 3 == 0)
        {
            foreach (Label amount in _amounts)
                amount.Text = $"{now * 1234.5f:F2} <size=60%>million</size>";
        }
        Host.Step();
    }

    private void AddRow(int index)
    {
        LayoutRect row = Show(Content, _panel, 20, index * RowHeight, 1040, RowHeight - 20).Rect;
        Show(row, _coin, 20, 20, 200, 200);
        Write(row, "Lakeside Lemonade", 40, 240, 15, 500, 60);
        Show(row, _panel, 240, 90, 520, 60, 0.6f);
        Picture bar = Show(row, _button, 240, 90, 520, 60, 0.6f);
        bar.Mode = PictureMode.Filled;
        Label timer = Write(row, "00:00:00", 34, 240, 90, 520, 60);
        (timer.Color, timer.OutlineWidth) = (Color.White, 4);
        Write(row, "<sprite=\"Coin\"> 123.45 million", 36, 240, 160, 500, 60);
        Write(Show(row, _button, 790, 30, 220, 180).Rect, "Buy <size=70%>x10</size>\n12.3 million", 34, 0, 0, 220, 180);
        _rows.Add((bar, timer, 1.5f + index * index * 3));
    }

    private static LayoutRect Box(LayoutRect parent, float x, float y, float width, float height)
    {
        LayoutRect rect = new SceneObject("box", parent, layout: true).Rect;
        rect.AnchorMin = rect.AnchorMax = rect.Pivot = new Vector2(0, 1);
        rect.AnchoredPosition = new Vector2(x, -y);
        rect.SetSize(new Vector2(width, height));
        return rect;
    }

    private static Picture Show(LayoutRect parent, Sprite sprite, float x, float y, float width, float height, float border = 1)
    {
        var picture = Box(parent, x, y, width, height).Object.Add<Picture>();
        (picture.Sprite, picture.BorderScale) = (sprite, border);
        picture.Mode = sprite.Border.IsEmpty ? PictureMode.Plain : PictureMode.Sliced;
        return picture;
    }

    private static Label Write(LayoutRect parent, string text, float size, float x, float y, float width, float height)
    {
        var label = Box(parent, x, y, width, height).Object.Add<Label>();
        (label.Text, label.FontSize, label.Color) = (text, size, Color.Parse("#4A2E20"));
        return label;
    }

    private static Sprite Rounded(string name, string edge, string filling) => Record(name, 120, new Padding(36), (canvas, paint) =>
    {
        paint.Color = SKColor.Parse(edge);
        canvas.DrawRoundRect(0, 0, 120, 120, 32, 32, paint);
        paint.Color = SKColor.Parse(filling);
        canvas.DrawRoundRect(6, 6, 108, 104, 26, 26, paint);
    });

    private static Sprite Coin() => Record("coin", 200, default, (canvas, paint) =>
    {
        foreach ((string color, float radius) in (ReadOnlySpan<(string, float)>)[("#7A4A10", 98), ("#FFC93C", 88), ("#FFE58A", 60)])
        {
            paint.Color = SKColor.Parse(color);
            canvas.DrawCircle(100, 100, radius, paint);
        }
    });

    private static Sprite Record(string name, float size, Padding border, Action<SKCanvas, SKPaint> draw)
    {
        using var recorder = new SKPictureRecorder();
        using var paint = new SKPaint { IsAntialias = true };
        draw(recorder.BeginRecording(new SKRect(0, 0, size, size)), paint);
        return new Sprite(name, recorder.EndRecording(), new Vector2(size), border: border);
    }
}
