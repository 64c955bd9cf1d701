/*
 * Checks how layouts follow the shape of the screen, which is its height divided by its width.
 * AspectRatioManager picks the settings whose range holds that ratio, and handlers apply them to
 * sizes, canvas scale or mist. The constructor replaces the shared template library with four
 * small templates, so it has to run before a test creates anything from them. Resizing the host
 * and stepping it then brings the change to the handlers.
 */
using System.Numerics;
using Features.TabletScreenSupport;

namespace Tests.Ui.Hud;

public sealed class TabletTests : IDisposable
{
    /// <summary>
    /// The ratio is 800 / 400 = 2, outside both ranges in the template, so tests start with the
    /// default settings.
    /// </summary>
    private readonly GameHost _host = new(GameHost.NewOptions() with { Width = 400, Height = 800 });

    /// <summary>
    /// Field initialisers run before the constructor body, so the host already exists when the
    /// library is replaced. The ranges of FoldPhones and Tablets meet at 1.25, and Bar has no entry
    /// for FoldPhones; both are put to use in the cases below.
    /// </summary>
    public TabletTests() => TemplateLibrary.Current = new TemplateLibrary(new ContentPack(new Dictionary<string, string>
    {
        ["templates/Manager.xml"] = """
            <Object>
              <AspectRatioManager>
                <DefaultAspectRatioSettings targetResolution="1080 1920" />
                <AspectRatioSettings>
                  <Item settingsName="FoldPhones" aspectRatioMin="1" aspectRatioMax="1.25" targetResolution="1000 1000" targetMatchWidthOrHeight="1" />
                  <Item settingsName="Tablets" aspectRatioMin="1.25" aspectRatioMax="1.5" targetResolution="1200 1600" targetMatchWidthOrHeight="0.5" />
                </AspectRatioSettings>
              </AspectRatioManager>
            </Object>
            """,
        ["templates/Bar.xml"] = """
            <Object>
              <Canvas /><CanvasScaler />
              <RectTransformAspectRatioHandler targetTransforms="#Sign">
                <RectTransformSettings>
                  <Item settingsName="Default"><RectTransformDatas><Item sizeDelta="100 10" /></RectTransformDatas></Item>
                  <Item settingsName="Tablets"><RectTransformDatas><Item sizeDelta="200 10" anchorMin="0 1" anchorMax="0 1" anchoredPosition="7 -9" /></RectTransformDatas></Item>
                  <Item settingsName="TabletAndFoldClassic"><RectTransformDatas><Item sizeDelta="300 10" /></RectTransformDatas></Item>
                </RectTransformSettings>
              </RectTransformAspectRatioHandler>
              <Object name="Sign" size="10" />
            </Object>
            """,
        ["templates/Mist.xml"] = """<Object><CloudsAspectRatioHandler showOnlyForAspectRatios="FoldPhones" isRightCurtain="true" anchor="#Edge" /><Object name="Edge" size="10" /></Object>""",
        ["templates/Hill.xml"] = """<Object size="600 4000"><Map groundFloorDisplaySpawner="#."/><GroundFloorDisplaySpawner anchor="#." videoRewardPosition="#." spawnedTradeButton="#." tradeButtonRelay="#." /><Anchor /><Button /><StateRelay /></Object>""",
    }));

    public void Dispose() => _host.Dispose();

    /// <summary>
    /// At 1.25 both ranges touch and Tablets wins, while 1.5 still belongs to it. FoldPhones has no
    /// entry in Bar, so the sign keeps the default width of 100. In classic mode the manager gives
    /// Default even at 1.4, but the sign takes its width of 300 from TabletAndFoldClassic.
    /// </summary>
    [Theory]
    [InlineData(2, false, "Default", 100)]
    [InlineData(1.5f, false, "Tablets", 200)]
    [InlineData(1.25f, false, "Tablets", 200)]
    [InlineData(1, false, "FoldPhones", 100)]
    [InlineData(0.99f, false, "Default", 100)]
    [InlineData(1.4f, true, "Default", 300)]
    public void Each_shape_of_screen_has_its_layout(float ratio, bool isClassic, string name, float width)
    {
        Preferences.SetNumber("tabletClassicModeIsOn", isClassic ? 1 : 0);
        _host.Resize(1000, (int)(1000 * ratio));
        var manager = Lantern.Templates.Get("Manager").Create<AspectRatioManager>();
        SceneObject bar = Lantern.Templates.Get("Bar").Create();
        _host.Step();
        AspectRatioSettings settings = manager.GetSettings(ratio);
        Assert.Equal((name, width), (settings.SettingsName, bar.Node.Find("Sign")!.Object.Rect.Width));
        // The canvas must follow the same settings as the sign, or sizes would be scaled for
        // another shape.
        Assert.Equal((settings.TargetResolution, settings.TargetMatchWidthOrHeight), (bar.Get<CanvasScaler>()!.ReferenceSize, bar.Get<CanvasScaler>()!.Match));
    }

    [Fact]
    public void Handlers_hear_of_each_change_once_and_may_come_first()
    {
        // This handler exists before any manager does, so it hears nothing until one is created.
        Listener early = new SceneObject("Early").Add<Listener>();
        Assert.Empty(early.Heard);
        Lantern.Templates.Get("Manager").Create();
        Listener late = new SceneObject("Late").Add<Listener>();
        _host.Step(3);
        Assert.Equal((1, 1), (early.Heard.Count, late.Heard.Count));

        // Another size but still a ratio of 2, so no handler is called again.
        _host.Resize(500, 1000);
        _host.Step(2);
        Assert.Single(early.Heard);
        // 800 / 600 is about 1.33, which means Tablets. The late handler is destroyed after that
        // and must not hear of FoldPhones at ratio 1.
        _host.Resize(600, 800);
        _host.Step(2);
        late.Object.Destroy();
        _host.Step();
        _host.Resize(800, 800);
        _host.Step(2);
        Assert.Equal(["", "Tablets", "FoldPhones"], early.Heard);
        Assert.Equal(["Default", "Tablets"], late.Heard);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Mist_lies_at_the_edge_of_the_town_where_the_screen_is_wider(bool isHidden)
    {
        new SceneObject("Camera").Add<Camera>();
        var ground = new SceneObject("Ground", layout: true);
        ground.Add<Canvas>();
        Lantern.Templates.Get("Manager").Create();
        SceneObject mist = Lantern.Templates.Get("Mist").Create(ground.Node), town = Lantern.Templates.Get("Hill").Create(ground.Node);
        _host.Step(2);
        // At ratio 2 the mist is off, as its template names only FoldPhones.
        Assert.False(mist.Active);

        // In the hidden case the resize happens while the ground is inactive, so the mist has to
        // catch up once the ground is shown again.
        ground.SetActive(!isHidden);
        _host.Resize(800, 800);
        _host.Step(4);
        ground.SetActive(true);
        _host.Step(2);
        Span<Vector3> corners = stackalloc Vector3[4];
        town.Rect.WorldCorners(corners);
        // The template asks for the right curtain, so its edge must lie on the right side of the
        // town, read here from corner 2. The town is 600 wide and the screen 800.
        Assert.Equal((true, corners[2].X), (mist.Active, mist.Node.Find("Edge")!.Position.X));
    }

    public class Listener : AspectRatioHandler
    {
        public List<string> Heard { get; } = [];

        /// <summary>
        /// Keeps one entry per call, so a repeated call shows up as a duplicate.
        /// </summary>
        public override void ApplySettings(AspectRatioSettings settings) => Heard.Add(settings.SettingsName);
    }
}
