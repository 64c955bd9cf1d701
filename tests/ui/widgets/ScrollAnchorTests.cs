/*
 * Covers moving a scroll view to named anchors, along with helpers that harden one end, cull what
 * is off screen and pass drags to a parent. Most tests author a view of 400 on content of 1400,
 * leaving 1000 units of travel, with vertical position 1 at the top and 0 at the bottom. Jumps run
 * over time, so tests start one, advance the host and then look at position, IsScrolling and
 * callbacks. Floor stands in for cullable content and records every verdict it is given.
 */
using System.Numerics;
using UI;
using UI.Utils;

namespace Tests.Ui.Widgets;

public sealed class ScrollAnchorTests : AuthoredFixture
{
    /// <summary>A viewport of 400 on a content of 1400, which hangs from the top, with an anchor at its top and one a whole way below.</summary>
    private const string Hanging = """
        <Object size="400" anchor="bottom-left">
          <ScrollView content="#Content" horizontal="false" /><AnchorHandler anchors="#Top #Lower #Twin" />
          <Object name="Content" anchor="fill-top" height="1400">
            <Object name="Top" anchor="top" size="0"><Anchor name="top" /></Object>
            <Object name="Lower" anchor="top" at="0 -1000" size="0"><Anchor name="lower" /></Object>
            <Object name="Twin" anchor="top" at="0 -500" size="0"><Anchor name="top" /></Object>
          </Object>
        </Object>
        """;

    [Fact]
    public void Anchors_are_found_by_name_and_have_a_position()
    {
        var handler = Author<AnchorHandler>(Hanging);
        Host.Step();
        Anchor top = handler.Anchors["top"], lower = handler.Anchors["lower"];
        Assert.Equal(1, handler.AnchorPosition(top, 0), 0.001f);
        Assert.Equal(0, handler.AnchorPosition(lower, 0), 0.001f);
        // Without an explicit offset the anchor stops short of the edge: 0.2 of 1000 units of
        // travel is 200 units.
        Assert.Equal(0.2f, handler.AnchorPosition(lower), 0.001f);
        Assert.Equal("Top", handler.GetObjectAtAnchor("top")!.Name);
        // Three anchors are authored but Twin repeats the name "top", so the first keeps the name
        // and only two count.
        Assert.Equal(2, handler.AnchorCount);
        Assert.Equal("Index out of range", handler.AnchorName(2));

        var late = new SceneObject("Late", handler.Get<ScrollView>()!.Content, layout: true).Add<Anchor>();
        late.Name = "top";
        handler.AddAnchor(late);
        // Adding the same anchor again must change nothing, so the count rises from 2 to 3 only.
        // Unlike Twin, an anchor added later does take over a name in use.
        handler.AddAnchor(late);
        Assert.Equal((3, late), (handler.AnchorCount, handler.Anchors["top"]));
        handler.RemoveAnchor(late);
        // Removing the holder of a name leaves it vacant; the earlier "top" does not step back in.
        Assert.Null(handler.GetObjectAtAnchor("top"));
    }

    [Theory]
    [InlineData(400)]
    [InlineData(100)]
    public void Content_that_fits_in_scrolls_nowhere(float height)
    {
        // Only the content's height contains "1400", so the replacement touches nothing else. A
        // height of 400 leaves zero travel and 100 leaves less than none, the cases where dividing
        // by the travel would go wrong.
        var handler = Author<AnchorHandler>(Hanging.Replace("1400", height.ToString()));
        Host.Step();
        handler.GoToAnchor("lower");
        Host.Run(1.2);
        Assert.Equal(0, handler.Get<ScrollView>()!.Content.AnchoredPosition.Y, 0.01f);
    }

    [Fact]
    public void A_jump_takes_its_time_and_then_calls_back()
    {
        var handler = Author<AnchorHandler>(Hanging);
        Host.Step();
        int arrived = 0;
        handler.GoToAnchor("lower", 0, () => arrived++);
        Host.Run(0.2);
        Assert.InRange(handler.normalizedPosition, 0.2f, 0.9f);
        // Jumps follow scaled time: two seconds at scale 0 must neither finish the jump nor call
        // back.
        GameTime.Scale = 0;
        Host.Run(2);
        Assert.Equal((true, 0), (handler.IsScrolling, arrived));
        // Time must run again for the jump to end: 0.2 before the pause and 0.9 after it make 1.1
        // seconds in all.
        GameTime.Scale = 1;
        Host.Run(0.9);
        Assert.Equal((false, 1), (handler.IsScrolling, arrived));
        Assert.Equal(0, handler.normalizedPosition, 0.001f);

        handler.GoToPosition(1);
        handler.Object.SetActive(false);
        // Deactivation ends a running jump at once, without a step.
        Assert.False(handler.IsScrolling);
    }

    [Fact]
    public void A_jump_asked_for_before_the_first_activation_comes_with_it_and_a_later_one_never()
    {
        var handler = Author<AnchorHandler>(Hanging, active: false);
        // Asked for while the handler has never been active, the jump is held and starts on
        // activation.
        handler.GoToAnchor("lower");
        handler.Object.SetActive(true);
        Host.Step();
        Assert.True(handler.IsScrolling);

        handler.Object.SetActive(false);
        // After the first activation, a request made while inactive is dropped instead of held.
        handler.GoToAnchor("top");
        handler.Object.SetActive(true);
        Host.Step();
        Assert.False(handler.IsScrolling);
    }

    [Fact]
    public void Contents_scroll_to_an_exact_height()
    {
        ScrollView view = Scroll("View", 0, 0, 400, 400, null, 400, 1400, vertical: true);
        view.Movement = ScrollMovement.Unrestricted;
        view.StartRoutine(UIHelpers.SmoothVerticalScrollContentsToPosition(view, 300, 0.5f, -50));
        Host.Run(0.7);
        // The target is 300 with an offset of -50. The comparison has no tolerance, so the routine
        // must finish on exactly 250 rather than near it.
        Assert.Equal(250, view.Content.LocalPosition.Y);
        UIHelpers.ResetContentsVerticalScroll(view);
        Assert.Equal(0, view.Content.LocalPosition.Y);
    }

    [Fact]
    public void An_end_can_be_hard()
    {
        var view = Author<ScrollView>("""
            <Object size="400" anchor="bottom-left">
              <Picture />
              <ScrollView content="#Content" horizontal="false" /><ClampSmoothScroll scrollRect="#." />
              <Object name="Content" anchor="fill-top" height="1400" />
            </Object>
            """);
        view.VerticalPosition = 1;
        Host.Press(new Vector2(200, 300));
        Host.Move(new Vector2(200, 280));
        // Pulling down at the top would normally drag the content past its end; here the position
        // must stay at 1 even while the finger is held.
        Host.Move(new Vector2(200, 50));
        Assert.Equal(1, view.VerticalPosition, 0.001f);
        Host.Release(new Vector2(200, 50));

        view.VerticalPosition = 0;
        Host.Press(new Vector2(200, 50));
        Host.Move(new Vector2(200, 70));
        Host.Move(new Vector2(200, 300));
        // The bottom end stays elastic. The last move of 230 units would be 0.23 of the travel if
        // followed fully, so the bound of 0.2 also demands resistance.
        Assert.InRange(view.VerticalPosition, -0.2f, -0.02f);
    }

    [Fact]
    public void Only_what_the_camera_sees_stays_on()
    {
        new SceneObject("Camera").Add<Camera>();
        var culler = new SceneObject("Culler").Add<ScrollCuller>();
        List<Floor> floors = [.. new[] { -9, -6, 1, 6, 12 }.Select(bottom => new Floor(bottom, bottom + 3))];
        culler.SetCullables([.. floors]);
        Host.Step();
        // Until culling is switched on, nobody is told anything, not even that they are visible.
        Assert.All(floors, floor => Assert.Empty(floor.Told));

        ScrollCuller.cullingEnabled = true;
        Host.Step();
        // The camera sees about -5 to 5. The floor from -6 to -3 overlaps that and counts as seen,
        // while -9 to -6 and 6 to 9 miss it. Single also proves one message each.
        Assert.Equal([false, true, true, false, false], floors.Select(floor => Assert.Single(floor.Told)));
        culler.Enabled = false;
        // Switching the culler off must show everything again, or hidden floors would stay hidden.
        Assert.All(floors, floor => Assert.True(floor.Told[^1]));
    }

    [Fact]
    public void Drags_and_the_wheel_on_a_proxy_move_its_parent_and_can_be_listened_to()
    {
        ScrollView page = Scroll("Page", 0, 0, 400, 400, null, 400, 1400, vertical: true);
        page.VerticalPosition = 0;
        LayoutRect shelf = Box("Shelf", 0, 0, 400, 200, page.Content);
        var proxy = shelf.Object.Add<ScrollRectProxy>();
        proxy.Content = Box("Goods", 0, 0, 400, 900, shelf);
        // Set by hand, since the proxy hands its drags to this view instead of moving its own
        // content, which the test expects to stay at 0.
        proxy.parentScrollRect = page;
        int drags = 0;
        shelf.Object.Add<ScrollEvents>().OnDragEvent += _ => drags++;

        Host.Drag(new Vector2(200, 150), new Vector2(200, 50), 0.3);
        Assert.True(page.VerticalPosition > 0.05f);
        Assert.Equal(0, proxy.Content.AnchoredPosition.Y);
        Assert.True(drags > 3);

        // Ends any glide left from the drag, so that the movement measured next comes from the
        // wheel alone.
        page.StopMovement();
        page.VerticalPosition = 0;
        Host.Scroll(new Vector2(200, 100), 1);
        Assert.True(page.VerticalPosition > 0.05f);
    }

    private sealed class Floor(float bottom, float top) : IScrollCullable
    {
        public List<bool> Told { get; } = [];
        public float CullCheckTop => top;
        public float CullCheckBottom => bottom;

        public void SetCullingVisible(bool visible) => Told.Add(visible);
    }
}
