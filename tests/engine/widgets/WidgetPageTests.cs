using System.Numerics;

namespace Tests.Engine.Widgets;

/// <summary>All widgets on one page, authored as designers do it and used as players do.</summary>
public sealed class WidgetPageTests : WidgetFixture
{
    private const string Page = """
        <Object anchor="fill">
          <Picture color="cream" />
          <Notebook />
          <VerticalGroup spacing="20" padding="30" childControlWidth="true" childForceExpandWidth="true" />
          <Object name="Buttons" height="70">
            <HorizontalGroup spacing="15" childControlWidth="true" childControlHeight="true" childForceExpandWidth="true" childForceExpandHeight="true" />
            <Object name="Buy"><Picture color="leaf" /><Button onClick="Note('bought')" /><Object anchor="fill"><Label text="Buy" alignment="MiddleCenter" color="ink" /></Object></Object>
            <Object name="Held"><Picture color="leaf" /><Button /><Object anchor="fill"><Label text="Held" alignment="MiddleCenter" color="ink" /></Object></Object>
            <Object name="Sold"><Picture color="leaf" /><Button interactable="false" onClick="Note('sold')" /><Object anchor="fill"><Label text="Sold out" alignment="MiddleCenter" color="ink" /></Object></Object>
          </Object>
          <Object name="Tabs" height="60">
            <ToggleGroup />
            <HorizontalGroup spacing="15" childControlWidth="true" childControlHeight="true" childForceExpandWidth="true" childForceExpandHeight="true" />
            <Object name="Day"><Picture color="sand" /><Toggle isOn="true" group="#Tabs" mark="#DayMark" /><Object name="DayMark" anchor="fill" margin="8"><Picture color="honey" takesTaps="false" /></Object></Object>
            <Object name="Night"><Picture color="sand" /><Toggle group="#Tabs" mark="#NightMark" onChange="Noted" /><Object name="NightMark" anchor="fill" margin="8"><Picture color="plum" takesTaps="false" /></Object></Object>
          </Object>
          <Object name="Volume" height="40">
            <Picture color="stone" />
            <Slider fill="#Filled" max="100" value="30" wholeNumbers="true" />
            <Object name="Filled" anchor="fill"><Picture color="lake" takesTaps="false" /></Object>
          </Object>
          <Object name="Name" height="60">
            <Picture color="#FFFFFF" />
            <TextBox label="#Typed" placeholder="#Hint" caret="#Caret" characterLimit="16" />
            <Object name="Typed" anchor="fill" margin="12 0"><Label alignment="MiddleLeft" color="ink" /></Object>
            <Object name="Hint" anchor="fill" margin="12 0"><Label text="Your name" alignment="MiddleLeft" color="stone" takesTaps="false" /></Object>
            <Object name="Caret" size="3 36"><Picture color="brick" takesTaps="false" /></Object>
          </Object>
          <Object name="Layer" height="60">
            <Picture color="parchment" />
            <Dropdown caption="#Chosen" list="#List" row="#Row" options="Default,Foreground,Overlay" />
            <Object name="Chosen" anchor="fill" margin="12 0"><Label alignment="MiddleLeft" color="ink" /></Object>
            <Object name="List" anchor="fill-bottom" pivot="0.5 1" height="150">
              <Canvas overrideSorting="true" layer="Overlay" />
              <VerticalGroup spacing="0" childControlWidth="true" childForceExpandWidth="true" />
            </Object>
            <Template name="Row" size="100 50"><Picture color="honey-light" /><Button /><Object anchor="fill"><Label alignment="MiddleCenter" color="ink" /></Object></Template>
          </Object>
        </Object>
        """;

    public sealed class Notebook : Component
    {
        public List<string> Notes { get; } = [];

        private void Note(string text) => Notes.Add(text);

        private void Noted(bool on) => Notes.Add(on ? "night" : "day");
    }

    [Fact]
    public void Every_widget_works_as_authored()
    {
        TemplateLibrary.Current = new TemplateLibrary(new ContentPack(new Dictionary<string, string>
        {
            ["templates/Page.xml"] = Page,
            ["styles.xml"] = ContentPack.Default.ReadText("styles.xml"),
        }));
        Assert.Equal([], TemplateLibrary.Current.Check());
        Notebook notebook = Lantern.Templates.Get("Page").Create<Notebook>(Root);
        Host.Step(2);

        Host.Tap("Buy");
        Host.Tap("Night");
        Host.Tap("Name");
        Host.Type("Wren");
        Host.Picture("widgets-typing");
        Host.Tap("Layer");
        Host.Picture("widgets-list");
        Host.Tap(new Vector2(270, 435));
        Host.Tap("Layer");
        Host.Press(new Vector2(250, 890));
        Host.Run(0.3);
        Host.Picture("widgets-pressed");

        var layer = SceneObject.FindAny<Dropdown>()!;
        Assert.Equal((2, "Overlay", false), (layer.Value, layer.Caption.Text, layer.IsOpen));
        Assert.Equal(["bought", "night"], notebook.Notes);
    }
}
