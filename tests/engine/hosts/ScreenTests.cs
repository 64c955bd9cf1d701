using System.Numerics;
using SkiaSharp;

namespace Tests.Engine.Hosts;

public sealed class ScreenTests : IDisposable
{
    private readonly GameHost _host = new();
    private readonly LayoutRect _canvas;

    public ScreenTests()
    {
        var canvas = new SceneObject("canvas", layout: true);
        canvas.Add<Canvas>();
        canvas.Add<CanvasScaler>().ReferenceSize = new Vector2(1080, 1920);
        _canvas = canvas.Rect;
        new SceneObject("input").Add<PointerInput>();
    }

    public void Dispose() => _host.Dispose();

    [Fact]
    public void The_screen_can_be_looked_at()
    {
        Box("left", -270, Color.Parse("#336699"));
        using SKBitmap picture = _host.Capture();
        Assert.Equal((540, 960), (picture.Width, picture.Height));
        Assert.Equal(new SKColor(0x33, 0x66, 0x99), picture.GetPixel(135, 480));
        Assert.Equal(SKColors.Black, picture.GetPixel(405, 480));
    }

    [Fact]
    public void Things_are_tapped_by_name_unless_a_finger_could_not_reach_them()
    {
        int taps = 0;
        SceneObject left = Box("left", -270, Color.White), right = Box("right", 270, Color.White);
        left.Add<Button>().Clicked.Add(() => taps++);
        right.Add<Button>().Clicked.Add(() => taps += 10);
        Box("word", 0, Color.White, right.Rect).Get<Picture>()!.TakesTaps = false;
        Box("far", 2000, Color.White);
        _host.Tap("left");
        Assert.Equal(new Vector2(135, 480), InputState.PointerPosition);
        _host.Tap("canvas/right/word");
        Assert.Equal(11, taps);

        Fails("far", "off the screen");
        Fails("nowhere", "No active object");
        left.Get<Button>()!.Destroy();
        _host.Step();
        Fails("left", "Nothing listens");
        SceneObject cover = Box("cover", 270, Color.White);
        Fails("right", "covered by /canvas/cover");
        // Of two with the same name, the one that can be reached is meant.
        cover.Name = "right";
        cover.Add<Button>().Clicked.Add(() => taps += 100);
        _host.Run(0.5);
        _host.Tap("right");
        Assert.Equal(111, taps);
        PointerInput.Current!.Enabled = false;
        Fails("right", "no pointer input");

        void Fails(string name, string reason) =>
            Assert.Contains(reason, Assert.Throws<InvalidOperationException>(() => _host.Tap(name)).Message);
    }

    private SceneObject Box(string name, float x, Color color, LayoutRect? parent = null)
    {
        var box = new SceneObject(name, parent ?? _canvas, layout: true);
        box.Rect.SetSize(new Vector2(400, 400));
        box.Rect.AnchoredPosition = new Vector2(x, 0);
        Picture picture = box.Add<Picture>();
        picture.Color = color;
        picture.TakesTaps = true;
        return box;
    }
}
