/*
 * Checks how templates, scenes, styles and animations written in XML become objects, and how
 * faults in them are named. Shop, Bell, Price and the gifts offer the loader many kinds of members
 * to fill. Load builds a library from texts in memory, makes it the current one and insists that
 * Check finds nothing before it hands out a template. Tests about faults build their own library
 * and compare the messages of Check. The last test runs the same check over the content that the
 * game itself uses.
 */
using System.Numerics;
using Veltrane;

namespace Tests.Templates;

public sealed class TemplateTests : IDisposable
{
    private readonly GameHost _host = new();

    public void Dispose() => _host.Dispose();

    public enum Mood { Calm, Merry }

    /// <summary>
    /// No component, but a plain value filled from an Item element, without Authored marks.
    /// Currency must be given; Amount and Shown may be left out.
    /// </summary>
    public sealed class Price
    {
        public string Currency = null!;
        public double Amount;
        public SceneObject? Shown;
    }

    /// <summary>
    /// Abstract, so the element inside gift has to name the kind: Basket makes a Basket, and its
    /// note lands in this base class.
    /// </summary>
    public abstract class Gift
    {
        public string Note = "";
    }

    public sealed class Basket : Gift
    {
        public int Apples;
    }

    /// <summary>
    /// Authored members are required unless marked Optional, which is why even the smallest Shop in
    /// these tests sets sign and door. The private _sign is written in XML without its underscore.
    /// </summary>
    public class Shop : Component
    {
        [Authored] private readonly string _sign = null!;
        [Authored] public SceneObject door = null!;
        [Authored(Optional = true)] public Bell? bell;
        [Authored(Optional = true)] public Bell[] bells = [];
        [Authored(Optional = true)] public List<Price> prices = [];
        [Authored(Optional = true)] public Dictionary<Mood, Price> byMood = [];
        [Authored(Optional = true)] public Gift? gift;
        [Authored(Optional = true)] public Mood mood;
        [Authored(Optional = true)] public Color? paint;
        [Authored(Optional = true)] public Vector2 yard;
        [Authored(Optional = true)] public Curve? rush;
        [Authored(Optional = true)] public Template? customer;
        [Authored(Optional = true)] public Signal<int> sold = new();
        /// <summary>
        /// Has no Authored mark, so setting it in XML counts as a fault, which one of the rows
        /// below checks.
        /// </summary>
        public bool notForAuthors;

        public string Sign => _sign;
        public List<string> Heard { get; } = [];
        /// <summary>
        /// Notes the number of bells to show that the members are filled before this hook runs.
        /// </summary>
        protected override void OnCreated() => Heard.Add($"created with {bells.Length} bells");
        /// <summary>
        /// Signals in XML find these handlers by name, private or not. OnRingTimes gets the number
        /// written in the XML, OnSold the one that the signal is invoked with.
        /// </summary>
        private void OnRing() => Heard.Add("ring");
        private void OnRingTimes(int times) => Heard.Add($"ring {times}");
        private void OnSold(int count) => Heard.Add($"sold {count}");
    }

    public class Bell : Component
    {
        [Authored(Optional = true)] public Signal rung = new();
        [Authored(Optional = true)] public Shop? owner;
    }

    private static Template Load(string id, params (string Id, string Text)[] files)
    {
        var texts = files.ToDictionary(file => $"templates/{file.Id}.xml", file => file.Text);
        // Each library built here shares these styles. A Shop with the style "merry" takes mood
        // and paint from it, and "leaf 0.5" is the palette's leaf with an alpha of 0.5.
        texts["styles.xml"] = """<Styles><Palette leaf="#80C040"/><Shop name="merry" mood="merry" paint="leaf 0.5"/><Object name="shelf" size="200 40" anchor="top"/></Styles>""";
        // The library has to be current before the last line, as Lantern.Templates looks the
        // template up there.
        TemplateLibrary.Current = new TemplateLibrary(new ContentPack(texts));
        Assert.Equal([], TemplateLibrary.Current.Check());
        return Lantern.Templates.Get(id);
    }

    [Fact]
    public void Every_kind_of_value_reaches_its_member()
    {
        var shop = Load("Bakery", ("Bakery", """
            <Object>
              <Shop style="merry" sign="Brot\nBread" door="#Door" bell="#Door" bells="#Bells/*" yard="3 4" rush="0 0, 1 2" customer="#Customer" sold="OnSold">
                <prices>
                  <Item currency="coins" amount="2.5" shown="#Door" />
                  <Item currency="pearls" amount="1" />
                </prices>
                <Shop.byMood><Item key="Calm" currency="shells" /></Shop.byMood>
                <gift><Basket apples="3" note="for you" /></gift>
              </Shop>
              <Object name="Door"><Bell owner="#Bakery" rung="OnRing #/.OnRingTimes(3) #Bells.SetActive(false)" /></Object>
              <Object name="Bells"><Object name="A"><Bell /></Object><Object name="B"><Bell /></Object></Object>
              <Template name="Customer"><Bell owner="#Bakery" /></Template>
            </Object>
            """)).Create<Shop>();

        // The instance gets a suffix to its name, yet "#Bakery" in the XML still leads to it.
        Assert.Equal("Bakery(Clone)", shop.Object.Name);
        Assert.Equal(["created with 2 bells"], shop.Heard);
        // In the raw string above, the backslash and the n are two characters; the loader turns
        // them into a line break.
        Assert.Equal("Brot\nBread", shop.Sign);
        Assert.Equal((Mood.Merry, new Vector2(3, 4)), (shop.mood, shop.yard));
        Assert.Equal(0.5f, shop.paint!.Value.A);
        // The curve is written as pairs of time and value, so "1 2" gives 2 at time 1.
        Assert.Equal(2, shop.rush!.Evaluate(1));
        Assert.Equal(["coins", "pearls"], shop.prices.Select(price => price.Currency));
        Assert.Same(shop.door, shop.prices[0].Shown);
        Assert.Equal("shells", shop.byMood[Mood.Calm].Currency);
        Assert.Equal((3, "for you"), (((Basket)shop.gift!).Apples, shop.gift.Note));

        shop.bell!.rung.Invoke();
        shop.sold.Invoke(7);
        // Skips the line from OnCreated. One ring of the bell makes both "ring" and "ring 3", in
        // the order written.
        Assert.Equal(["ring", "ring 3", "sold 7"], shop.Heard.Skip(1));
        // The bell's own object wasn't switched off; its parent Bells was, by the third call of
        // the signal.
        Assert.False(shop.bells[0].Object.ActiveInTree);

        // A part made by code still knows the instance that it belongs to.
        Assert.Equal(2, shop.Node.ChildCount);
        // Until now the root had two children, Door and Bells: a Template element is kept aside
        // and becomes an object only by this call.
        var customer = shop.customer!.Create<Bell>(shop.Node);
        Assert.Same(shop, customer.owner);
    }

    [Fact]
    public void Templates_nest_and_vary()
    {
        // Expose gives the plaque attributes of its own: title sets the sign of the Shop on Text,
        // and children written inside a Use end up under Inside.
        const string plaque = """
            <Object size="300 100">
              <Expose title="Text/Shop.sign" children="Inside" />
              <Object name="Text"><Shop door="#Text" sign="plain" /></Object>
              <Object name="Inside" />
            </Object>
            """;
        // GoldPlaque is a Use of Plaque and can be used in turn. Street then changes a part of it:
        // Text is switched off and its mood set, while the title "gold" stays.
        SceneObject root = Load("Street", ("Plaque", plaque), ("GoldPlaque", """<Use template="Plaque" title="gold" />"""), ("Street", """
            <Object>
              <Use template="Plaque" name="First" title="one" at="10 20" anchor="bottom"><Object name="Cat" /></Use>
              <Use template="GoldPlaque" name="Second"><Part at="Text" active="false"><Shop mood="merry" /></Part><Bell owner="#First/Text" /></Use>
            </Object>
            """)).Create();

        // Inactive objects are included because the Text of Second is switched off.
        Assert.Equal(["one", "gold"], root.GetAllInChildren<Shop>(inactive: true).Select(shop => shop.Sign));
        Assert.NotNull(root.Node.Find("First/Inside/Cat"));
        LayoutRect first = root.Node.Find("First")!.Object.Rect;
        // The size comes from the plaque and the position from its Use; the anchor "bottom" puts
        // the pivot at the middle of the lower edge.
        Assert.Equal((new Vector2(300, 100), new Vector2(10, 20), new Vector2(0.5f, 0)), (first.Size, first.AnchoredPosition, first.Pivot));
        SceneObject second = root.Node.Find("Second/Text")!.Object;
        Assert.Equal((false, Mood.Merry), (second.Active, second.Get<Shop>()!.mood));
        // The Bell was added to Second but points at First, so a path written in a Use is followed
        // from Street and not from within the plaque.
        Assert.Equal("one", root.GetInChildren<Bell>()!.owner!.Sign);
    }

    [Fact]
    public void What_stays_inactive_runs_no_hook()
    {
        var shop = Load("Shop", ("Shop", """<Object><Shop sign="x" door="#." /></Object>""")).Create<Shop>(active: false);
        _host.Step();
        Assert.Empty(shop.Heard);
        // Activating runs OnCreated at once, without another step of the host.
        shop.Object.SetActive(true);
        Assert.Single(shop.Heard);
        // Peek reads the authored sign from the template itself, with no instance created for it.
        Assert.Equal("x", Lantern.Templates.Get("Shop").Peek<Shop>()!.Sign);
    }

    /// <summary>
    /// Each row puts one faulty piece of XML into a template called Test, with a part of the
    /// message it should cause. The last row opens an Object that takes the closing tag meant for
    /// the root, so the text ends too early.
    /// </summary>
    [Theory]
    [InlineData("""<Shop sign="x" />""", "Shop of \"Test\" needs door")]
    [InlineData("""<Shop sign="x" door="#."><prices><Item amount="2" /></prices></Shop>""", "Price needs Currency")]
    [InlineData("""<Shop sign="x" door="#Dor" />""", "#Dor leads nowhere")]
    [InlineData("""<Shop sign="x" door="#." dor="3" />""", "Shop has no \"dor\" to set")]
    [InlineData("""<Shop sign="x" door="#." notForAuthors="true" />""", "Shop has no \"notForAuthors\" to set")]
    [InlineData("""<Shop sign="x" door="#." bell="#." />""", "\"Test\" has no Bell")]
    [InlineData("""<Shop sign="x" door="#." mood="sad" />""", "is no Mood (Calm, Merry)")]
    [InlineData("""<Shop sign="x" door="#." customer="@Nobody" />""", "there is no Template \"Nobody\"")]
    [InlineData("""<Shop sign="x" door="#." sold="OnNothing" />""", "has a method OnNothing that fits sold")]
    [InlineData("""<Shop sign="x" door="#." style="sad" />""", "styles.xml has no <Shop name=\"sad\">")]
    [InlineData("""<Shop sign="x" door="#Twin" /><Object name="Twin" /><Object name="Twin" />""", "#Twin can be")]
    [InlineData("""<Shoppe />""", "there is no component <Shoppe>")]
    [InlineData("""<Use template="Nobody" />""", "there is no template \"Nobody\"")]
    [InlineData("""<Use template="Test" />""", "template \"Test\" contains itself")]
    [InlineData("""<Expose text="Title/Shop.sign" />""", "\"Test\" has no part at \"Title\"")]
    [InlineData("""<Expose text="Bell.sign" /><Bell />""", "\"Bell.sign\": there is no \"sign\" to set")]
    [InlineData("""<Object colour="red" />""", "an object has no attribute \"colour\"")]
    [InlineData("""<Object anchor="middle" />""", "there is no anchor \"middle\"")]
    [InlineData("""<Object size="50" margin="10" />""", "set an anchor")]
    [InlineData("""<Object>""", "Unexpected end of file")]
    public void A_fault_is_named_with_file_and_line(string line, string fault)
    {
        // Check works on the library it is called on, so this one needn't be made current.
        var library = new TemplateLibrary(new ContentPack(new Dictionary<string, string> { ["templates/Test.xml"] = $"<Object>\n{line}\n</Object>" }));
        // Single also demands that one fault brings no further messages with it.
        string found = Assert.Single(library.Check());
        Assert.StartsWith("content/templates/Test.xml(", found);
        Assert.Contains(fault, found);
    }

    [Fact]
    public void Scenes_come_to_life_together()
    {
        // Inn refers to Door and Bell, which come after it, so references can only be resolved
        // once all objects exist. The inactive Bell counts as well, as the "1 bells" below shows.
        TemplateLibrary.Current = new TemplateLibrary(new ContentPack(new Dictionary<string, string>
        {
            ["scenes/lake.xml"] = """
                <Scene>
                  <Object name="Inn"><Shop sign="Inn" door="#Door" bells="#Bell" /></Object>
                  <Object name="Bell" active="false"><Bell owner="#Inn" /></Object>
                  <Object name="Door" />
                </Scene>
                """,
        }));
        Assert.Equal([], TemplateLibrary.Current.Check());
        Scenes.Load("lake");
        _host.Step();
        var inn = SceneObject.Find("Inn")!.Get<Shop>()!;
        Assert.Equal(("lake", "Door"), (inn.Object.Scene.Name, inn.door.Name));
        Assert.Equal(["created with 1 bells"], inn.Heard);
        Assert.False(inn.bells[0].Object.Active);
    }

    [Fact]
    public void Animations_are_read_and_checked()
    {
        var library = new TemplateLibrary(new ContentPack(new Dictionary<string, string>
        {
            ["animations/Open.xml"] = """<Clip><Track at="Lid" LocalScale="0 1, 0.5 2" Color.A="0 0, 1 1" /><Event time="2" call="OnOpen(3)" /></Clip>""",
            ["animations/Chest.xml"] = """<Graph><Parameters open="false" /><State name="Closed"><To state="Open" when="open" /></State><State name="Open" clip="@Open" /></Graph>""",
            ["animations/Bad.xml"] = "<Graph>\n<State name=\"A\" clp=\"@Open\">\n<To state=\"B\" /></State></Graph>",
        }));
        Assert.Equal(["content/animations/Bad.xml(1): Bad has no state called B.", "content/animations/Bad.xml(2): <State> has no attribute \"clp\""],
            library.Check().Select(line => line.Split(" (")[0]));

        AnimationGraph chest = library.Animations.Graph("Chest")!;
        AnimationClip open = chest.States[1].Clip!;
        // The last key is at 1 but the event is at 2, so the length is 2. One Track element that
        // moves two properties makes two tracks, and the method's name comes without its argument.
        Assert.Equal((2, 2, "OnOpen"), (open.Length, open.Tracks.Count, open.Events[0].Method));
        // There is only a clip called Open: asked for as a graph, it comes as one whose first
        // state plays that same clip.
        Assert.Same(open, library.Animations.Graph("Open")!.States[0].Clip);
    }

    [Fact]
    public void What_an_animation_moves_or_calls_in_vain_is_named()
    {
        TemplateLibrary library = TemplateLibrary.Current = new TemplateLibrary(new ContentPack(new Dictionary<string, string>
        {
            ["animations/Ring.xml"] = """<Clip><Track at="Lid" LocalRotation="0 0, 1 5" Colour="0 1" /><Track at="Lit" Active="0 1" /><Event time="1" call="Toll" /><Event time="1" call="OnRing" /></Clip>""",
            ["templates/Tower.xml"] = """<Object><Animator motions="@Ring" /><Shop sign="x" door="#." /><Object name="Lid" /></Object>""",
        }));
        // OnRing isn't listed, as the Shop on Tower has it. These faults show only where the clip
        // is used, so they are reported for the template and not for the animation.
        Assert.Equal(["Ring calls Toll, which nothing on \"Tower\" has", "Ring changes Colour, which \"Lid\" doesn't have", "Ring moves \"Lit\", which isn't there"],
            library.Check().Select(line => line.Replace("content/templates/Tower.xml(1): ", "")));
    }

    [Fact]
    public void All_that_is_authored_is_sound() => Assert.True(Lantern.Templates.Check() is [], string.Join("\n", Lantern.Templates.Check()));
}
