/*
 * Plays a made-up town screen in a headless host so that benchmarks can measure single frames of
 * it. The constructor starts the host, installs a template library made of the inline templates,
 * builds the town with ten rows and keeps the bars, timers and amount labels that change later.
 * Each call of Frame writes to those kept components and then steps the host once. Dispose ends
 * the host and deletes the data folder that the constructor made.
 */
namespace Benchmarks;

/// <summary>
/// A main screen with every business automated, in the game's own art: rows with running bars and timers,
/// a header whose amounts count up, everything over a full-size background.
/// </summary>
internal sealed class BusyScreen : IDisposable
{
    /// <summary>
    /// The constructor looks up "Rows" and "Header" by name and takes both for granted, so renaming
    /// either here breaks it with a null reference.
    /// </summary>
    private const string Town = """
        <Object anchor="fill">
          <Picture sprite="@town_morning" />
          <Object name="Rows" anchor="fill-top" margin="20 200 20 0" height="2600">
            <VerticalGroup spacing="20" childControlWidth="true" childForceExpandWidth="true" />
          </Object>
          <Object name="Header" anchor="fill-top" height="180">
            <Picture sprite="@banner_blue" mode="Sliced" />
            <HorizontalGroup padding="60 30" childControlWidth="true" childForceExpandWidth="true" childControlHeight="true" childForceExpandHeight="true" />
            <Use template="Amount" name="Coins" icon="@coin" />
            <Use template="Amount" name="Pearls" icon="@pearl" />
            <Use template="Amount" name="Ribbons" icon="@ribbon" />
          </Object>
        </Object>
        """;

    /// <summary>
    /// Expose passes the icon attribute of a Use element on to the sprite of the inner picture,
    /// which is how one template serves coins, pearls and ribbons.
    /// </summary>
    private const string Amount = """
        <Object size="300 120">
          <Expose icon="Icon/Picture.sprite" />
          <Object name="Icon" anchor="left" size="80"><Picture /></Object>
          <Object anchor="fill" margin="90 0 0 0"><Label fontSize="44" alignment="MiddleLeft" color="cream" /></Object>
        </Object>
        """;

    /// <summary>
    /// Only "Bar" and "Timer" are looked up and changed while frames run; the other texts and
    /// pictures of a row stay as written here.
    /// </summary>
    private const string Business = """
        <Object height="240">
          <Picture sprite="@card_cream" mode="Sliced" />
          <Object anchor="left" at="30 0" size="170"><Picture sprite="@lantern" /></Object>
          <Object anchor="fill" margin="230 20 270 150"><Label text="Lakeside Lemonade" fontSize="40" alignment="MiddleLeft" color="ink" /></Object>
          <Object anchor="fill" margin="230 90 270 90"><Picture sprite="@bar" mode="Sliced" /></Object>
          <Object name="Bar" anchor="fill" margin="236 96 276 96"><Picture sprite="@bar_fill_green" mode="Filled" /></Object>
          <Object name="Timer" anchor="fill" margin="230 90 270 90"><Label fontSize="34" alignment="MiddleCenter" color="cream" outlineWidth="4" /></Object>
          <Object anchor="fill" margin="230 160 270 20"><Label text="123.45 &lt;size=70%&gt;million&lt;/size&gt;" fontSize="36" alignment="MiddleLeft" color="ink" /></Object>
          <Object anchor="right" at="-25 0" size="220 170">
            <Picture sprite="@button_green" mode="Sliced" />
            <Object anchor="fill"><Label text="Buy &lt;size=70%&gt;x10&lt;/size&gt;" fontSize="38" alignment="MiddleCenter" color="cream" /></Object>
          </Object>
        </Object>
        """;

    /// <summary>
    /// Found once in the constructor, so that the measured frames don't search the tree.
    /// </summary>
    private readonly List<(Picture Bar, Label Timer, float Duration)> _rows = [];
    private readonly List<Label> _amounts;

    public BusyScreen(bool draws)
    {
        Host = new HeadlessHost(new HeadlessOptions { DrawsEachFrame = draws, DataFolder = Directory.CreateTempSubdirectory("brindlewick-bench-").FullName });
        GameTime.TargetFrameRate = 30;
        // Has to be in place before the first Templates.Get below, which asks for the names given
        // here.
        TemplateLibrary.Current = new TemplateLibrary(new ContentPack(new Dictionary<string, string>
        {
            ["templates/Town.xml"] = Town,
            ["templates/Amount.xml"] = Amount,
            ["templates/Business.xml"] = Business,
            ["styles.xml"] = ContentPack.Default.ReadText("styles.xml"),
        }));
        // The pattern matches when Check reports at least one mistake, and the first becomes the
        // message. An empty list lets the setup go on.
        if (TemplateLibrary.Current.Check() is [var mistake, ..])
            throw new InvalidOperationException(mistake);
        var canvas = new SceneObject("canvas", layout: true);
        canvas.Add<Canvas>();
        Node town = Templates.Get("Town").Create(canvas.Node).Node;
        Content = town.Find("Rows")!.Object.Rect;
        _amounts = town.Find("Header")!.Object.GetAllInChildren<Label>();
        for (int i = 0; i < 10; i++)
        {
            Node row = Templates.Get("Business").Create(Content).Node;
            // The durations grow with the square of the index: 1.5 s, 4.5 s, 13.5 s and so on up
            // to 244.5 s, so some bars race while others creep.
            _rows.Add((row.Find("Bar")!.Object.Get<Picture>()!, row.Find("Timer")!.Object.Get<Label>()!, 1.5f + i * i * 3));
        }
        // Ten frames go by here so that building the screen isn't counted in the first measured
        // frame.
        Host.Step(10);
    }

    public HeadlessHost Host { get; }

    /// <summary>All rows together: moving it is what scrolling does.</summary>
    public LayoutRect Content { get; }

    public void Dispose()
    {
        // The host must be gone before its folder is deleted, so the path is read first.
        string folder = Host.Options.DataFolder;
        Host.Dispose();
        Directory.Delete(folder, recursive: true);
    }

    /// <summary>A frame in which all bars run on; texts change when they would for a player.</summary>
    public void Frame(bool textsChange = true)
    {
        float now = GameTime.Now;
        foreach ((Picture bar, Label timer, float duration) in _rows)
        {
            // Works from left to right: at 6 s a bar of 4.5 s is 1.5 s into its round and a third
            // full.
            bar.FillAmount = now % duration / duration;
            // Every 30th frame is once a second at the target rate. The cast drops the fraction: 5
            // s into a round of 13.5 s, 8.5 s are left and the timer reads 00:00:08.
            if (textsChange && GameTime.Frame % 30 == 0)
                timer.Text = TimeSpan.FromSeconds((int)(duration - now % duration)).ToString();
        }
        // Ten times a second at 30 frames, as for an amount that counts up.
        if (textsChange && GameTime.Frame % 3 == 0)
        {
            foreach (Label amount in _amounts)
                amount.Text = $"{now * 1234.5f:F2} <size=60%>million</size>";
        }
        // Comes last, so that this very frame has to deal with the new fills and texts.
        Host.Step();
    }
}
