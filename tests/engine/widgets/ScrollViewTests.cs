using System.Numerics;

namespace Tests.Engine.Widgets;

public sealed class ScrollViewTests : WidgetFixture
{
    [Fact]
    public void A_drag_across_its_axis_goes_to_the_view_around_it()
    {
        ScrollView page = Scroll("Page", 0, 0, 400, 400, null, 400, 1200, vertical: true);
        ScrollView shelf = Scroll("Shelf", 0, 200, 400, 100, page.Content, 1000, 100, vertical: false);
        page.VerticalPosition = 0;
        shelf.HorizontalPosition = 0;
        Host.Step();

        Host.Drag(new Vector2(200, 250), new Vector2(205, 150), 0.3);
        Host.Run(1);
        Assert.True(page.VerticalPosition > 0.05f);
        Assert.Equal(0, shelf.HorizontalPosition, 0.001f);

        float before = page.VerticalPosition;
        Vector2 start = View.Current.ToScreen(new Vector2(shelf.Node.Position.X, shelf.Node.Position.Y));
        Host.Drag(start + new Vector2(200, 50), start + new Vector2(100, 45), 0.3);
        Host.Run(1);
        Assert.Equal(before, page.VerticalPosition, 0.001f);
        Assert.True(shelf.HorizontalPosition > 0.05f);
    }

    [Fact]
    public void Content_flies_on_is_pulled_back_from_beyond_its_end_and_comes_to_rest()
    {
        ScrollView view = Scroll("View", 0, 0, 400, 400, null, 400, 1200, vertical: true);
        view.VerticalPosition = 1;
        int told = 0;
        view.Changed.Add(_ => told++);
        Host.Step();

        Host.Drag(new Vector2(200, 100), new Vector2(200, 200), 0.1);
        float atRelease = view.VerticalPosition;
        Host.Run(3);
        Assert.True(view.VerticalPosition < atRelease - 0.02f);

        view.VerticalPosition = 1;
        Host.Press(new Vector2(200, 320));
        Host.Move(new Vector2(200, 300));
        Host.Move(new Vector2(200, 100));
        Assert.InRange(view.VerticalPosition, 1.05f, 1.2f);
        Host.Release(new Vector2(200, 100));
        Host.Run(2);
        Assert.Equal(1, view.VerticalPosition, 0.001f);
        Assert.Equal(Vector2.Zero, view.Velocity);

        told = 0;
        int version = view.Node.Version;
        Host.Run(1);
        Assert.Equal((0, version), (told, view.Node.Version));
    }

    [Fact]
    public void Positions_run_from_the_lower_to_the_upper_end_and_the_wheel_moves_them()
    {
        ScrollView view = Scroll("View", 0, 0, 400, 400, null, 400, 1400, vertical: true);
        view.VerticalPosition = 0.25f;
        Assert.Equal(-250, view.Content.AnchoredPosition.Y, 0.6);
        Host.Scroll(new Vector2(10, 10), 1);
        Assert.InRange(view.VerticalPosition, 0.3f, 0.5f);
        Host.Scroll(new Vector2(10, 10), 100);
        Assert.Equal(1, view.VerticalPosition, 0.001f);
    }

    [Fact]
    public void Content_that_fits_in_hangs_at_the_side_of_its_pivot()
    {
        ScrollView view = Scroll("View", 0, 0, 400, 400, null, 400, 100, vertical: true);
        view.Content.AnchorMin = view.Content.AnchorMax = view.Content.Pivot = new Vector2(0, 1);
        Host.Run(2);
        Assert.Equal(0, view.Content.AnchoredPosition.Y, 0.6);
        Assert.Equal(1, view.VerticalPosition);
    }
}
