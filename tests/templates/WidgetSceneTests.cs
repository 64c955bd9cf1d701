/*
 * Loads the "widgets" scene into a tall headless host and plays on it with taps, drags, typing and
 * the wheel, then reads the widgets' state back. The constructor does the loading, and since xUnit
 * builds a new instance for each test, no test sees what another one set. Pictures are saved along
 * the way, but the assertions rest on the widgets alone.
 */
using System.Numerics;

namespace Tests.Templates;

/// <summary>Uses the page of widgets as a player would, and saves its picture for whoever changes the look.</summary>
public sealed class WidgetSceneTests : IDisposable
{
    private readonly GameHost _host = new(GameHost.NewOptions() with { Width = 1080, Height = 1920 });

    public WidgetSceneTests()
    {
        Scenes.Load("widgets");
        _host.Step(2);
        _host.Picture("widgets");
    }

    public void Dispose() => _host.Dispose();

    [Fact]
    public void Buttons_tell_of_taps_unless_they_are_off()
    {
        var heard = new List<string>();
        // A button goes by its label's text, or by its object's name if it has no label. All are
        // listened to, so a tap that reaches the wrong button shows up in the list too.
        foreach (Button button in SceneObject.FindAll<Button>())
            button.Clicked.Add(() => heard.Add(button.GetInChildren<Label>()?.Text ?? button.Object.Name));
        _host.Tap("Buttons/GreenButton");
        _host.Tap("Buttons/PriceButton");
        _host.Tap("Dialog/Close");
        // Single demands exactly one disabled button in the group. Its tap must add nothing, which
        // is why three names are expected after four taps.
        Button off = Find<GridGroup>("Buttons").GetAllInChildren<Button>().Single(button => !button.Interactable);
        _host.Tap(Center(off));
        Assert.Equal(["Collect", "Buy 10", "Close"], heard);
    }

    [Fact]
    public void Switches_tabs_and_sliders_keep_what_they_were_set_to()
    {
        var tabs = Find<ToggleGroup>("Tabs");
        _host.Tap(Center(tabs.GetAllInChildren<Toggle>()[2]));
        Assert.Equal("Lake", tabs.Chosen!.GetInChildren<Label>()!.Text);

        var first = Find<Toggle>("Switches/Switch");
        _host.Tap("Switches/Switch");
        Assert.True(first.IsOn);

        var slider = Find<Slider>("Switches/SlideBar");
        Vector2 handle = Center(slider.Handle!.Object.Get<Picture>()!);
        // The drag is long enough to bring the value to 1, the figure checked next.
        _host.Drag(handle, handle + new Vector2(400, 0));
        Assert.Equal(1, slider.Value);
        _host.Picture("widgets_used");
    }

    [Fact]
    public void Fields_take_texts_and_choices()
    {
        _host.Tap("Fields/TextField");
        _host.Type("Little <b>Brindle");
        Assert.Equal("Little <b>Brindle", Find<TextBox>("Fields/TextField").Text);

        _host.Tap("Fields/Choice");
        _host.Step(2);
        _host.Picture("widgets_list");
        var choice = Find<Dropdown>("Fields/Choice");
        _host.Tap(Center(choice.List.Object.GetAllInChildren<Button>()[3]));
        Assert.Equal((3, "Winter", false), (choice.Value, choice.Caption.Text, choice.IsOpen));
    }

    [Fact]
    public void Lists_scroll_by_dragging_and_by_the_wheel()
    {
        var view = Find<ScrollView>("Texts");
        Vector2 middle = Center(view.Get<Picture>()!);
        float top = view.VerticalPosition;
        _host.Drag(middle, middle + new Vector2(0, 100));
        _host.Run(1);
        float dragged = view.VerticalPosition;
        Assert.True(dragged < top);
        // The wheel is measured from where the drag left the view, so the position has room to
        // rise again.
        _host.Scroll(middle, 3);
        _host.Run(1);
        Assert.True(view.VerticalPosition > dragged);
    }

    /// <summary>
    /// The ! marks check nothing at run time: a path that finds null fails here at Get, while a
    /// null component goes on to the caller.
    /// </summary>
    private static T Find<T>(string path) where T : class => SceneObject.Find(path)!.Get<T>()!;

    /// <summary>
    /// Taps need screen positions, so the middle of the component's own rectangle goes through its
    /// node into the world, and from there through the main camera.
    /// </summary>
    private static Vector2 Center(Component of)
    {
        Rect rect = of.Rect.Rect;
        return Camera.Main!.WorldToScreen(of.Node.TransformPoint(new Vector3(rect.Center, 0)));
    }
}
