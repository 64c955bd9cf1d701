/*
 * Checks how the places and prizes of an event's leaderboard are shared out, how its rivals'
 * scores grow, and when a rank is paid. The first test works on the reward tiers alone, while the
 * others run a WholeGame that starts with the first regatta and is driven through Festivities.
 * Play brings such a game to the point where only the claim is left: it earns, goes home and
 * returns an hour after the end. Payment is judged by the pearls held before and after a claim.
 */
using System.Net;
using Core.Services.EventLeaderboards;
using Platform.GameServer;
using Veltrane;
using static Core.Services.EventLeaderboards.EventLeaderboardsManager;
using static Tests.Festivities;
using static Tests.Shopping;

namespace Tests.Features.Events;

public class EventLeaderboardTests
{
    /// <summary>
    /// A tier ends at its share of the players, rounded down. Of 3 players, 0.1 and 0.2 reach no
    /// place, 0.5 reaches 1 and 1 reaches 3, hence none, none, 1-1 and 2-3, with picture a going to
    /// the first tier that has a place. A second 0.1 among 10 still shows place 2, which the next
    /// tier covers too.
    /// </summary>
    [Theory]
    [InlineData("0.1 0.2 0.5 1", 10, "1-1a 2-2b 3-5c 6-10d")]
    [InlineData("0.1 0.2 0.5 1", 3, "none none 1-1a 2-3b")]
    [InlineData("0.1 0.2 0.5 1", 1, "none none none 1-1a")]
    [InlineData("0.1 0.1 0.3", 10, "1-1a 2-2b 2-3c")]
    [InlineData("0.7 1", 10, "1-7a 8-10b")]
    [InlineData("0.5 1", 0, "none none")]
    public void Tiers_share_out_the_places_and_the_best_pictures(string shares, int players, string expected)
    {
        EventLeaderboardReward[] tiers =
            [.. shares.Split(' ').Select((share, i) => new EventLeaderboardReward { minLeaderboardRank = float.Parse(share), rewardVisual = $"{(char)('a' + i)}" })];
        // Sharing out for 2 first must leave no trace. It gives the third of four tiers picture a,
        // yet for 10 players that tier has to show c again.
        EventLeaderboardReward.ShareOut(tiers, 2);
        EventLeaderboardReward.ShareOut(tiers, players);
        Assert.Equal(expected, string.Join(' ', tiers.Select(tier => tier.HasPlaces ? $"{tier.absoluteMinRank}-{tier.absoluteMaxRank}{tier.rewardVisual}" : "none")));
    }

    [Fact]
    public void Rivals_grow_steadily_and_every_pull_tells_the_same_story()
    {
        using var game = new WholeGame(day: 6, at: Regatta);
        game.EnterEvent();
        // Keyed by name, so two rivals of the same name would throw here, and a name that is new
        // after a pull throws at before[rival.Key].
        Dictionary<string, double> Scores() =>
            game.Leaderboards.RecalculateLeaderboard().Where(entry => !entry.You).ToDictionary(entry => entry.Name!, entry => entry.ProjectedCurrency);
        Dictionary<string, double> before = Scores();
        Assert.InRange(before.Count, 10, 19);
        Assert.InRange(before.Values.Max(), 0, 5000);

        // The waits add up to 71 hours, which keeps even the last pull inside an event of 72.
        foreach (int hours in (int[])[1, 20, 50])
        {
            game.Restart();
            game.EnterEvent();
            game.Away(TimeSpan.FromHours(hours));
            // Worked out from the data of the last pull, to be compared with the new answer, which
            // may differ by 1% at most.
            Dictionary<string, double> fromTheOldPull = Scores();
            game.Host.Await(game.Leaderboards.PullLeaderboard());
            // A rival earns a little while the answer is under way.
            Assert.All(Scores(), rival =>
            {
                Assert.True(rival.Value > before[rival.Key]);
                Assert.InRange(rival.Value / fromTheOldPull[rival.Key], 1, 1.01);
            });
            before = Scores();
        }
    }

    /// <summary>What the sensible player earns with one visit, with four a day, and with sunny weather besides.</summary>
    [Theory]
    [InlineData(4e10, 11, 20)]
    [InlineData(3e24, 1, 4)]
    [InlineData(7e24, 1, 1)]
    public void A_keen_player_wins_and_an_idle_one_does_not(double earned, int bestRank, int worstRank)
    {
        using var game = new WholeGame(day: 6, at: Regatta);
        Play(game, earned);
        // The rank is read only after this tap. With 10 to 19 rivals, the player included, there
        // are 11 to 20 places, so 11 or worse means the far end of the list.
        game.TapEventButton("Claim");
        Assert.InRange(game.Leaderboards.SaveData.LastKnownRank, bestRank, worstRank);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void What_is_earned_after_the_end_does_not_count(bool isWatched)
    {
        using var game = new WholeGame(day: 6, at: Regatta);
        game.EnterEvent();
        if (isWatched) game.Tap("Friends");
        game.Away(game.UntilTheEventEnds + TimeSpan.FromMinutes(1));
        // Inside the event the same 1e26 brings 40 and 60 pearls, as the tests below show. A
        // minute after the end it must bring none.
        game.Give(game.Stats.GameCurrencyId!, 1e26);
        // Awaited, so that the late score has been sent before the claim asks for the rank.
        game.Host.Await(game.Leaderboards.PushLeaderboard());
        if (isWatched)
        {
            game.Host.Run(6);
            game.Tap("Content/Home");
            game.AwaitContent(inEvent: false);
        }
        else
        {
            game.Restart();
        }

        double pearls = game.Amount(Pearls);
        game.ClaimEvent();
        Assert.Equal(pearls, game.Amount(Pearls));
    }

    [Fact]
    public void A_rank_that_could_not_be_asked_for_is_paid_after_the_next_start()
    {
        using var game = new WholeGame(day: 6, at: Regatta);
        double pearls = game.Amount(Pearls);
        Play(game, 1e26);
        // Added only after Play, so that the event itself runs undisturbed and the pulls fail
        // during the claim. The 40 pearls are paid at once, and the 60 for the rank wait for the
        // restart.
        game.Host.ServerFaults.Add(new ServerFault { Endpoint = "/eventLeaderboards/pull", Times = 9, Status = HttpStatusCode.InternalServerError });
        game.Host.Tolerate("500");
        game.ClaimEvent();
        Assert.Equal(pearls + 40, game.Amount(Pearls));

        game.Restart();
        game.ClaimEvent();
        Assert.Equal(pearls + 40 + 60, game.Amount(Pearls));
        game.TapEventButton("ComingSoon");
    }

    [Fact]
    public void Who_leaves_once_all_is_paid_finds_the_claim_done()
    {
        using var game = new WholeGame(day: 6, at: Regatta);
        double pearls = game.Amount(Pearls);
        Play(game, 1e26);
        game.TapEventButton("Claim");
        game.Host.Run(3);
        game.Press(game.Screens.ActiveModal!.PositiveButton!);
        // Leaves in the middle of the claim's dialogs. Both sums must be there already, and the
        // button must have moved on to the next event.
        game.Restart();
        Assert.Equal(pearls + 40 + 60, game.Amount(Pearls));
        game.TapEventButton("ComingSoon");
    }

    [Fact]
    public void The_next_event_has_a_leaderboard_and_pictures_of_its_own()
    {
        using var game = new WholeGame(day: 6, at: Regatta);
        game.EnterEvent();
        game.Earn(1e26);
        game.GoHome();
        game.Away(TimeSpan.FromDays(7));
        game.ClaimEvent();
        Assert.True(game.Host.RunUntil(() => game.Event is { Id: "ev31_1", PromotionalImageTexture: not null, PopUpBGImageTexture: not null }));
        Assert.Null(game.Leaderboards.GetCurrentLeaderboard());

        // Entered by hand, because EnterEvent would tap the tips away before they can be checked.
        game.TapEventButton("InProgress");
        game.Tap("Enter");
        game.AwaitContent(inEvent: true);
        game.Dialog<UI.Modals.EventTipsModal>();
        Assert.Equal((0, 0), (game.Amount(Ducks), PlayerSaveState.Instance.Root.EventSave.ContentSavedData.milestoneIndex));
        LeaderboardEntry own = game.Leaderboards.RecalculateLeaderboard().Single(entry => entry.You);
        Assert.InRange(own.ProjectedCurrency, 0, 100);
    }

    /// <summary>Earns so much, goes home, and comes back when the event is over.</summary>
    private static void Play(WholeGame game, double earned)
    {
        game.EnterEvent();
        game.Earn(earned);
        game.GoHome();
        // The time left is worked out before the restart, while the event is still the current
        // one.
        game.Restart(game.UntilTheEventEnds + TimeSpan.FromHours(1));
    }
}
