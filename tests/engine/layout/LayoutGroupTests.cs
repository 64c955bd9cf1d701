using System.Numerics;

namespace Tests.Engine;

public sealed class LayoutGroupTests : IDisposable
{
    private readonly GameHost _host = new();
    private readonly LayoutRect _group;

    public LayoutGroupTests()
    {
        _group = new SceneObject("group", layout: true).Rect;
        _group.SetSize(new Vector2(400, 100));
    }

    public void Dispose() => _host.Dispose();

    [Fact]
    public void A_row_places_children_in_order_with_padding_and_spacing()
    {
        var row = _group.Object.Add<HorizontalGroup>();
        (row.Padding, row.Spacing, row.ChildAlignment) = (new Padding(10, 20, 30, 40), 5, Alignment.UpperLeft);
        LayoutRect a = Child(50, 20), b = Child(60, 30);
        Child(10, 10).Object.SetActive(false);
        LayoutRect left = Child(10, 10), c = Child(70, 20);
        left.Object.Add<LayoutElement>().Ignore = true;

        Layout.Update();

        Assert.Equal([10, 65, 130], [Left(a), Left(b), Left(c)]);
        Assert.Equal([20, 20, 20], [Top(a), Top(b), Top(c)]);
        Assert.Equal(10 + 50 + 5 + 60 + 5 + 70 + 30, Layout.Wanted(_group, Axis.Horizontal).Preferred);
    }

    [Theory]
    [InlineData(400, 100, 300)] // room to spare goes to who is flexible
    [InlineData(150, 75, 75)] // too little: both shrink alike
    [InlineData(60, 50, 50)] // never below the minimum
    public void Controlled_children_share_the_room(float width, float first, float second)
    {
        _group.SetSize(Axis.Horizontal, width);
        _group.Object.Add<HorizontalGroup>().ChildControlWidth = true;
        LayoutRect a = Child(1, 20), b = Child(1, 20);
        var rigid = a.Object.Add<LayoutElement>();
        (rigid.MinWidth, rigid.PreferredWidth) = (50, 100);
        var flexible = b.Object.Add<LayoutElement>();
        (flexible.MinWidth, flexible.PreferredWidth, flexible.FlexibleWidth) = (50, 100, 1);

        Layout.Update();

        Assert.Equal((first, second), (a.Width, b.Width));
        Assert.Equal(first, Left(b));
    }

    [Fact]
    public void A_fitted_column_grows_with_what_is_in_it_and_so_does_the_one_around_it()
    {
        var column = _group.Object.Add<VerticalGroup>();
        column.ChildControlHeight = true;
        _group.Object.Add<SizeFitter>().Vertical = FitMode.Preferred;
        LayoutRect inner = Child(100, 0);
        inner.Object.Add<VerticalGroup>().ChildControlHeight = true;
        var text = new SceneObject("text", inner, layout: true).Add<LayoutElement>();
        text.PreferredHeight = 30;
        Layout.Update();
        Assert.Equal(30, _group.Height);

        text.PreferredHeight = 80;
        Layout.Update();

        Assert.Equal((80, 80, 80), (_group.Height, inner.Height, text.Rect.Height));
    }

    [Fact]
    public void A_paused_group_leaves_its_children_alone_and_tidies_up_when_it_goes_on()
    {
        var row = _group.Object.Add<HorizontalGroup>();
        LayoutRect a = Child(50, 20), b = Child(50, 20);
        Layout.Update();
        row.Enabled = false;
        b.AnchoredPosition = new Vector2(300, 0);
        a.SetSize(Axis.Horizontal, 80);
        Layout.Update();
        Assert.Equal(300, b.AnchoredPosition.X);

        row.Enabled = true;
        Layout.Update();

        Assert.Equal(80, Left(b));
    }

    [Fact]
    public void What_is_switched_off_or_fails_takes_no_room_and_stops_no_other()
    {
        var column = _group.Object.Add<VerticalGroup>();
        column.ChildControlHeight = true;
        _group.Object.Add<SizeFitter>().Vertical = FitMode.Preferred;
        Label[] lines = [.. Enumerable.Range(0, 3).Select(_ => Child(100, 1).Object.Add<Label>())];
        Layout.Update();
        float three = _group.Height;
        lines[1].Enabled = false;
        Layout.Update();
        Assert.Equal(three * 2 / 3, _group.Height);
        lines[1].Enabled = true;
        _host.Expect("no idea");
        Child(100, 1).Object.Add<Clueless>();
        Layout.Update();
        Assert.Equal(three, _group.Height);
    }

    [Fact]
    public void A_grid_breaks_lines_by_its_width_and_wants_the_height_that_follows()
    {
        var grid = _group.Object.Add<GridGroup>();
        (grid.CellSize, grid.Spacing) = (new Vector2(100, 50), new Vector2(10, 20));
        _group.Object.Add<SizeFitter>().Vertical = FitMode.Preferred;
        List<LayoutRect> cells = [.. Enumerable.Range(0, 7).Select(_ => Child(1, 1))];
        Layout.Update();
        Assert.Equal(50 * 3 + 20 * 2, _group.Height);
        Assert.Equal((110, 70), (Left(cells[4]), Top(cells[4])));
    }

    [Fact]
    public void An_aspect_fitter_covers_its_parent_whatever_its_shape()
    {
        var fitter = Child(1, 1).Object.Add<AspectFitter>();
        (fitter.Mode, fitter.Ratio) = (AspectMode.EnvelopeParent, 2);
        Layout.Update();
        Assert.Equal(new Vector2(400, 200), fitter.Rect.Size);
    }

    private sealed class Clueless : Component, ILayoutElement
    {
        public LayoutSize Measure(Axis axis) => throw new InvalidOperationException("no idea");
    }

    private LayoutRect Child(float width, float height)
    {
        LayoutRect child = new SceneObject("child", _group, layout: true).Rect;
        child.SetSize(new Vector2(width, height));
        return child;
    }

    private static float Left(LayoutRect rect) => rect.LocalPosition.X + rect.Rect.XMin - rect.ParentRect!.Rect.XMin;

    private static float Top(LayoutRect rect) => rect.ParentRect!.Rect.YMax - rect.LocalPosition.Y - rect.Rect.YMax;
}
