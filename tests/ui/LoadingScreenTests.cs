/*
 * Checks what the loading screens tell the player: progress, the current step, tips, the player's
 * id and a way to cancel. Open creates a screen from its template and lets one frame pass; the
 * test then feeds it progress and a stage by hand, so nothing is really loaded. Stage stands for
 * an ordinary step and Download for one that fetches files, which the screens treat differently.
 */
using Core.Loading;
using Core.Loading.AssetLoading;
using Core.Loading.BootLoading;
using Core.LoadingSequence;
using Core.Utils;
using Tests.Model.Content;
using UI;
using UI.Screens;
using Veltrane;

namespace Tests.Ui;

public sealed class LoadingScreenTests : IDisposable
{
    private readonly GameHost _host = Screens.NewHost();
    private readonly Screens _screens;

    public LoadingScreenTests() => _screens = new Screens(_host);

    public void Dispose() => _host.Dispose();

    /// <summary>
    /// A rising number climbs over several frames: the first step shows 10% on the way to 37.5. A
    /// falling one is shown by the next frame, even from 36.5 down to 20.
    /// </summary>
    [Fact]
    public void The_start_of_the_game_shows_how_far_it_is()
    {
        LoadingScreen screen = Open<LoadingScreen>();
        var stage = new Stage("start_loading_game_stage");
        stage.SetProgress(50);
        screen.SetProgress(37.5f, stage);
        _host.Step();
        Assert.Equal("10%", Text("Percent"));
        _host.Step(5);
        // Halves are rounded to the even number, so 37.5 reads 38% here and 36.5 reads 36% below.
        Assert.Equal(("38%", "Opening the shops", null), (Text("Percent"), Text("Message"), SceneObject.Find("Detail")));
        _host.Picture("loading");
        screen.SetProgress(36.5f, stage);
        _host.Step();
        Assert.Equal("36%", Text("Percent"));

        // A stage without a phrase gets the general word, and its retries are told in the detail
        // line.
        screen.SetProgress(20, new Stage("no_such_stage") { RetryCount = 2 });
        _host.Step();
        Assert.Equal(("20%", "Loading", "Retrying... 2"), (Text("Percent"), Text("Message"), Text("Detail")));
        // Half of 3,000,000 bytes gives 1.5 MB, so a megabyte is a million bytes here. The line
        // changes at once, without a step.
        screen.SetProgress(20, new Download { DownloadProgress = 0.5f });
        Assert.Equal("( 1.5 MB / 3 MB )", Text("Detail"));

        string tip = Text("Tip/Text");
        _host.Run(TimeSpan.FromSeconds(4.1));
        Assert.NotEqual(tip, Text("Tip/Text"));
    }

    /// <summary>
    /// The names come from the real boot sequence and are compared in order. Adding, renaming or
    /// moving a step therefore means changing the phrases of both languages as well.
    /// </summary>
    [Fact]
    public void Every_step_of_the_start_has_words_of_its_own()
    {
        DependencyContainer loading = new LoadingContext().Bind();
        new BootLoader(new SceneObject("Loading").Add<CoroutineRunner>(), null).Initialize(loading);
        IEnumerable<string> steps = loading.Resolve<ILoadingSequenceMonitor>().GetState().Data.Select(stage => stage.Name);
        Assert.All(["loading_phrases", "loading_phrases_de"], language =>
            Assert.Equal(steps, AuthoredData.Game.Load<LoadingPhrases>(language).LoadingStepPhrases.Select(phrase => phrase.StepName)));
    }

    /// <summary>
    /// The place in the list outlives the screen and moves on before a tip is shown, so three
    /// starts show the entries 1, 2 and 3 and not 0.
    /// </summary>
    [Fact]
    public void Each_start_has_the_next_tip_in_the_language_of_the_device_or_the_player()
    {
        App.Device = App.Device with { Language = "German" };
        List<string> tips = AuthoredData.Game.Load<LoadingPhrases>("loading_phrases_de").LoadingTutorialPhrases, shown = [];
        for (int start = 0; start < 3; start++)
        {
            LoadingScreen screen = Open<LoadingScreen>();
            shown.Add(Text("Tip/Text"));
            // The old screen has to be gone before the next one opens, or the search by name could
            // find its tip again.
            screen.Destroy();
            _host.Step();
        }
        Assert.Equal(tips[1..4], shown);
    }

    /// <summary>
    /// The id is stored after the screen has opened, so the screen must look for it again by
    /// itself; 0.3 seconds are enough. The address is compared in its escaped form, where a blank
    /// is %20.
    /// </summary>
    [Fact]
    public void Players_are_told_who_they_are_as_soon_as_that_is_known()
    {
        Open<LoadingScreen>();
        Assert.Equal("", Text("UserId"));
        Preferences.SetText("LastKnownUserID", "player-7");
        _host.Run(TimeSpan.FromSeconds(0.3));
        Assert.Equal("player-7", Text("UserId"));
        _host.Tap("Help");
        string mail = Assert.Single(_host.OpenedAddresses).AbsoluteUri;
        Assert.Contains("Stuck%20at%20loading%20screen", mail);
        Assert.DoesNotContain("Failed%20to%20pull%20info", mail);
    }

    /// <summary>
    /// Only time spent downloading counts. After 11 seconds of an ordinary stage there is no
    /// button, nor after 9 of the download, but there is one at 11. Cancel hands back the event
    /// that was set.
    /// </summary>
    [Fact]
    public void A_long_download_can_be_cancelled()
    {
        VisualDataManager.Instance.AddPreviewData("looks", new EventPreviewVisualDataAsset());
        EventLoadingScreen screen = Open<EventLoadingScreen>();
        var fair = new EventCalendarItem(new EventCalendarItemParams
        {
            eventCalendarItemData = Village.Fair(),
            updateManager = new SceneObject("Main").Add<EngineEventListener>(),
            actionManager = _screens.Bus,
            eventContentManager = null!,
        });
        screen.SetEvent(fair);
        screen.IsEnteringEvent(true);
        IEventCalendarItem? cancelled = null;
        screen.LoadingCancelled += item => cancelled = item;

        screen.SetProgress(5, new Stage("before"));
        _host.Run(TimeSpan.FromSeconds(11));
        Assert.Null(SceneObject.Find("CancelFooter"));
        screen.SetProgress(40, new Download());
        _host.Run(TimeSpan.FromSeconds(9));
        Assert.Null(SceneObject.Find("CancelFooter"));
        _host.Run(TimeSpan.FromSeconds(2));
        _host.Picture("loading_event");
        _host.Tap("Cancel");
        Assert.Equal((fair, "40%", "Packing a picnic"), (cancelled, Text("Percent"), Text("Message")));

        // Once the player has cancelled, a later download of 11 seconds does not bring the button
        // back.
        screen.SetProgress(60, new Stage("after"));
        screen.SetProgress(60, new Download());
        _host.Run(TimeSpan.FromSeconds(11));
        Assert.Null(SceneObject.Find("CancelFooter"));
    }

    [Fact]
    public void The_way_to_the_collections_is_covered_too()
    {
        Open<CollectionsLoadingScreen>().IsEnteringCollections(true);
        _host.Step(3);
        _host.Picture("loading_collections");
        Assert.Equal(("Keepsake Garden", "Rowing across the lake"), (Text("Title/Text"), Text("Message")));
    }

    private static string Text(string name) => SceneObject.Find(name)!.Get<Label>()!.Text;

    /// <summary>
    /// The template has the name of the component's class, so renaming a screen means renaming its
    /// template. The step lets the screen start before its labels are read.
    /// </summary>
    private T Open<T>() where T : Component
    {
        T screen = Lantern.Templates.Get(typeof(T).Name).Create<T>();
        _host.Step();
        return screen;
    }

    /// <summary>
    /// Completes at once, because the tests report the progress themselves.
    /// </summary>
    private class Stage(string name) : LoadingStage(name)
    {
        public override Task LoadAsync(CancellationToken cancellationToken) => Task.CompletedTask;
    }

    /// <summary>
    /// Reports a fixed size and stays in the downloading state for good, so that only the clock
    /// decides when a screen offers to cancel.
    /// </summary>
    private sealed class Download() : Stage("download"), IAssetLoadingStage
    {
        public bool IsDownloading => true;
        public long DownloadingSizeBytes => 3_000_000;
        public float DownloadProgress { get; init; }
        public bool Success => false;
    }
}
