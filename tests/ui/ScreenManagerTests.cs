/*
 * Tests how ScreenManager queues dialogs, switches screens, and takes down and rebuilds what it
 * made. The constructor swaps the game's templates for a handful of tiny ones, opens a town and
 * initializes the manager from its container, so each test starts on the main screen with no
 * dialog open. The tests then show dialogs or screens and compare ActiveModal, the Active flags of
 * the objects and, through Facts, the keys sent to the crash log. The host is stepped where an
 * effect comes only with a later frame.
 */
using Core;
using Core.Logging;
using Platform.CrashReports;
using Tests.Model.Economy;
using UI.Modals;
using UI.Screens;
using Veltrane;
using Vuxo.Audio;

namespace Tests.Ui;

public sealed class ScreenManagerTests : IDisposable
{
    private readonly GameHost _host = new();
    private readonly Facts _facts = new();
    private readonly Town _town;
    private readonly ScreenManager _screens;

    public ScreenManagerTests()
    {
        // Set first, so that keys written while the town and the manager start up land in _facts
        // too.
        ProcessState.Set(new CrashReporter { CrashLog = _facts });
        // Values with # name an object in the same template, those with @ another template.
        // SocialScreen has no Item and OffersPendingModal no template, and tests below rely on
        // both gaps.
        TemplateLibrary.Current = new TemplateLibrary(new ContentPack(new Dictionary<string, string>
        {
            ["templates/Screens.xml"] = """
                <Object world="true">
                  <ScreenManager modalCanvas="#Dialogs" highPriorityCanvas="#Urgent" inputBlocker="#Blocker" headerScreen="@Header"
                    soundOpenScreen="screen_open" soundCloseScreen="screen_close" soundOpenModal="dialog_open" soundCloseModal="dialog_close">
                    <spawnableScreens>
                      <Item screenType="MainScreen" screenPrefab="@Town" />
                      <Item screenType="StoreScreen" screenPrefab="@Store" />
                      <Item screenType="RenovateScreen" screenPrefab="@Ruin" />
                    </spawnableScreens>
                  </ScreenManager>
                  <Object name="Dialogs"><Canvas /><Object name="Blocker" active="false"><Canvas /></Object></Object>
                  <Object name="Urgent"><Canvas /></Object>
                </Object>
                """,
            ["templates/Collections.xml"] = """
                <Object world="true">
                  <CollectionsScreenManager modalCanvas="#Dialogs" highPriorityCanvas="#Dialogs" inputBlocker="#Dialogs" soundOpenModal="dialog_open" />
                  <Object name="Dialogs"><Canvas /></Object>
                </Object>
                """,
            ["templates/Town.xml"] = "<Object><MainScreen /></Object>",
            ["templates/Store.xml"] = "<Object><BareStore /></Object>",
            ["templates/Ruin.xml"] = "<Object><Ruin /></Object>",
            ["templates/Header.xml"] = "<Object><BareHeader /></Object>",
            ["templates/Letter.xml"] = """<Object><Letter /><Object name="Veil" /><Object name="Panel" /></Object>""",
            ["templates/Alarm.xml"] = """<Object><Alarm priority="High" /></Object>""",
            ["templates/Leaflet.xml"] = """<Object><Leaflet priority="Low" hidesGame="true" /></Object>""",
            ["templates/Poster.xml"] = """<Object><Poster hidesGame="true" allowMultipleInstances="false" /></Object>""",
        }));
        _town = _host.NewTown().Open();
        _town.Container.Bind<ISharedContent>(new SharedContent(Town.Author<SharedContentData>(new { id = "shared" })));
        _town.Container.Resolve<ActionLayer>().Initialize(_town.Container);
        PexilLoader.Instance.CurrentStage = _town.Stage;
        _town.Container.Resolve<EntityStats>().Initialize(_town.Container);
        _screens = _town.Container.Resolve<ScreenManager>();
        _host.Await(_screens.Initialize(_town.Container, default));
    }

    public void Dispose() => _host.Dispose();

    [Fact]
    public void Dialogs_are_shown_by_priority_and_then_in_turn()
    {
        Letter first = Open<Letter>(), second = Open<Letter>();
        Leaflet leaflet = Open<Leaflet>();
        // Within one priority only the front letter is visible, and the Low leaflet waits behind
        // both letters. The High alarm below becomes ActiveModal but leaves the letter under it
        // visible.
        Assert.Equal((true, false, false), (first.Object.Active, second.Object.Active, leaflet.Object.Active));

        Alarm alarm = Open<Alarm>();
        Assert.Equal((alarm, true), (_screens.ActiveModal, first.Object.Active));
        Assert.Equal("Alarm, Letter, Letter, Leaflet, ", _facts["ActiveModals"]);

        alarm.Close();
        Assert.Equal(first, _screens.ActiveModal);
        first.Close();
        Assert.Equal(second, _screens.ActiveModal);
        second.Close();
        // The header stays although the leaflet's template sets hidesGame. The Poster, which has
        // the same attribute but not the Low priority, does take the header away.
        Assert.Equal((leaflet, true), (_screens.ActiveModal, _screens.HeaderScreen!.Object.Active));
        leaflet.Close();
        Assert.Equal((null, false, ""), (_screens.ActiveModal, _screens.AreModalsQueued, _facts["ActiveModals"]));
    }

    [Fact]
    public void Dialogs_that_open_together_are_heard_once()
    {
        SoundClip opening = Sounds.TryGetSoundEntryFromCurrentBank("dialog_open")!.Clip!;
        int Heard() => SceneObject.FindAll<PooledAudioSource>().Count(source => source.Clip == opening);

        Open<Letter>();
        Open<Alarm>();
        _host.Step();
        Open<Alarm>();
        // Three dialogs opened within one step make one sound. After another 0.12 seconds the next
        // is heard again, and the first source still holds its clip, hence two.
        Assert.Equal(1, Heard());
        _host.Run(TimeSpan.FromSeconds(0.12));
        Open<Alarm>();
        Assert.Equal(2, Heard());
    }

    [Fact]
    public void A_forced_dialog_sends_the_one_before_to_the_end_of_its_queue()
    {
        // Forcing puts the new letter in front and moves the one that was shown behind those
        // waiting, so the order becomes forced, second, first.
        Letter first = Open<Letter>(), second = Open<Letter>(), forced = _screens.ShowModal<Letter>(forceToTopOfQueue: true)!;
        Assert.Equal((forced, false), (_screens.ActiveModal, first.Object.Active));
        forced.Close();
        Assert.Equal(second, _screens.ActiveModal);
        second.Close();
        Assert.Equal(first, _screens.ActiveModal);
    }

    [Fact]
    public void Closing_a_dialog_that_waits_changes_nothing_else()
    {
        Letter first = Open<Letter>();
        Poster poster = _screens.ShowModal<Poster>(forceToTopOfQueue: true)!;
        Assert.False(_screens.HeaderScreen!.Object.Active);
        // The letter lies under the poster, which hides the header, so closing it must not bring
        // the header back. That happens when the poster closes and the queue is empty.
        first.Close();
        Assert.Equal((poster, false), (_screens.ActiveModal, _screens.HeaderScreen.Object.Active));
        poster.Close();
        Assert.Equal((false, true), (_screens.AreModalsQueued, _screens.HeaderScreen.Object.Active));
    }

    [Fact]
    public void Some_dialogs_exist_only_once_and_some_not_at_all()
    {
        Poster poster = Open<Poster>();
        // The Poster's template sets allowMultipleInstances to false, so a second request gives
        // back the open one, while each letter is a new object.
        Assert.Same(poster, Open<Poster>());
        Assert.NotSame(Open<Letter>(), Open<Letter>());
        // With no template to make it from, a dialog isn't ready, and showing it gives null
        // instead of an exception.
        Assert.Equal((true, false), (_screens.ModalReady<Poster>(), _screens.ModalReady<OffersPendingModal>()));
        Assert.Null(_screens.ShowModal<OffersPendingModal>(forceToTopOfQueue: true));
    }

    [Fact]
    public void One_screen_is_shown_at_a_time()
    {
        List<string> heard = [];
        _screens.OnScreenChange += type => heard.Add($"{type}");
        // Both events write to one list, so its order also proves that ActionLayer speaks before
        // the manager at each change.
        _town.Container.Resolve<ActionLayer>().OnScreenChanged += change => heard.Add($"{change.PrevScreenType} > {change.ScreenObject?.GetType().Name}");

        _screens.JumpToStoreAnchor(StoreScreen.StoreAnchors.Coolers);
        var store = (StoreScreen)_screens.GetActiveScreen!;
        // The store is up at once, but its anchor is set only by the next step.
        Assert.Equal(((StoreScreen.StoreAnchors?)null, false), (store.Anchor, _screens.GetScreen(GameScreen.Type.MainScreen).Object.Active));
        _host.Step();
        Assert.Equal((StoreScreen.StoreAnchors.Coolers, "StoreScreen"), (store.Anchor, _facts["CurrentScreen"]));
        Assert.False(_screens.IsClearMainScreen());

        _screens.CurrentScreen = GameScreen.Type.SocialScreen;
        // Without an Item for SocialScreen the store is hidden and nothing takes its place, which
        // is why the ActionLayer's last line ends after the arrow.
        Assert.Equal((null, false), (_screens.GetActiveScreen, store.Object.Active));
        Assert.Equal(["MainScreen > BareStore", "StoreScreen", "StoreScreen > ", "SocialScreen"], heard);
    }

    [Fact]
    public void A_screen_that_cannot_be_made_covers_no_other()
    {
        _host.Expect("The roof is gone");
        _screens.CurrentScreen = GameScreen.Type.RenovateScreen;
        _host.Step();
        // Searched among inactive objects too, so a half-made screen that was merely hidden would
        // be found.
        Assert.Null(SceneObject.FindAny<Ruin>(inactive: true));
        _screens.CurrentScreen = GameScreen.Type.MainScreen;
        Assert.True(_screens.GetActiveScreen!.Object.Active);
    }

    [Fact]
    public void A_clean_up_leaves_nothing_of_the_game_and_the_next_start_makes_it_anew()
    {
        Letter shown = Open<Letter>(), waiting = Open<Letter>();
        HeaderScreen header = _screens.HeaderScreen!;
        // The manager didn't make this object, yet Cleanup has to remove it; what marks it is the
        // Room tag.
        new SceneObject("Bakery").Tag = "Room";
        _screens.Cleanup();
        _host.Step();
        Assert.Equal((false, false, false), (shown.Exists(), waiting.Exists(), header.Exists()));
        Assert.Equal((false, false, null), (_screens.Initialized, _screens.AreModalsQueued, SceneObject.Find("Bakery")));

        // The same instance is initialized again, so Cleanup must leave it fit for another start,
        // with no old dialog ahead of the new letter.
        _host.Await(_screens.Initialize(_town.Container, default));
        Assert.True(_screens.Initialized);
        Assert.Equal(Open<Letter>(), _screens.ActiveModal);
    }

    [Fact]
    public void The_collections_only_have_dialogs()
    {
        var collections = Lantern.Templates.Get("Collections").Create<CollectionsScreenManager>();
        Assert.Null(collections.ShowModal<Letter>(forceToTopOfQueue: false));
        _host.Await(collections.Initialize(_town.Container, default));
        // Initialized reads false here even after Initialize, so it doesn't tell whether this
        // manager can show dialogs. The request made before Initialize has left nothing in the
        // queue.
        Assert.Equal((false, true), (collections.Initialized, collections.IsClearMainScreen()));
        collections.ShowModal<Letter>(forceToTopOfQueue: false);
        Assert.False(collections.IsClearMainScreen());
    }

    [Fact]
    public void A_dialog_pops_in_whenever_it_comes_up()
    {
        Letter letter = Open<Letter>();
        Node panel = letter.Node.Find("Panel")!;
        Assert.Equal((0.5f, 0.5f), (letter.Get<Fader>()!.Alpha, panel.LocalScale.X));
        _host.Step(2);
        Assert.Equal(0.875f, panel.LocalScale.X);

        Letter other = _screens.ShowModal<Letter>(forceToTopOfQueue: true)!;
        other.Close();
        // Coming up again starts the pop from half size once more. It lasts 24 steps: after 23 the
        // scale isn't yet 1, after the next it is, and the Fader is gone.
        Assert.Equal(0.5f, panel.LocalScale.X);
        _host.Step(23);
        Assert.NotEqual(1, panel.LocalScale.X);
        _host.Step();
        Assert.Equal((1, null), (panel.LocalScale.X, letter.Get<Fader>()));
    }

    [Fact]
    public void A_dialog_closes_once_whatever_its_listeners_do()
    {
        int closed = 0;
        Letter letter = Open<Letter>();
        // The throwing listener is added first, so the count shows that later ones are still
        // called. The second Close must not raise the event again, or closed would be 2.
        letter.OnClose += () => throw new InvalidOperationException("The envelope is torn");
        letter.OnClose += () => closed++;
        _host.Expect("The envelope is torn");
        letter.Close();
        letter.Close();
        _host.Step();
        Assert.Equal((1, false), (closed, letter.Exists()));
    }

    /// <summary>
    /// Joins the queue without pushing ahead. The result is taken as not null, so T needs a
    /// template in the constructor's library.
    /// </summary>
    private T Open<T>() where T : Modal => _screens.ShowModal<T>(forceToTopOfQueue: false)!;

    /// <summary>
    /// The four dialogs add nothing to Modal; what sets them apart is in their templates. Alarm is
    /// High, Leaflet is Low, Poster exists once, and Letter sets no attributes but has a Panel to
    /// pop in.
    /// </summary>
    public class Letter : Modal;

    public class Alarm : Modal;

    public class Leaflet : Modal;

    public class Poster : Modal;

    public class Ruin : GameScreen
    {
        public override void Initialize(DependencyContainer container) => throw new InvalidOperationException("The roof is gone");
    }

    /// <summary>A header that shows nothing.</summary>
    public class BareStore : StoreScreen
    {
        /// <summary>
        /// None of these overrides calls its base, so StoreScreen's own versions don't run on an
        /// object that has nothing but this component. Inherited members such as Anchor still work.
        /// </summary>
        public override void Initialize(DependencyContainer container) { }

        public override void Refresh() { }

        protected override void OnEnabled() { }

        protected override void OnDisabled() { }

        protected override void OnDestroyed() { }
    }

    public class BareHeader : HeaderScreen
    {
        public override void Initialize(DependencyContainer container)
        {
        }
    }

    /// <summary>What the crash reports would say.</summary>
    private sealed class Facts : Dictionary<string, string>, ICrashLog
    {
        public bool CollectionEnabled { get; set; }

        public void Log(string line)
        {
        }

        /// <summary>
        /// Overwrites the earlier value, so a test reads the latest state; Log and LogException
        /// drop what they get.
        /// </summary>
        public void SetCustomKey(string key, string value) => this[key] = value;

        public void LogException(Exception exception)
        {
        }
    }
}
