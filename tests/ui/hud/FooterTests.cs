/*
 * Checks the footer: which buttons open, how they look, what flies into them, and the extras for
 * the free crate, the weather film and the player's name. Most tests build the bars over the model
 * alone, tap objects by name and let time run before they look. The helpers at the end find
 * objects by path and read their text, size or visibility.
 */
using System.Numerics;
using Core;
using Services.Advertising;
using UI;
using UI.Modals;
using UI.Screens;
using Veltrane;

namespace Tests.Ui.Hud;

public sealed class FooterTests
{
    [Fact]
    public void A_locked_button_says_when_it_opens_and_leads_nowhere()
    {
        using var bars = new Bars();
        bars.Host.Tap("People");
        Assert.Equal((GameScreen.Type.MainScreen, "Day 2"), (bars.Screens.CurrentScreen, TextOf("Condition")));

        // Here the event alone tells the footer that the condition is met; the saved flag is not
        // touched by the test.
        ICondition condition = bars.Condition("people");
        var met = bars.Game.Bus.GetEvent<ConditionMetEvent>();
        met.condition = condition;
        bars.Game.Bus.QueueEvent(met, condition);
        // Each pause counts from the tap before. The tap after 0.3 seconds is ignored as part of a
        // double click, while the one after 0.6 seconds leaves the screen again.
        foreach (double pause in new[] { 0, 0.3, 0.6 })
        {
            bars.Host.Run(pause);
            bars.Host.Tap("People");
            // A double click opens it, and no more.
            Assert.Equal(pause < 0.5 ? GameScreen.Type.CharacterScreen : GameScreen.Type.MainScreen, bars.Screens.CurrentScreen);
        }
    }

    [Fact]
    public void An_open_store_lets_people_in_whatever_its_button_looks_like()
    {
        using var bars = new Bars();
        // Open sets the saved flag without sending an event, so the button still looks locked. The
        // tap goes by the condition and not by that look.
        bars.Open("store");
        Assert.False(bars.Footer.StoreButton.Enabled);
        bars.Host.Tap("Store");
        Assert.Equal(GameScreen.Type.StoreScreen, bars.Screens.CurrentScreen);
    }

    [Fact]
    public void The_button_of_the_screen_that_is_shown_stands_out()
    {
        using var bars = new Bars(allOpen: true);
        bars.Host.Tap("Friends");
        // Half a second lets the change of size finish; the exact comparison would fail in the
        // middle of it.
        bars.Host.Run(0.5);
        Assert.Equal((1.2f, 1), (SizeOf("Friends/On/Plate"), SizeOf("Store/On/Plate")));
        bars.Host.Tap("Store");
        bars.Host.Run(0.5);
        Assert.Equal((1, 1.2f), (SizeOf("Friends/On/Plate"), SizeOf("Store/On/Plate")));
        bars.Host.Picture("footer_chosen");
    }

    [Fact]
    public void Cards_fly_into_the_button_behind_which_they_are_found()
    {
        using var bars = new Bars(allOpen: true);
        Earn(bars, CurrencyType.CardBusiness);
        Assert.True(Bumps(bars, "Shops"));
        Earn(bars, CurrencyType.CardCharacter);
        Assert.True(Bumps(bars, "People"));
        bars.Earn(100);
        // Coins belong to neither button, so this call waits for the whole timeout before it
        // returns false.
        Assert.False(Bumps(bars, "Shops", "People"));
    }

    [Fact]
    public void The_free_crate_waits_where_the_store_is_not_shown()
    {
        using var bars = new Bars(allOpen: true);
        SceneObject crate = bars.Footer.CoolerCollectButton.Object;
        Assert.True(crate.Active);
        bars.Host.Tap("FreeCrate");
        bars.Host.Step();
        var store = (StoreScreen)bars.Screens.GetActiveScreen!;
        Assert.Equal((StoreScreen.StoreAnchors.TimerCooler, false), (store.Anchor, crate.Active));

        // Once the reward is claimed, the crate must stay hidden after the next tap on Store too.
        bars.Game.Container.Resolve<EntityStats>().StoreCoolerTimedReward!.Claim();
        bars.Host.Tap("Store");
        Assert.False(crate.Active);
    }

    [Fact]
    public void Sunny_weather_is_offered_while_there_is_a_film_and_counts_down_while_it_lasts()
    {
        // Set inside the callback, which Bars runs in its constructor before the screens are made.
        // The footer therefore finds this manager from the start, and the variable is filled
        // before its first use below.
        Cinema cinema = null!;
        using var bars = new Bars(allOpen: true, game => game.Container.Bind<IAdvertisingManager>(cinema = new Cinema(game.Container)));
        Assert.Equal((false, false, false), Weather());
        cinema.HasFilm = true;
        bars.Host.Run(1.1);
        Assert.Equal((true, true, false), Weather());
        bars.Host.Picture("footer_film");

        TimedBoost boost = bars.Game.Container.Resolve<EntityStats>().VideoMultiplierTimedBoost!;
        // While the boost lasts the button stays, but its badge makes way for the time left.
        boost.IncrementDuration();
        bars.Host.Run(2.1);
        Assert.Equal((true, false, true), Weather());
        string before = TextOf("TimeLeft/Text");
        // More than a minute passes, so the text must differ even if it shows nothing finer than
        // minutes.
        bars.Host.Run(61);
        Assert.NotEqual(before, TextOf("TimeLeft/Text"));
        bars.Host.Picture("footer_sunny");

        static (bool HasFilm, bool Calls, bool CountsDown) Weather() => (IsShown("Weather/Film"), IsShown("Weather/Alert/Badge(Clone)"), IsShown("Weather/TimeLeft"));
    }

    [Fact]
    public void Music_and_sounds_can_be_silenced()
    {
        using var game = new WholeGame();
        game.Host.Tap("Settings");
        game.Host.Run(0.5);
        game.Host.Tap("Music/Mute");
        // Only the music goes silent; the sounds have their own switch.
        Assert.Equal((false, true), (Vuxo.Audio.Sounds.MusicEnabled, Vuxo.Audio.Sounds.SoundsEnabled));
        game.Host.Tap("Close");
        Assert.Null(game.Screens.ActiveModal);
    }

    [Theory]
    [InlineData(4, null)]
    [InlineData(5, "The whole town knows your face by now. Tell them your name, too!")]
    [InlineData(8, "Did you know? You can choose the name that your neighbours read.")]
    public void From_the_fifth_day_on_players_hear_that_they_can_have_a_name(int day, string? text)
    {
        // The first day, as if it came that late.
        var files = ContentPack.Default.List("").Where(file => Path.GetExtension(file) is ".xml" or ".json" or ".csv")
            .ToDictionary(file => file, ContentPack.Default.ReadText);
        // Puts day - 1 other stages in front of the list, so that the first day's stage comes at
        // the wanted place. For day 5 that makes four entries.
        string earlier = string.Concat(Enumerable.Repeat("\"mg01_season002\", ", day - 1));
        files["data/mg01/town.json"] = files["data/mg01/town.json"].Replace("\"stageIds\": [", $"\"stageIds\": [{earlier}");
        using var bars = new Bars(content: new ContentPack(files));
        // Bars does not create the greeter, so the test adds it and marks loading as finished
        // itself.
        new SceneObject("Greeter").Add<WelcomeBack>().Initialize(bars.Game.Container);
        PexilLoader.Instance.IsLoaded = true;

        bars.Host.Run(3);
        // Gives null when no window or another one is open, which is what day 4 expects.
        Assert.Equal(text, (bars.Screens.ActiveModal as CustomNameIntroModal)?.GetInChildren<Label>()!.Text);
    }

    /// <summary>
    /// The first name is looked up among all objects with a component, inactive ones too, and the
    /// first match wins. The rest is a path below it: "Friends/On/Plate" splits into "Friends" and
    /// "On/Plate". An unknown first name throws, and an unknown rest gives null.
    /// </summary>
    private static Node Find(string path)
    {
        string[] names = path.Split('/', 2);
        SceneObject start = SceneObject.FindAll<Component>(inactive: true).Select(component => component.Object).First(found => found.Name == names[0]);
        return names.Length == 1 ? start.Node : start.Node.Find(names[1])!;
    }

    private static string TextOf(string path) => Find(path).Object.Get<Label>()!.Text;

    private static float SizeOf(string path) => Find(path).LocalScale.X;

    /// <summary>
    /// Needs a path with at least one slash. A missing child counts as not shown, which matters for
    /// the badge, as it may not have been created yet.
    /// </summary>
    private static bool IsShown(string path)
    {
        string[] names = path.Split('/', 2);
        return Find(names[0]).Find(names[1]) is { Object.ActiveInTree: true };
    }

    private static void Earn(Bars bars, CurrencyType type)
    {
        // Any card of the type will do, so the first is taken; First throws if the game has none.
        ICurrencyData card = bars.Game.Data.GetAllData<IUpgradeableCurrencyData>().First(card => card.CurrencyType == type);
        bars.Game.Currencies.AddCurrencyAmount(card.id, 5, "test", Vector2.Zero, SprayVisuals.Enabled, ParticleCount.Default);
    }

    /// <summary>Whether something lands on one of the buttons within the next seconds.</summary>
    private static bool Bumps(Bars bars, params string[] buttons)
    {
        bool hasBumped = bars.Host.RunUntil(() => buttons.Any(button => SizeOf($"{button}/On/Plate/Icon") > 1.05f), TimeSpan.FromSeconds(SpriteSprayer.Timeout));
        // Lets the icons settle, so that the next call does not take a late bump for its own.
        bars.Host.Run(2);
        return hasBumped;
    }

    /// <summary>
    /// The interface is listed again so that this class can answer the call itself. Only calls
    /// through IAdvertisingManager get HasFilm; the rest stays with the base class.
    /// </summary>
    private sealed class Cinema(DependencyContainer container)
        : AdvertisingManager(container.Resolve<IActionManager>(), container.Resolve<IEngineEventListener>()), IAdvertisingManager
    {
        public bool HasFilm { get; set; }

        bool IAdvertisingManager.IsRewardedVideoAvailable(bool urgentCheck) => HasFilm;
    }
}
