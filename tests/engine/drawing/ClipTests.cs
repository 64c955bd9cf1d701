using System.Numerics;

namespace Tests.Engine.Drawing;

public class ClipTests : DrawingFixture
{
    private const string Black = "#ff000000", Red = "#ffff0000", Green = "#ff00ff00";

    [Fact]
    public void Masks_inside_each_other_show_what_both_show()
    {
        LayoutRect outer = Box(0, 0, 100, 100), inner = Box(50, 50, 100, 100, outer);
        outer.Object.Add<RectMask>();
        inner.Object.Add<Picture>().Sprite = Square("#00FF00");
        inner.Object.Add<Mask>();
        Filled("#FF0000", -50, -50, 300, 300, inner);
        Draw();
        Assert.Equal((Black, Red, Black), (At(25, 25), At(75, 75), At(125, 75)));

        outer.AnchoredPosition = new Vector2(20, 0);
        Draw();
        Assert.Equal((Black, Red, Black), (At(60, 75), At(110, 75), At(125, 75)));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_hole_shows_and_passes_taps_through_what_comes_after_it(bool withSprite)
    {
        Picture control = Filled("#00FF00", 20, 20, 40, 40);
        LayoutRect overlay = Box(0, 0, 200, 100);
        overlay.Object.Add<RectMask>();
        Picture cut = Filled("#FFFFFF", 30, 30, 20, 20, overlay);
        cut.Sprite = withSprite ? Square("#0000FF") : null;
        var hole = cut.Object.Add<Hole>();
        Picture dark = Filled("#FF0000", 0, 0, 200, 100, overlay);
        Draw();

        Assert.Equal((Green, Red), (At(40, 40), At(25, 25)));
        Assert.Equal((control, dark), (Topmost(40, 40), Topmost(25, 25)));

        hole.PassesTaps = false;
        Assert.Equal(dark, Topmost(40, 40));

        hole.OnlyAffectChildren = true;
        Draw();
        Assert.Equal(Red, At(40, 40));
    }

    [Fact]
    public void What_is_lifted_out_by_its_own_canvas_is_neither_clipped_nor_covered()
    {
        LayoutRect view = Box(0, 0, 50, 50);
        view.Object.Add<RectMask>();
        Picture row = Filled("#00FF00", 0, 0, 100, 100, view);
        Picture cover = Filled("#FF0000", 0, 0, 200, 100);
        Draw();
        Assert.Equal((Red, cover), (At(75, 75), Topmost(25, 25)));

        var lift = row.Object.Add<Canvas>();
        (lift.OverrideSorting, lift.Layer) = (true, SortingLayer.InputBlocker);
        Draw();
        Assert.Equal((Green, row), (At(75, 75), Topmost(75, 75)));

        lift.TakesTaps = false;
        Assert.Equal(cover, Topmost(75, 75));

        lift.Destroy();
        Step();
        Draw();
        Assert.Equal((Red, cover), (At(75, 75), Topmost(25, 25)));
    }

    [Fact]
    public void Faders_multiply_and_decide_about_taps_and_controls()
    {
        LayoutRect outer = Box(0, 0, 100, 100), inner = Box(0, 0, 100, 100, outer);
        var slow = outer.Object.Add<Fader>();
        var own = inner.Object.Add<Fader>();
        Picture picture = Filled("#FF0000", 0, 0, 100, 100, inner);
        (slow.Alpha, own.Alpha) = (0.5f, 0.5f);
        Draw();
        Assert.Equal("#ff400000", At(50, 50));

        (slow.Interactable, slow.BlocksTaps) = (false, false);
        Assert.False(Fader.AllowsInput(picture.Node));
        Assert.Null(Topmost(50, 50));
    }

    private static Surface? Topmost(float x, float y)
    {
        List<Surface> hits = [];
        HitTest.All(new Vector2(x, y), hits);
        return hits.Count > 0 ? hits[0] : null;
    }
}
