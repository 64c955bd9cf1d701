using Core;
using Tests.Tools.Playthrough;
using UI;
using UI.Modals;
using UI.Screens;
using Veltrane;

namespace Tests.RandomPlay;

/// <summary>Whatever was true when it was drawn has to be true when it is read. RANDOM_PLAY_SEEDS hunts for more.</summary>
public class FreshStartTests
{
    private const int Rounds = 2, TurnsPerRound = 100, TapsPerScreen = 6, MostTries = 5;

    private static readonly TimeSpan BothLooks = TimeSpan.FromMinutes(1), LongestCelebration = TimeSpan.FromSeconds(35);

    private static readonly (string Tab, GameScreen.Type Screen)[] Screens =
    [
        ("", GameScreen.Type.MainScreen), ("Shops", GameScreen.Type.RenovateScreen), ("People", GameScreen.Type.CharacterScreen),
        ("Store", GameScreen.Type.StoreScreen), ("Friends", GameScreen.Type.SocialScreen),
    ];

    public static TheoryData<int> Seeds => RandomPlayTests.Seeds;

    [Theory]
    [MemberData(nameof(Seeds))]
    public void The_town_and_each_tab_say_what_the_same_save_says_after_a_start(int seed) => RandomPlayTests.Play(seed, (game, hand, luck) =>
    {
        var player = new RandomPlayer(game, hand, luck);
        var tour = new Tour(game, hand, luck);
        List<string> differences = [];
        for (int round = 0; round < Rounds; round++)
        {
            for (int turn = 0; turn < TurnsPerRound; turn++)
            {
                player.TakeTurn();
                if (game.Host.HasQuit) game.Restart();
            }
            tour.ComeHome();
            // So many that the running income doesn't show.
            game.Give(Possessions.Coins, 1e200);
            game.Away(SomeTime(luck));
            tour.ComeHome();
            // The header counts what a shop has won only when that shop has celebrated it.
            hand.Wait(LongestCelebration.TotalSeconds);
            tour.SeeOutWhatEnds();
            // It would come with the start, and give the prize that the island calls for its plot.
            CollectionsMap.Saved.HasSeenCollectionsIntro = true;
            // Looking at something takes its mark away.
            tour.Read();
            var before = tour.Read();
            game.Restart();
            tour.ComeHome();
            differences.AddRange(tour.Read().SelectMany(screen => Reading.Differences(before[screen.Key], screen.Value)));
        }
        Assert.True(differences.Count == 0, string.Join("\n", differences));
    });

    [Theory]
    [MemberData(nameof(Seeds))]
    public void A_dialog_that_was_left_open_says_what_it_says_when_opened_anew(int seed) => RandomPlayTests.Play(seed, (game, hand, luck) =>
    {
        var tour = new Tour(game, hand, luck);
        List<string> differences = [];
        foreach (var screen in Screens)
        {
            for (int i = 0; i < TapsPerScreen; i++)
            {
                tour.GoTo(screen);
                string[] buttons = [.. Hand.Buttons.Where(Hand.Reaches).Select(button => button.Object.Path).Where(path => !path.Contains("/Tabs/"))];
                string button = luck.GetItems(buttons, 1)[0];
                if (Open(button) is not { } dialog) continue;
                hand.Wait(luck.Next(60));
                if (luck.Next(2) == 0) game.Away(SomeTime(luck));
                hand.Wait(1);
                tour.SeeOutWhatEnds();
                // What it was about may be over, and what pays comes only once.
                if (game.Screens.ActiveModal != dialog || dialog is GoalCompleteModal) continue;
                var before = Reading.Of(dialog.Object);
                tour.GoTo(screen);
                if (Open(button) is { } again && again.GetType() == dialog.GetType()) differences.AddRange(Reading.Differences(before, Reading.Of(again.Object)));
            }
        }
        Assert.True(differences.Count == 0, string.Join("\n", differences));

        Modal? Open(string button)
        {
            if (!hand.Tap(button)) return null;
            hand.Wait(1);
            return game.Sheet is null ? game.Screens.ActiveModal : null;
        }
    });

    [Theory]
    [MemberData(nameof(Seeds))]
    public void A_screen_that_was_left_open_says_what_it_says_when_opened_anew(int seed) => RandomPlayTests.Play(seed, (game, hand, luck) =>
    {
        var tour = new Tour(game, hand, luck);
        List<string> differences = [];
        game.Give(Possessions.Coins, 1e200);
        tour.Read();
        foreach (var screen in Screens)
        {
            tour.GoTo(screen);
            game.Away(SomeTime(luck));
            // What greets the player has its say first.
            hand.Wait(5);
            tour.SeeOutWhatEnds();
            if (game.Screens.ActiveModal is not null) tour.GoTo(screen);
            var before = tour.ReadOne(screen);
            tour.GoTo(screen == Screens[0] ? Screens[1] : Screens[0]);
            differences.AddRange(Reading.Differences(before, tour.ReadOne(screen)));
        }
        Assert.True(differences.Count == 0, string.Join("\n", differences));
    });

    /// <summary>From a second to two days.</summary>
    private static TimeSpan SomeTime(Random luck) => TimeSpan.FromSeconds(Math.Pow(10, luck.NextDouble() * 5.2));

    /// <summary>Goes from screen to screen without buying or accepting anything.</summary>
    private sealed class Tour(WholeGame game, Hand hand, Random luck)
    {
        private readonly Replies _replies = new(game, hand, luck) { SaysNo = true };

        public void ComeHome() => new EventVisits(game, hand, _replies, new Experiences()).ComeHome();

        public void GoTo((string Tab, GameScreen.Type Type) screen)
        {
            if (screen.Tab == "") _replies.GoToTown();
            // An introduction on the way may lead elsewhere.
            else Assert.True(Enumerable.Range(0, MostTries).Any(_ => _replies.Open(screen.Tab, screen.Type)), $"{screen.Type} can't be reached");
        }

        /// <summary>The cards on the shelf, the weather and the like may be over at a second look.</summary>
        public void SeeOutWhatEnds()
        {
            ITimerService timers = PexilLoader.Instance.DependencyContainer!.Resolve<ITimerService>();
            bool isEnding = timers.subscriptions.Values.Any(timer =>
                timer.listener is TimedCurrencySet or TimedReward or TimedBoost or TradeService && timer.endTime - timers.now < BothLooks);
            if (isEnding) hand.Wait(BothLooks.TotalSeconds);
        }

        public Dictionary<string, List<string>> Read() => Screens.ToDictionary(screen => screen.Tab, ReadOne);

        public List<string> ReadOne((string Tab, GameScreen.Type Type) screen)
        {
            do
            {
                GoTo(screen);
                // The player's choice, which lasts until the program ends.
                SceneObject.FindAny<SeasonFilterScreen>()?.SetAllSeasonToggle(false);
                hand.Wait(0.5);
            }
            while (game.Screens.ActiveModal is not null);
            return Reading.Now;
        }
    }
}
