/*
 * Checks a dark veil with a lit hole and a lift that raises a widget above what covers it. Each
 * test builds its widgets through the fixture, advances the scene with Host.Step, then judges it
 * from outside by captured pixels, by taps that reach a button, or by world corners. Changes to
 * position or destruction are checked only after a further step, so keep the order change, step,
 * assert.
 */
using System.Numerics;
using UI;

namespace Tests.Ui.Widgets;

public sealed class HighlightTests : AuthoredFixture
{
    /// <summary>
    /// A white background makes a lit pixel read #FFFFFFFF, while the veil reads #000000FF.
    /// </summary>
    public HighlightTests() => new SceneObject("Camera").Add<Camera>().Background = Color.White;

    [Fact]
    public void Only_what_the_light_falls_on_is_seen_and_can_be_tapped()
    {
        var heard = new List<string>();
        Button wanted = NewButton("Wanted", 300, 600), other = NewButton("Other", 100, 100);
        wanted.Clicked.Add(() => heard.Add("wanted"));
        other.Clicked.Add(() => heard.Add("other"));
        var mask = Author<ReverseMask>("""
            <Object>
              <Picture color="clear" takesTaps="false" /><RectMask />
              <Object name="Light" size="10"><Picture takesTaps="false" /><ReverseMask /></Object>
              <Object name="Veil"><Picture color="#000000" /><ReverseMaskRaycastFilter reverseMask="#Light" /></Object>
            </Object>
            """);
        // The hole takes over the place of the wanted button, which spans 300 to 400 by 600 to
        // 650. The probe at (320, 620) is therefore lit, and (120, 120) on the other button is
        // veiled.
        mask.FitTarget = wanted.Rect;
        Host.Step();
        Assert.Equal(("#FFFFFFFF", "#000000FF"), (ColorAt(320, 620), ColorAt(120, 120)));
        Host.Tap(new Vector2(320, 620));
        Host.Tap(new Vector2(120, 120));
        Assert.Equal(["wanted"], heard);

        // The light follows.
        wanted.Rect.AnchoredPosition = new Vector2(0, 400);
        Host.Step();
        Assert.Equal(("#000000FF", "#FFFFFFFF"), (ColorAt(320, 620), ColorAt(20, 420)));

        // The filter sits on the veil, a sibling of the light, hence the search from the parent.
        // With it off, the hole still exists but the tap no longer gets through, so the count
        // stays at one.
        mask.Node.Parent!.Object.GetInChildren<ReverseMaskRaycastFilter>()!.Enabled = false;
        Host.Tap(new Vector2(20, 420));
        Assert.Single(heard);
        mask.Enabled = false;
        Assert.Equal("#000000FF", ColorAt(20, 420));
    }

    [Fact]
    public void The_light_has_the_size_of_its_target_whatever_is_scaled()
    {
        LayoutRect target = Box("Target", 100, 200, 50, 40), frame = Box("Frame", 0, 0, 100, 100);
        (target.LocalScale, target.LocalRotation, frame.LocalScale) = (new Vector3(2), 30, new Vector3(0.5f));
        LayoutRect light = Box("Light", 0, 0, 10, 10, frame);
        light.Object.Add<ReverseMask>().FitTarget = target;
        // The light must reach a world scale of 2 inside a frame scaled by 0.5, so its local scale
        // is 2 / 0.5 = 4.
        Assert.Equal(4, light.LocalScale.X, 0.001f);
        Span<Vector3> wanted = stackalloc Vector3[4], found = stackalloc Vector3[4];
        target.WorldCorners(wanted);
        light.WorldCorners(found);
        for (int i = 0; i < 4; i++)
            Assert.True(Vector3.Distance(wanted[i], found[i]) < 0.001f);
    }

    [Fact]
    public void What_is_highlighted_lies_over_the_rest_until_it_is_put_back()
    {
        Button row = NewButton("Row", 100, 100);
        int taps = 0;
        row.Clicked.Add(() => taps++);
        // Made after the row and larger than it, this box swallows the tap until the row is
        // lifted.
        Box("Veil", 0, 0, 540, 960);
        Host.Tap(new Vector2(120, 120));
        Assert.Equal(0, taps);

        var lifted = row.Object.Add<HighlightLayerResolver>();
        lifted.Set("Overlay", 3);
        Canvas canvas = row.Get<Canvas>()!;
        Assert.Equal((SortingLayer.Overlay, 3), (canvas.Layer, canvas.Order));
        Host.Tap(new Vector2(120, 120));
        Assert.Equal(1, taps);
        lifted.Destroy();
        Host.Step();
        // The row had no canvas before, so the one that came with the lift must go with it.
        Assert.Null(row.Get<Canvas>());
        Host.Tap(new Vector2(120, 120));
        Assert.Equal(1, taps);

        // A canvas that was already there is borrowed instead: the lift overwrites its layer,
        // order and flags, and its end must restore them all.
        var own = row.Object.Add<Canvas>();
        (own.Order, own.TakesTaps) = (5, false);
        lifted = row.Object.Add<HighlightLayerResolver>();
        lifted.Set("PlotPoints", 40);
        Assert.Equal((SortingLayer.PlotPoints, 40, true, true), (own.Layer, own.Order, own.OverrideSorting, own.TakesTaps));
        lifted.Destroy();
        Host.Step();
        Assert.Equal((SortingLayer.Default, 5, false, false), (own.Layer, own.Order, own.OverrideSorting, own.TakesTaps));
    }

    private Button NewButton(string name, float x, float y) => Box(name, x, y, 100, 50).Object.Add<Button>();

    private string ColorAt(int x, int y)
    {
        using var picture = Host.Capture();
        // Scene y counts up from the bottom and picture rows count down from the top, so y = 0
        // reads row Height - 1.
        var color = picture.GetPixel(x, picture.Height - 1 - y);
        return new Color(color.Red / 255f, color.Green / 255f, color.Blue / 255f).ToString();
    }
}
