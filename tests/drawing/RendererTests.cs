/*
 * Draws overlapping rectangles and reads single pixels back, to check which picture lies on top
 * and how little is drawn again after a change. Draw returns whether there was anything to draw.
 */
namespace Tests.Drawing;

public class RendererTests : DrawingFixture
{
    private const string Black = "#ff000000", Red = "#ffff0000", Green = "#ff00ff00", Blue = "#ff0000ff";

    [Fact]
    public void Draws_in_tree_order_and_again_only_where_something_changed()
    {
        Picture red = Filled("#FF0000", 10, 10, 50, 50);
        Picture green = Filled("#00FF00", 40, 40, 50, 50);
        Assert.True(Draw());
        // Red covers 10 to 60 and green 40 to 90, so (50, 50) lies in both and shows the later
        // sibling.
        Assert.Equal((Red, Green, Black), (At(20, 20), At(50, 50), At(95, 95)));

        Assert.False(Draw());

        red.Node.SetAsLastSibling();
        Assert.True(Draw());
        Assert.Equal(Red, At(50, 50));

        green.Color = Color.Parse("#0000FF");
        Draw();
        Assert.Equal((Red, Blue), (At(50, 50), At(70, 70)));
        // Green measures 50 by 50, so the bound leaves a small margin around it but no room for a
        // full redraw.
        Assert.True(DrawnPixels < 60 * 60);

        red.Object.SetActive(false);
        Draw();
        Assert.Equal((Black, Blue), (At(20, 20), At(50, 50)));
    }

    [Fact]
    public void Layers_orders_and_nested_canvases_decide_over_the_tree()
    {
        Picture lifted = Filled("#FF0000", 0, 0, 100, 100);
        Filled("#00FF00", 0, 0, 100, 100);
        var canvas = lifted.Object.Add<Canvas>();
        (canvas.OverrideSorting, canvas.Layer) = (true, SortingLayer.Foreground);
        Draw();
        // Red comes first in the tree and would lie below; the layer of its own canvas lifts it.
        Assert.Equal(Red, At(50, 50));

        canvas.Visible = false;
        Draw();
        Assert.Equal(Green, At(50, 50));
    }
}
