using System.Numerics;

namespace Tests.Engine.Widgets;

public sealed class PointerInputTests : WidgetFixture
{
    private readonly List<string> _heard = [];

    [Fact]
    public void A_tap_reaches_only_the_topmost_receiver()
    {
        Listen(Box("Below", 0, 0, 100, 100));
        LayoutRect above = Box("Above", 0, 0, 50, 100);
        Listen(above);
        Box("Icon", 10, 10, 20, 20, above);

        Host.Tap(new Vector2(20, 20));
        Assert.Equal(["Above.down", "Above.up", "Above.click"], Take());
        Host.Tap(new Vector2(80, 20));
        Assert.Equal(["Below.down", "Below.up", "Below.click"], Take());
        Host.Tap(new Vector2(300, 20));
        Assert.Empty(Take());
    }

    [Fact]
    public void A_whole_tap_within_one_frame_counts()
    {
        Listen(Box("Thing", 0, 0, 100, 100));
        Host.Input.Add(new PointerEvent(PointerAction.Press, new Vector2(5, 5)));
        Host.Release(new Vector2(5, 5));
        Assert.Equal(["Thing.down", "Thing.up", "Thing.click"], Take());
    }

    [Fact]
    public void A_button_that_sinks_under_the_finger_is_clicked_at_its_edge_too()
    {
        Listen(Box("Below", 0, 0, 300, 100));
        LayoutRect button = Box("Button", 0, 0, 100, 100);
        int clicks = 0;
        button.Object.Add<Button>().Clicked.Add(() => clicks++);

        void Click(float to, Action meanwhile)
        {
            Host.Press(new Vector2(95, 50));
            meanwhile();
            Host.Release(new Vector2(to, 50));
            button.LocalScale = Vector3.One;
            Host.Run(1);
        }

        Click(95, () => button.LocalScale = new Vector3(0.9f));
        Assert.Equal(1, clicks);
        // Not where the player has moved off it, and not through what has come up in front.
        Click(120, () => { });
        Click(95, () => Box("Dialog", 0, 0, 100, 100));
        Assert.Equal((1, 0), (clicks, Take().Length));
    }

    [Fact]
    public void A_second_tap_in_the_frame_finds_nobody_in_a_dialog_that_the_first_one_closed()
    {
        LayoutRect dialog = Box("Dialog", 0, 0, 100, 100);
        Listen(Box("Behind", 0, 0, 100, 100));
        dialog.SetAsLastSibling();
        int clicks = 0;
        Box("Buy", 0, 0, 100, 100, dialog).Object.Add<Button>().Clicked.Add(() =>
        {
            clicks++;
            dialog.Object.Destroy();
        });
        TapTwiceInOneFrame();
        Assert.Equal(1, clicks);
        Assert.Empty(Take());
    }

    [Fact]
    public void The_second_half_of_a_double_click_presses_nothing_in_a_dialog_that_the_first_one_opened()
    {
        LayoutRect dialog = Box("Dialog", 0, 0, 0, 0), buy = Box("Buy", 0, 0, 100, 100, dialog);
        dialog.AnchorMax = Vector2.One;
        dialog.Object.SetActive(false);
        (int opened, int bought) = (0, 0);
        buy.Object.Add<Button>().Clicked.Add(() => bought++);
        LayoutRect crate = Box("Crate", 0, 0, 100, 100);
        crate.SetAsFirstSibling();
        crate.Object.Add<Button>().Clicked.Add(() =>
        {
            opened++;
            dialog.Object.SetActive(true);
        });
        TapTwiceInOneFrame();
        Assert.Equal((1, 0), (opened, bought));

        dialog.Object.SetActive(false);
        Host.Run(0.5);
        Host.Tap(new Vector2(5, 5));
        Host.Tap(new Vector2(5, 5));
        Assert.Equal((2, 0), (opened, bought));
        Host.Run(0.5);
        Host.Tap(new Vector2(5, 5));
        Assert.Equal((2, 1), (opened, bought));

        // What the player waits for, such as a full till, answers at once.
        dialog.Object.SetActive(false);
        buy.Object.Get<Surface>()!.IsAwaited = true;
        Host.Run(0.5);
        Host.Tap(new Vector2(5, 5));
        Host.Tap(new Vector2(5, 5));
        Assert.Equal((3, 2), (opened, bought));
    }

    [Fact]
    public void The_second_half_of_a_double_click_doesnt_reach_what_a_closed_dialog_uncovers()
    {
        Listen(Box("Behind", 0, 0, 100, 100));
        LayoutRect dialog = Box("Dialog", 0, 0, 100, 100);
        var collect = dialog.Object.Add<Button>();
        int clicks = 0;
        collect.Clicked.Add(() =>
        {
            if (++clicks == 20)
                dialog.Object.SetActive(false);
        });
        Click(19);
        Assert.Equal(19, clicks);
        Click(3);
        Assert.Equal((20, 0), (clicks, Take().Length));
        Host.Run(0.4);
        Click(1);
        Assert.Equal(3, Take().Length);

        // Who has clicked his way through everything pauses before he means what is left.
        PointerInput.EndClicks();
        Click(8);
        Assert.Empty(Take());
        Host.Run(0.6);
        Click(2);
        Assert.Equal(6, Take().Length);

        void Click(int times)
        {
            for (int i = 0; i < times; i++)
            {
                Host.Tap(new Vector2(5, 5));
                Host.Run(0.1);
            }
        }
    }

    [Fact]
    public void Switched_off_it_lets_go_of_everything_and_tells_nobody()
    {
        Listen(Box("Thing", 0, 0, 100, 100));
        Host.Press(new Vector2(5, 5));
        Input.Object.SetActive(false);
        Assert.Null(PointerInput.Current);
        Host.Release(new Vector2(5, 5));
        Host.Tap(new Vector2(5, 5));
        Assert.Equal(["Thing.down", "Thing.up"], Take());

        Input.Object.SetActive(true);
        Host.Tap(new Vector2(5, 5));
        Assert.Equal(["Thing.down", "Thing.up", "Thing.click"], Take());
    }

    [Fact]
    public void What_is_let_go_elsewhere_or_cancelled_is_no_click()
    {
        Listen(Box("Thing", 0, 0, 100, 100));
        Host.Press(new Vector2(5, 5));
        Host.Release(new Vector2(300, 5));
        Host.Press(new Vector2(5, 5));
        Host.Focus(false);
        Host.Focus(true);
        Host.Release(new Vector2(5, 5));
        Assert.Equal(["Thing.down", "Thing.up", "Thing.down", "Thing.up"], Take());
    }

    [Fact]
    public void A_press_becomes_a_drag_beyond_the_threshold()
    {
        LayoutRect list = Box("List", 0, 0, 300, 300);
        list.Object.Add<Dragged>().Heard = _heard;
        Listen(Box("Row", 0, 0, 300, 50, list));
        Input.DragThreshold = 20;

        Host.Press(new Vector2(10, 10));
        Host.Move(new Vector2(25, 10));
        Assert.Equal(["Row.down"], Take());
        Host.Move(new Vector2(40, 10));
        Host.Release(new Vector2(45, 10));
        Assert.Equal(["Row.up", "begin", "drag", "drag", "end"], Take());
    }

    [Fact]
    public void A_failing_receiver_stops_no_other()
    {
        LayoutRect thing = Box("Thing", 0, 0, 100, 100);
        thing.Object.Add<Button>().Clicked.Add(() => throw new InvalidOperationException("oops"));
        Listen(thing);
        Host.Expect("oops");
        Host.Tap("Thing");
        Assert.Contains("Thing.click", Take());
    }

    private void TapTwiceInOneFrame()
    {
        for (int i = 0; i < 4; i++)
            Host.Input.Add(new PointerEvent(i % 2 == 0 ? PointerAction.Press : PointerAction.Release, new Vector2(5, 5)));
        Host.Step();
    }

    private void Listen(LayoutRect thing) => thing.Object.Add<Listener>().Heard = _heard;

    private string[] Take()
    {
        string[] heard = [.. _heard];
        _heard.Clear();
        return heard;
    }

    private sealed class Listener : Component, IPointerDown, IPointerUp, IPointerClick
    {
        public List<string> Heard = [];

        public void OnPointerDown(PointerInfo pointer) => Heard.Add(Object.Name + ".down");
        public void OnPointerUp(PointerInfo pointer) => Heard.Add(Object.Name + ".up");
        public void OnPointerClick(PointerInfo pointer) => Heard.Add(Object.Name + ".click");
    }

    private sealed class Dragged : Component, IDragBegin, IDrag, IDragEnd
    {
        public List<string> Heard = [];

        public void OnDragBegin(PointerInfo pointer) => Heard.Add("begin");
        public void OnDrag(PointerInfo pointer) => Heard.Add("drag");
        public void OnDragEnd(PointerInfo pointer) => Heard.Add("end");
    }
}
