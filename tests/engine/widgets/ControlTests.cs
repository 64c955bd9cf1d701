using System.Numerics;

namespace Tests.Engine.Widgets;

public sealed class ControlTests : WidgetFixture
{
    [Fact]
    public void A_listener_may_destroy_its_own_dialog()
    {
        LayoutRect dialog = Box("Dialog", 0, 0, 300, 300);
        var close = Box("Close", 10, 10, 50, 50, dialog).Object.Add<Button>();
        int after = 0;
        close.Clicked.Add(() => dialog.Object.Destroy());
        close.Clicked.Add(close.Clicked.Clear);
        close.Clicked.Add(() => after++);

        Host.Tap("Close");
        Host.Step();

        Assert.Equal(1, after);
        Assert.False(close.Exists());
        close.Press();
        Assert.Equal(1, after);
    }

    [Fact]
    public void A_button_shows_its_state_and_obeys_the_faders_above()
    {
        LayoutRect page = Box("Page", 0, 0, 300, 300);
        var fader = page.Object.Add<Fader>();
        var button = Box("Buy", 0, 0, 100, 100, page).Object.Add<Button>();
        int clicks = 0;
        button.Clicked.Add(() => clicks++);
        Graphic graphic = button.Get<Graphic>()!;

        Host.Press(new Vector2(5, 5));
        Host.Run(0.2);
        Assert.Equal((ControlState.Pressed, new Color(0.8f, 0.8f, 0.8f)), (button.State, graphic.Tint));
        Host.Move(new Vector2(200, 5));
        Assert.Equal(ControlState.Normal, button.State);
        Host.Move(new Vector2(5, 5));
        Host.Release(new Vector2(5, 5));
        Host.Run(0.2);
        Assert.Equal((ControlState.Normal, Color.White, 1), (button.State, graphic.Tint, clicks));

        fader.Interactable = false;
        Assert.Equal(ControlState.Disabled, button.State);
        Host.Tap(new Vector2(5, 5));
        button.Press();
        Assert.Equal(1, clicks);
    }

    [Fact]
    public void A_resting_button_lets_presses_pass_and_looks_as_ever()
    {
        var button = Box("Buy", 0, 0, 100, 100).Object.Add<Button>();
        int clicks = 0;
        button.Clicked.Add(() => clicks++);
        button.Rest(1);
        Host.Press(new Vector2(5, 5));
        Assert.NotEqual(ControlState.Pressed, button.State);
        Host.Release(new Vector2(5, 5));
        Assert.Equal(0, clicks);
        Host.Run(1);
        Host.Tap("Buy");
        Assert.Equal(1, clicks);
    }

    [Fact]
    public void Toggles_of_a_group_turn_each_other_off_and_one_stays_on()
    {
        var group = Root.Object.Add<ToggleGroup>();
        var told = new List<string>();
        Toggle[] tabs = [.. Enumerable.Range(0, 3).Select(i =>
        {
            var tab = Box("Tab" + i, i * 100, 0, 100, 50).Object.Add<Toggle>();
            tab.SetSilently(i == 0);
            tab.Group = group;
            tab.Changed.Add(on => told.Add($"{i}{(on ? '+' : '-')}"));
            return tab;
        })];
        foreach (Toggle tab in tabs)
        {
            tab.Enabled = false;
            tab.Enabled = true;
        }

        Host.Tap("Tab1");
        Host.Tap("Tab1");
        Assert.Equal(["0-", "1+"], told);
        tabs[2].SetSilently(true);
        Assert.Equal(["0-", "1+"], told);
        Assert.Equal([false, false, true], tabs.Select(tab => tab.IsOn));
    }

    [Fact]
    public void A_slider_fills_its_bar_and_follows_the_pointer()
    {
        LayoutRect bar = Box("Bar", 100, 0, 200, 40);
        LayoutRect fill = Box("Fill", 0, 0, 0, 40, bar);
        var slider = bar.Object.Add<Slider>();
        var told = new List<float>();
        slider.Changed.Add(told.Add);
        slider.Fill = fill;
        slider.Max = 10;
        slider.WholeNumbers = true;

        slider.Value = 99;
        slider.SetSilently(5);
        Assert.Equal([10], told);
        Assert.Equal(100, fill.Width, 0.01);

        Host.Press(new Vector2(165, 20));
        Host.Move(new Vector2(262, 20));
        Host.Release(new Vector2(262, 20));
        Assert.Equal([10, 3, 8], told);
    }

    [Fact]
    public void A_text_that_is_too_long_for_its_box_moves_along_with_the_caret()
    {
        const string Address = "the.harbour.office.of.brindlewick@the-lake.example";
        TextBox box = NewTextBox();
        box.Caret = Box("Caret", 0, 0, 2, 40, box.Rect).Object.Add<Picture>();
        Host.Tap("Name");
        Host.Type(Address);
        float end = Check();
        Assert.EndsWith(box.Label.Text, Address);
        Host.PressKey(Key.Left);
        Assert.True(Check() < end);
        Host.PressKey(Key.Home);
        Check();
        Assert.StartsWith(box.Label.Text, Address);
        Host.PressKey(Key.End);
        Assert.Equal(end, Check());
        Host.Tap(new Vector2(400, 400));
        Assert.StartsWith(box.Label.Text, Address);
        Assert.Equal(Address, box.Text);

        float Check()
        {
            Assert.InRange(box.Label.GetPreferredSize(box.Label.Text).X, 250, 300);
            float caret = box.Label.Node.InverseTransformPoint(box.Caret.Node.Position).X;
            Assert.InRange(caret, 0, 300.1);
            return caret;
        }
    }

    [Fact]
    public void A_text_box_takes_what_is_typed_while_it_has_the_keyboard()
    {
        TextBox box = NewTextBox();
        box.CharacterLimit = 6;
        string submitted = "";
        box.Submitted.Add(text => submitted = text);

        Host.Type("lost");
        Host.Tap("Name");
        Host.Type("<b>ra");
        foreach (Key key in new[] { Key.Left, Key.Backspace, Key.Home, Key.Delete })
            Host.PressKey(key);
        Host.Type("way too long");
        Host.PressKey(Key.Enter);
        Assert.Equal("wayb>a", submitted);
        Assert.Equal("wayb>a", box.Label.Text);

        Host.Tap(new Vector2(400, 400));
        Host.Type("lost");
        Assert.Equal(("wayb>a", false), (box.Text, box.IsEdited));
    }

    [Fact]
    public void A_paste_counts_whose_keys_are_up_again_within_the_frame()
    {
        TextBox box = NewTextBox();
        Host.Tap("Name");
        App.Clipboard = "Ada";
        foreach (bool down in new[] { true, false })
        {
            Host.Input.Add(Key.Control, down);
            Host.Input.Add(Key.V, down);
        }
        Host.Step();
        Assert.Equal("Ada", box.Text);
        Host.PressKey(Key.V);
        Assert.Equal("Ada", box.Text);
    }

    private TextBox NewTextBox()
    {
        LayoutRect rect = Box("Name", 0, 0, 300, 50);
        rect.Object.SetActive(false);
        var box = rect.Object.Add<TextBox>();
        box.Label = Box("Text", 0, 0, 300, 50, rect).Object.Add<Label>();
        rect.Object.SetActive(true);
        return box;
    }
}
