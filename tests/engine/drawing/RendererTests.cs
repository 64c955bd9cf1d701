using System.Numerics;
using SkiaSharp;

namespace Tests.Engine.Drawing;

public class RendererTests : DrawingFixture
{
    private const string Black = "#ff000000", Red = "#ffff0000", Green = "#ff00ff00", Blue = "#ff0000ff";

    [Fact]
    public void Draws_in_tree_order_and_again_only_where_something_changed()
    {
        Picture red = Filled("#FF0000", 10, 10, 50, 50);
        Picture green = Filled("#00FF00", 40, 40, 50, 50);
        Assert.True(Draw());
        Assert.Equal((Red, Green, Black), (At(20, 20), At(50, 50), At(95, 95)));

        Assert.False(Draw());

        red.Node.SetAsLastSibling();
        Assert.True(Draw());
        Assert.Equal(Red, At(50, 50));

        green.Color = Color.Parse("#0000FF");
        Draw();
        Assert.Equal((Red, Blue), (At(50, 50), At(70, 70)));
        Assert.True(DrawnPixels < 60 * 60);

        red.Object.SetActive(false);
        Draw();
        Assert.Equal((Black, Blue), (At(20, 20), At(50, 50)));
    }

    [Fact]
    public void What_changes_behind_a_bar_is_drawn_only_when_it_comes_to_light()
    {
        Picture hidden = Filled("#FF0000", 10, 45, 10, 10), tall = Filled("#FF0000", 100, 20, 60, 60);
        Picture bar = Filled("#0000FF", 0, 30, Width, 40);
        Settle();

        hidden.Color = Color.Parse("#00FF00");
        Assert.False(Draw());
        tall.Color = Color.Parse("#00FF00");
        Draw();
        Assert.Equal((Green, Blue, Green), (At(105, 25), At(105, 50), At(105, 75)));
        Assert.InRange(DrawnPixels, 60 * 20, 60 * 30);

        bar.Object.SetActive(false);
        Draw();
        Assert.Equal((Green, Green), (At(15, 50), At(105, 50)));
    }

    [Fact]
    public void Behind_a_dialog_only_what_shows_beside_it_is_drawn()
    {
        Picture town = Filled("#FF0000", 0, 0, Width, Height);
        Filled("#0000FF", 20, 0, Width - 40, Height);
        Settle();

        town.Color = Color.Parse("#00FF00");
        Draw();
        Assert.Equal((Green, Blue, Green), (At(19, 50), At(20, 50), At(180, 50)));
        Assert.Equal(40 * Height, DrawnPixels);
    }

    [Fact]
    public void A_white_square_is_stretched_to_any_size_without_pixels_of_its_own()
    {
        Sprite white = Square("#FFFFFF");
        Assert.Equal((true, false), (white.IsBlank, Square("#FFFFFE").IsBlank));
        Filled("#00FF00", 20, -50_000, 100_000, 100_000).Sprite = white;
        Draw();
        Assert.Equal((Black, Green), (At(19, 50), At(20, 50)));
    }

    [Fact]
    public void A_drifting_picture_is_drawn_only_when_it_reaches_the_next_pixel()
    {
        Picture cloud = Filled("#FF0000", 10, 10, 20, 20);
        cloud.Node.LocalScale = new Vector3(0.5f);
        Settle();
        // It has only just popped in, and never keeps still after that.
        cloud.Node.LocalScale = Vector3.One;
        for (int i = 0; i < 10; i++)
        {
            cloud.Rect.AnchoredPosition += new Vector2(0.1f, 0);
            Draw();
        }
        int draws = 0;
        for (int i = 0; i < 30; i++)
        {
            cloud.Rect.AnchoredPosition += new Vector2(0.1f, 0);
            if (Draw()) draws++;
        }
        Assert.Equal(3, draws);
        Assert.True(IsUpToDate());
    }

    [Theory]
    [InlineData(FillMethod.Horizontal, FillOrigin.Left)]
    [InlineData(FillMethod.Horizontal, FillOrigin.Right)]
    [InlineData(FillMethod.Vertical, FillOrigin.Bottom)]
    [InlineData(FillMethod.Vertical, FillOrigin.Top)]
    public void Of_a_bar_that_fills_only_the_strip_at_its_edge_is_drawn_again(FillMethod method, FillOrigin origin)
    {
        Picture bar = Filled("#FF0000", 10.3f, 10.6f, 80, 80);
        (bar.Mode, bar.FillMethod, bar.FillOrigin, bar.FillAmount) = (PictureMode.Filled, method, origin, 0.5f);
        Settle();

        bar.FillAmount = 0.55f;
        Draw();
        Assert.InRange(DrawnPixels, 4 * 80, 8 * 84);
        Assert.True(IsUpToDate());
        foreach (float amount in (float[])[0.1f, 0, 0.9f, 1, 0.3f])
        {
            bar.FillAmount = amount;
            Draw();
            Assert.True(IsUpToDate(), $"at {amount}");
        }
    }

    [Fact]
    public void Layers_orders_and_nested_canvases_decide_over_the_tree()
    {
        Picture lifted = Filled("#FF0000", 0, 0, 100, 100);
        Filled("#00FF00", 0, 0, 100, 100);
        var canvas = lifted.Object.Add<Canvas>();
        (canvas.OverrideSorting, canvas.Layer) = (true, SortingLayer.Foreground);
        Draw();
        Assert.Equal(Red, At(50, 50));

        canvas.Enabled = false;
        Draw();
        Assert.Equal(Green, At(50, 50));
    }

    [Fact]
    public void Whatever_changes_the_picture_ends_up_as_if_drawn_anew()
    {
        var random = new Random(4711);
        List<LayoutRect> boxes = [Root];
        for (int i = 0; i < 40; i++)
        {
            LayoutRect box = Box(random.Next(150), random.Next(80), random.Next(5, 90), random.Next(5, 60), boxes[random.Next(boxes.Count)]);
            if (i % 3 == 0)
                box.Object.Add<Label>().Text = "<b>Town</b> 12";
            else
                box.Object.Add<Picture>().Sprite = i % 3 == 1 ? Square("#8844CC") : null;
            switch (i % 10)
            {
                case 2: box.Object.Add<Fader>(); break;
                case 4: box.Object.Add<RectMask>(); break;
                case 5: box.Object.Add<Mask>(); break;
                case 7: box.Object.Add<Hole>().Enabled = false; break;
                case 8: box.Object.Add<Canvas>(); break;
            }
            boxes.Add(box);
        }
        for (int i = 0; i < 600; i++)
        {
            LayoutRect box = boxes[random.Next(1, boxes.Count)];
            string change = Change(box, random);
            Settle();
            Assert.True(IsUpToDate(), $"Change {i}: {change} of {box}");
        }
    }

    private static string Change(LayoutRect box, Random random)
    {
        var graphic = box.Object.Get<Graphic>()!;
        switch (random.Next(13))
        {
            case 0: box.AnchoredPosition += new Vector2(random.Next(-20, 20), random.NextSingle() * 10); return "place";
            case 1: box.SizeDelta = new Vector2(random.Next(100), random.Next(60)); return "size";
            case 2: graphic.Color = new Color(random.NextSingle(), random.NextSingle(), 1, random.Next(2) * 0.5f + 0.5f); return "colour";
            case 3: box.Object.SetActive(!box.Object.Active); return "activity";
            case 4: box.SiblingIndex = random.Next(5); return "order";
            case 5: graphic.Enabled = !graphic.Enabled; return "graphic's switch";
            case 6 when box.Object.Get<Fader>() is { } fader: fader.Alpha = random.Next(3) / 2f; return "fader";
            case 7 when box.Object.Get<Clip>() is { } clip: clip.Enabled = !clip.Enabled; return "clip's switch";
            case 8 when box.Object.Get<Canvas>() is { } canvas: canvas.OverrideSorting = !canvas.OverrideSorting; return "canvas's sorting";
            case 9: box.LocalScale = new Vector3(0.5f + random.NextSingle()); return "scale";
            case 10: box.LocalRotation = random.Next(2) * 30; return "angle";
            case 11 when graphic is Label label: label.Text = $"<size={random.Next(20, 200)}%>{random.Next(1000)}"; return "text";
            case 12 when graphic is Picture picture:
                (picture.Mode, picture.FillAmount) = ((PictureMode)random.Next(4), random.NextSingle());
                return "fill";
            default: return "nothing";
        }
    }

    [Fact]
    public void A_pattern_glides_by_parts_of_a_tile_without_a_seam()
    {
        Picture pattern = Stripes(34);
        pattern.Material = new Material { TextureOffset = new Vector2(0.5f, 0.3f) };
        Draw();
        Assert.All(Enumerable.Range(0, 34), x => Assert.Equal(x % 10 < 5 ? Blue : Red, At(x, 10)));
        Assert.Equal(Black, At(34, 10));
    }

    [Fact]
    public void A_pattern_gets_more_tiles_while_it_grows_not_larger_ones()
    {
        Picture pattern = Stripes(34);
        Draw();
        pattern.Rect.SetSize(new Vector2(94, 20));
        Draw();
        Assert.All(Enumerable.Range(0, 94), x => Assert.Equal(x % 10 < 5 ? Red : Blue, At(x, 10)));
    }

    /// <summary>A pattern that is red and blue in turn, five pixels each.</summary>
    private Picture Stripes(float width)
    {
        using var recorder = new SKPictureRecorder();
        using SKPaint red = new() { Color = SKColors.Red }, blue = new() { Color = SKColors.Blue };
        SKCanvas tile = recorder.BeginRecording(new SKRect(0, 0, 10, 10));
        tile.DrawRect(0, 0, 5, 10, red);
        tile.DrawRect(5, 0, 5, 10, blue);
        Picture pattern = Filled("#FFFFFF", 0, 0, width, 20);
        (pattern.Sprite, pattern.Mode) = (new Sprite("tile", recorder.EndRecording(), new Vector2(10)), PictureMode.Tiled);
        return pattern;
    }

    [Fact]
    public void A_frame_in_which_no_text_changes_allocates_nothing()
    {
        Picture bar = Filled("#FF0000", 0, 0, 200, 20);
        (bar.Sprite, bar.Mode) = (Square("#FF0000"), PictureMode.Filled);
        Picture moving = Filled("#00FF00", 0, 30, 20, 20);
        Box(50, 50, 100, 40).Object.Add<Label>().Text = "Idle";

        void Frame(int number)
        {
            bar.FillAmount = number % 100 / 100f;
            moving.Rect.AnchoredPosition = new Vector2(number % 150, 30);
            Draw();
        }

        long Round()
        {
            long before = GC.GetAllocatedBytesForCurrentThread();
            for (int i = 0; i < 200; i++)
                Frame(i);
            return GC.GetAllocatedBytesForCurrentThread() - before;
        }

        // The first round fills the caches, and the runtime's own work can fall into any other.
        Assert.Contains(0, new[] { Round(), Round(), Round(), Round() });
    }
}
