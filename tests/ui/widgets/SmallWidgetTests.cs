/*
 * Gathers short, independent checks of small helpers: colour text, button sprites, random
 * animation triggers, coupled visibility, sibling order, and fitting of sprites and rectangles.
 * Each test authors or builds its own objects, changes one thing and reads the result straight
 * from the component. Components that work per frame are given a host step first, while coupling,
 * sibling moves and sprite swaps are expected to take effect at once.
 */
using System.Numerics;
using Features.CollectionsFeature;
using UI;
using UI.Tools;
using Vuxo.Utils;

namespace Tests.Ui.Widgets;

public sealed class SmallWidgetTests : AuthoredFixture
{
    /// <summary>Quacks whenever it is told to.</summary>
    private const string Duck = """
        <Graph><Parameters action="trigger" />
          <State name="Stands"><To state="Quacks" when="action" /></State>
          <State name="Quacks"><Clip><Track LocalRotation="0 0, 0.1 5" /><Event time="0" call="Trigger(1)" /></Clip><To state="Stands" /></State></Graph>
        """;

    [Fact]
    public void Colours_have_a_hexadecimal_form_of_their_own()
    {
        // A full channel becomes 100, not 255, and 100 is 64 in hexadecimal, so white reads
        // #646464.
        Assert.Equal(("#646464", "#000000"), (Color.White.ToHex(), Color.Black.ToHex()));
        // Only zero is padded to two digits: 15 gives "F" while 16 gives "10".
        Assert.Equal(["00", "F", "10", "FF"], new[] { 0, 15, 16, 255 }.Select(ColorExtensions.DecimalToHexadecimal));
        // Adds 0.0625 to red, green and blue without capping at 1, and leaves alpha alone.
        Assert.Equal(new Color(1.0625f, 0.0625f, 0.5625f, 0.5f), new Color(1, 0, 0.5f, 0.5f).Lighter());
    }

    [Fact]
    public void A_button_can_change_its_sprite_beside_its_tint()
    {
        var button = Author<ExtendedButton>("""
            <Object size="200"><Picture sprite="@white" />
              <ExtendedButton useSpriteSwapExtra="true"><spriteStateExtra pressed="@coin" disabled="@pearl" /></ExtendedButton></Object>
            """);
        Picture face = button.Get<Picture>()!;
        var middle = new Vector2(270, 480);
        Host.Press(middle);
        Assert.Equal("coin", face.OverrideSprite!.Name);
        Host.Release(middle);
        // Letting go clears the override, so the picture shows its own sprite again.
        Assert.Equal((null, true), (face.OverrideSprite, button.Clickable()));
        button.Interactable = false;
        Assert.Equal(("pearl", false), (face.OverrideSprite!.Name, button.Clickable()));
    }

    [Theory]
    [InlineData("", 5, 10)]
    [InlineData("playOnAwake=\"true\"", 1, 1)]
    [InlineData("triggerName=\"Fly\"", 0, 0)]
    public void Things_that_stand_around_move_now_and_then(string settings, int least, int most)
    {
        // Each quack raises event 1, the second item counted from zero, which toggles Voice. The
        // replacement drops the default trigger name when the settings bring their own, because an
        // attribute may not appear twice. "Fly" is no parameter of the graph, hence no quacks.
        var duck = Author<AnimationEvents>($"""
            <Object><Animator motions="@Moves" /><RandomAnimationTrigger {settings} triggerName="action" />
              <AnimationEvents><events><Item /><Item called="#Voice.ToggleActive" /></events></AnimationEvents>
              <Object name="Voice"><SetObjectActive /></Object></Object>
            """.Replace("triggerName=\"Fly\" triggerName=\"action\"", "triggerName=\"Fly\""), animation: Duck);
        SceneObject voice = duck.Node.Find("Voice")!.Object;
        int quacks = 0;
        bool wasOn = true;
        for (int frame = 0; frame < 600; frame++)
        {
            Host.Step();
            // Voice flips on each quack, so a change in either direction counts as one.
            if (voice.Active == wasOn) continue;
            wasOn = voice.Active;
            quacks++;
        }
        Assert.InRange(quacks, least, most);
    }

    [Fact]
    public void What_is_coupled_is_hidden_too_and_comes_back_as_it_was()
    {
        SceneObject layer = new("Layer"), target = new("Target");
        layer.Add<ActiveStateCoupler>().SetTarget(target);
        layer.SetActive(false);
        Assert.False(target.Active);
        layer.SetActive(true);
        Assert.True(target.Active);
        // Switched off by itself before the layer goes, the target must not be switched on when
        // the layer returns.
        target.SetActive(false);
        layer.SetActive(false);
        layer.SetActive(true);
        Assert.False(target.Active);
    }

    [Fact]
    public void Siblings_can_be_made_to_change_places()
    {
        LayoutRect first = Box("First", 0, 0, 10, 10), second = Box("Second", 0, 0, 10, 10);
        var last = Box("Last", 0, 0, 10, 10).Object.Add<ForceSiblingIndex>();
        // Already last at index 2, so going down has no effect. Likewise the third GoUp below
        // finds it at 0.
        last.GoDown();
        Assert.Equal(2, last.Node.SiblingIndex);
        last.GoUp();
        last.GoUp();
        last.GoUp();
        Assert.Equal((0, 1, 2), (last.Node.SiblingIndex, first.SiblingIndex, second.SiblingIndex));
        // Three siblings fill indices 0 to 2, so 3 is out of range and leaves the order as it is.
        last.SetTargetIndex(3);
        Assert.Equal(0, last.Node.SiblingIndex);
    }

    [Theory]
    [InlineData("FitInParent", 1, 2.8125f)]
    [InlineData("EnvelopeParent", 1, 5)]
    [InlineData("EnvelopeParent", 0.25f, 11.25f)]
    [InlineData("None", 1, 1)]
    public void Backgrounds_cover_the_view_or_fit_into_it(string mode, float aspectRatio, float scale)
    {
        new SceneObject("Camera").Add<Camera>();
        // 256 pixels are 2.56 units; the view is 5.625 by 10.
        var background = Author<SpriteRendererAspectRatioFitter>($"""
            <Object world="true"><WorldSprite sprite="@glow" /><SpriteRendererAspectRatioFitter aspectMode="{mode}" aspectRatio="{aspectRatio}" /></Object>
            """);
        // Detached from its parent, the background's local scale is its world scale, which the
        // expected values assume.
        background.Node.SetParent(null, keepWorldPlace: false);
        Host.Step();
        float size = background.Get<WorldSprite>()!.Sprite!.Size.Y / 100;
        // The scale parameter is half the wanted height. Fitting a square gives the view's width,
        // 5.625, so 2.8125 * 2 / 2.56 is about 2.2. Enveloping at ratio 0.25 needs 5.625 / 0.25 =
        // 22.5 in height to cover the width.
        Assert.Equal(mode == "None" ? 1 : scale * 2 / size, background.Node.LocalScale.Y, 0.01f);
    }

    [Fact]
    public void Rectangles_follow_others()
    {
        var fitter = Author<SimpleSizeFitter>("""
            <Object size="500 667">
              <Object name="Box" size="10 20"><SimpleSizeFitter scaleMode="Horizontal" updateMode="EachFrame" targetTransform="#Box" objectActiveTarget="#Badge" activeWidth="100" deactiveWidth="60" /></Object>
              <Object name="Badge" active="false" />
              <Object name="Twin" size="1"><RectTransformMatcher syncWidth="true" widthSource="#Box" syncHeight="true" heightSource="#Box" syncPosition="true" /></Object>
              <Object name="Small" size="10"><TransformScalar referenceTransform="#Authored" targetTransform="#Small" /></Object>
              <Object name="Grid" size="300"><AdvancedGridLayout cellSize="40 30" /><Object name="Cell" size="7" at="5 -6" /></Object>
            </Object>
            """);
        LayoutRect page = fitter.Rect.ParentRect!;
        Host.Step(2);
        // While Badge is off the box takes the inactive width of 60. Horizontal mode leaves its
        // height at 20, and Twin copies both.
        Assert.Equal((new Vector2(60, 20), new Vector2(60, 20)), (fitter.Rect.Size, page.Find("Twin")!.Object.Rect.Size));
        page.Find("Badge")!.Object.SetActive(true);
        Host.Step();
        Assert.Equal(100, fitter.Rect.Width);
        Assert.Equal(0.5f, page.Find("Small")!.LocalScale.X);
        LayoutRect cell = page.Find("Grid/Cell")!.Object.Rect;
        // The grid sets the cell's size and anchors it top left, but its authored offset stays.
        Assert.Equal((new Vector2(40, 30), Vector2.UnitY, new Vector2(5, -6)), (cell.Size, cell.AnchorMin, cell.AnchoredPosition));
    }
}
