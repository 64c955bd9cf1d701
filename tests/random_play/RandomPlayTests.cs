/*
 * Plays a late game with seeded random taps and checks that the listed screens and endings turn
 * up, and that leaving the game loses nothing saved and pays nothing twice. Both tests run inside
 * Play, which builds the game, hands out one Random, and at the end must still find the way back
 * to town. That one generator drives the day, the hand and the taps, so a seed repeats a run only
 * while the order of draws stays the same.
 */
using Tests.Tools;
using Tests.Tools.Playthrough;
using Tests.Tutorials;
using Veltrane;
using Xunit.Sdk;

namespace Tests.RandomPlay;

/// <summary>A late day with every feature on, tapped at random. To hunt for faults, set RANDOM_PLAY_SEEDS to a range, such as 100-199.</summary>
public class RandomPlayTests
{
    private const int LeastTurns = 300, MostTurns = 6000;

    private static readonly DateTimeOffset AfterEventAndPass = Festivities.Regatta.AddDays(6.5);

    private static readonly string[] Places =
    [
        "MainScreen", "RenovateScreen", "CharacterScreen", "StoreScreen", "SocialScreen", "GamePassScreen", "Garden", "SettingsModal",
        "EventMainScreen", "EventRenovateScreen", "EventCharacterScreen", "EventStoreScreen", "EventSocialScreen",
    ];

    private static readonly string[] Endings = ["EventClaimRewardsModal", "GamePassEndScreenModal", "WelcomeBackModal"];

    /// <summary>
    /// 100-199 gives Range(100, 100), both ends included; unset, or not split into exactly two
    /// parts, it falls back to seeds 1 and 2.
    /// </summary>
    public static TheoryData<int> Seeds => Environment.GetEnvironmentVariable("RANDOM_PLAY_SEEDS")?.Split('-') is [var first, var last]
        ? [.. Enumerable.Range(int.Parse(first), int.Parse(last) - int.Parse(first) + 1)]
        : [1, 2];

    [Theory]
    [MemberData(nameof(Seeds))]
    public void Whatever_is_tapped_every_screen_is_reached_without_an_error_or_a_dead_end(int seed) => Play(seed, (game, hand, luck) =>
    {
        var player = new RandomPlayer(game, hand, luck);
        TapUntilSeen(Places);
        ReachTheDaysGoals(game, hand, luck);
        // The difference to the clock's present time lands the restart on that date, however long
        // the tapping took.
        game.Restart(AfterEventAndPass - game.Host.Clock.GetUtcNow());
        TapUntilSeen([.. Endings, game.Stats.CurrentContent!.nextStageId!]);

        void TapUntilSeen(string[] places)
        {
            // At least 300 turns are played even if all has been seen, and at most 6000; Seen is
            // kept from the first call to the second.
            for (int turn = 0; turn < LeastTurns || (turn < MostTurns && !player.Seen.IsSupersetOf(places)); turn++)
            {
                player.TakeTurn();
                if (game.Host.HasQuit) game.Restart();
            }
            Assert.Empty(places.Except(player.Seen));
        }
    });

    [Theory]
    [MemberData(nameof(Seeds))]
    public void However_and_wherever_the_player_leaves_nothing_saved_is_lost_and_nothing_is_paid_twice(int seed) => Play(seed, (game, hand, luck) =>
    {
        var ledger = new Ledger();
        (var player, var leavings) = (new RandomPlayer(game, hand, luck), new Leavings(game, hand, ledger));
        ledger.Listen();
        // Twelve leavings, each way twice, in an order drawn from the seed.
        Leavings.Way[] ways = [.. Enum.GetValues<Leavings.Way>(), .. Enum.GetValues<Leavings.Way>()];
        luck.Shuffle(ways);
        foreach ((int index, Leavings.Way way) in ways.Index())
        {
            if (index == ways.Length / 2)
            {
                ReachTheDaysGoals(game, hand, luck);
                // Goes through leavings and not the game itself, so that the ledger is cut back to
                // the save and gets a new clerk.
                leavings.Restart();
            }
            // From 0 to 99 turns, then on until loading is over; only Kill may strike during
            // loading, since it is measured against the file.
            for (int turns = luck.Next(100); turns > 0 || (way != Leavings.Way.Kill && Replies.IsLoading); turns--)
            {
                player.TakeTurn();
                // A reboot that was asked for shows only then.
                if (turns <= 1) game.Host.Step(3);
                if (game.Host.HasQuit) leavings.Restart();
            }
            // From a second to four days: events and passes end meanwhile.
            leavings.Leave(way, TimeSpan.FromSeconds(Math.Pow(10, Math.Sqrt(luck.NextDouble()) * 5.5)));
        }
    });

    internal static void Play(int seed, Action<WholeGame, Hand, Random> play)
    {
        var luck = new Random(seed);
        using WholeGame game = LateGame(day: luck.Next(11, 24));
        var hand = new Hand(game, luck);
        try
        {
            play(game, hand, luck);
            new Replies(game, hand, luck).GoToTown();
        }
        catch (Exception failure)
        {
            // A game that failed while it ended has nothing more to show.
            if (Host.Current == game.Host) game.Host.Picture($"random_play_{seed}");
            // The hand's last notes make up the message, and the failure itself stays as the inner
            // exception.
            throw new XunitException($"After:\n{string.Join('\n', hand.Last)}", failure);
        }
    }

    /// <summary>From the next start on, the evening can begin.</summary>
    private static void ReachTheDaysGoals(WholeGame game, Hand hand, Random luck)
    {
        new EventVisits(game, hand, new Replies(game, hand, luck), new Experiences()).ComeHome();
        IStage day = game.Stats.CurrentStage!;
        // One past the last index means done: with three goals, 0 to 2, the index becomes 3.
        foreach ((int slot, var goals) in day.stageData.goalDataSequences.Index()) day.stageSavedData.goalSequenceSavedData[slot]!.GoalIndex = goals.goalIds.Length;
    }

    /// <summary>The regatta and a pass are running, a prize waits for its plot, and there is enough to buy anything.</summary>
    private static WholeGame LateGame(int day)
    {
        var game = new WholeGame(day, tutorials: true, offers: true, at: Festivities.Regatta.AddHours(1));
        game.SkipTutorials();
        SaveProgram.OpenEveryShop(game);
        game.Give("mg01_keepsake_kite", 1);
        game.Give(Shopping.Pearls, 3000);
        game.Give(Shopping.Lanterns, 3000);
        game.Restart();
        return game;
    }
}
