/*
 * Tests what happens to an event's milestones, rank and progress when it ends, or the clock jumps,
 * while the player is away or in the middle of something. The first two tests run once for each
 * Way of leaving, which Leave turns into steps on the game and its host. Other tests move the
 * host's clock themselves, and often give a known number of ducks so that a reset of the event
 * would show.
 */
using UI.Modals.EventModals;
using static Tests.Festivities;
using static Tests.Shopping;

namespace Tests.Features.Events;

/// <summary>An event ends while nobody looks.</summary>
public class AbsenceTests
{
    /// <summary>
    /// Each value is a separate case in the tests that use Ways. Leave carries them out, and its
    /// default branch serves MinimisesAndThePowerFails, so a value added here without a branch of
    /// its own would be played as that one.
    /// </summary>
    public enum Way
    {
        GoesHome,
        Minimises,
        LetsTheMachineSleep,
        ClosesTheWindow,
        ClosesTheWindowOnTheWayHome,
        LooksElsewhereAndThePowerFails,
        MinimisesAndThePowerFails,
    }

    public static TheoryData<Way> Ways => [.. Enum.GetValues<Way>()];

    /// <summary>The player leaves in the very second in which a stall has begun to earn, and comes back a day after the end.</summary>
    [Theory]
    [MemberData(nameof(Ways))]
    public void Milestones_are_paid_that_the_income_reaches_by_the_end(Way way)
    {
        using var game = new WholeGame(day: 6, at: Regatta);
        game.EnterEvent();
        // Leaves four hours in which the stall can earn. The short run afterwards lets the game
        // take in the jump before the dialogs are closed.
        game.Host.Clock.Advance(game.UntilTheEventEnds - TimeSpan.FromHours(4));
        game.Host.Run(11);
        game.CloseDialogs();
        game.AutomateFirstShop(customers: 25, price: 4000);
        Leave(game, way, game.UntilTheEventEnds + TimeSpan.FromDays(1));

        // Rewards are asked for as of the event's end, not as of now, a day later. Exactly one
        // milestone must have been reached.
        int paid = game.Event.EventSettings.GetRewards(game.Event.EndTimestampInMilliseconds).Length;
        Assert.Equal(1, paid);
    }

    /// <summary>Most of it is earned in the last second, when the server has just been told of the rest.</summary>
    [Theory]
    [MemberData(nameof(Ways))]
    public void All_that_was_earned_counts_for_the_rank(Way way)
    {
        using var game = new WholeGame(day: 6, at: Regatta);
        double pearls = game.Amount(Pearls);
        game.EnterEvent();
        game.Earn(1e23);
        // The server knows only of the first 1e23 when the far larger 1e26 is added. The 40 + 60
        // pearls are paid only if the later sum reaches the ranking as well.
        game.Host.Await(game.Leaderboards.PushLeaderboard());
        game.Give(game.Stats.GameCurrencyId!, 1e26);
        Leave(game, way, game.UntilTheEventEnds + TimeSpan.FromDays(1));

        game.ClaimEvent();
        Assert.Equal(pearls + 40 + 60, game.Amount(Pearls));
    }

    /// <summary>
    /// The time left is shorter than or about as long as the way in, so the event ends during the
    /// entry or just after it.
    /// </summary>
    [Theory]
    [InlineData(0.01)]
    [InlineData(0.3)]
    [InlineData(1)]
    public void Who_joins_in_the_last_second_is_home_again_when_it_has_passed(double secondsLeft)
    {
        using var game = new WholeGame(day: 6, at: Regatta);
        game.Host.Tolerate("Was ended, but no rewards to claim");
        game.Host.Clock.Advance(game.UntilTheEventEnds - TimeSpan.FromMinutes(1));
        game.Host.Run(3);
        game.TapEventButton("InProgress");
        // Runs up to the chosen moment with the invitation already open, so that only the tap on
        // Enter remains.
        game.Host.Run(game.UntilTheEventEnds.TotalSeconds - secondsLeft);
        game.Host.Tap("Enter");
        game.Host.Run(10);
        // Both outcomes are allowed: the player may have got in, and then leaves through the
        // closing dialog, or may never have left the town.
        if (game.Stats.IsInEvent) GoHomeFromWhatIsOver(game);
        game.AwaitContent(inEvent: false);
        Assert.Empty(game.Host.Dialogs);
    }

    [Fact]
    public void An_invitation_that_was_left_open_goes_when_another_event_has_come()
    {
        using var game = new WholeGame(day: 6, at: Regatta);
        game.TapEventButton("InProgress");
        game.Dialog<EventEnterMainModal>();
        game.Away(TimeSpan.FromDays(3.5));
        game.Tap("Panel/Close");
        game.Host.Run(2);
        Assert.Null(game.Screens.ActiveModal);
    }

    [Fact]
    public void A_claim_that_is_open_while_the_clock_is_set_right_leaves_the_event_as_it_is()
    {
        using var game = new WholeGame(day: 6, at: Regatta);
        game.EnterEvent();
        // The ducks mark this event's progress. If they are still 100 at the end, the opened claim
        // has not reset it.
        game.Give(Ducks, 100);
        game.Earn(1e26);
        game.GoHome();
        DateTimeOffset now = game.Host.Clock.GetUtcNow();
        game.Away(game.UntilTheEventEnds + TimeSpan.FromHours(1));
        game.TapEventButton("Claim");
        game.Host.Run(3);
        double pearls = game.Amount(Pearls);
        // Puts the clock back before the event's end while the claim is open. The tap on Claim
        // must then pay nothing.
        game.Host.Clock.SetUtcNow(now);
        game.Host.Run(1);
        game.Tap("Content/Claim");
        Assert.Equal(pearls, game.Amount(Pearls));
        game.EnterEvent();
        Assert.Equal(100, game.Amount(Ducks));
    }

    [Fact]
    public void A_milestone_that_is_reached_while_the_clock_is_ahead_is_paid()
    {
        using var game = new WholeGame(day: 6, at: Regatta);
        game.EnterEvent();
        DateTimeOffset now = game.Host.Clock.GetUtcNow();
        // The milestone is reached while the date is far past the event's end. It must still count
        // once the clock is right again and the event ends properly.
        game.Host.Clock.SetUtcNow(now.AddYears(1));
        game.Host.Run(1);
        game.Give(game.Stats.GameCurrencyId!, 5000);
        game.Host.Clock.SetUtcNow(now);
        game.Host.Run(1);
        game.Restart(game.UntilTheEventEnds + TimeSpan.FromHours(1));
        int paid = game.Event.EventSettings.GetRewards(game.Event.EndTimestampInMilliseconds).Length;
        Assert.Equal(1, paid);
    }

    /// <summary>The wrong date lies in the Kite Days.</summary>
    [Fact]
    public void A_start_with_a_clock_that_is_behind_costs_no_progress()
    {
        using var game = new WholeGame(day: 6, at: Regatta.AddDays(14));
        game.EnterEvent();
        game.Give(Ducks, 100);
        DateTimeOffset now = game.Host.Clock.GetUtcNow();
        // The game is shut down before the clock changes, so it meets the wrong date only when it
        // starts.
        game.Host.Dispose();
        // Two starts, because the second one loads what the first has saved under the wrong date.
        for (int starts = 0; starts < 2; starts++)
        {
            game.Host.Clock.SetUtcNow(KiteDays.AddHours(1));
            game.Restart();
            Assert.Equal("mi04_0", game.Event.Id);
            game.Host.Dispose();
        }
        game.Host.Clock.SetUtcNow(now);
        game.Restart();
        game.EnterEvent();
        Assert.Equal(100, game.Amount(Ducks));
    }

    [Fact]
    public void Each_event_begins_anew_also_when_it_is_an_earlier_one()
    {
        // Plays a later event first and then goes back a week, so a different event, ev31_0, is
        // running. It may not take over the ducks of the later one.
        using var game = new WholeGame(day: 6, at: Regatta.AddDays(7));
        game.EnterEvent();
        game.Give(Ducks, 100);
        game.Host.Dispose();
        game.Host.Clock.SetUtcNow(Regatta.AddHours(1));
        game.Restart();
        game.EnterEvent();
        Assert.Equal(("ev31_0", 0), (game.Event.Id, game.Amount(Ducks)));
    }

    /// <summary>
    /// Leaves the event in the given way and returns with the player in town or the game restarted.
    /// Cases that return have gone home or restarted; those that break come back to an event that
    /// is over and still have to go home.
    /// </summary>
    private static void Leave(WholeGame game, Way way, TimeSpan away)
    {
        switch (way)
        {
            case Way.GoesHome:
                game.GoHome();
                game.Away(away);
                return;
            case Way.Minimises:
                game.Away(away);
                break;
            case Way.LetsTheMachineSleep:
                // Only the clock moves on; the game is neither paused nor told that it lost the
                // focus.
                game.Host.Clock.Advance(away);
                game.Host.Run(1);
                break;
            case Way.ClosesTheWindow:
                game.Restart(away);
                return;
            case Way.ClosesTheWindowOnTheWayHome:
                game.TapEventButton("Exit");
                game.Host.Tap("Leave");
                // Half a second after confirming, the way home has begun, and the restart cuts it
                // short.
                game.Host.Run(0.5);
                game.Restart(away);
                return;
            case Way.LooksElsewhereAndThePowerFails:
                game.Host.Focus(false);
                game.Host.Run(1);
                game.Restart(away, killed: true);
                return;
            default:
                game.Host.Pause();
                game.Host.Run(1);
                game.Restart(away, killed: true);
                return;
        }
        GoHomeFromWhatIsOver(game);
    }

    /// <summary>
    /// Expects the dialog that an ended event shows to a player who is still in it, and waits until
    /// the town's content is loaded.
    /// </summary>
    private static void GoHomeFromWhatIsOver(WholeGame game)
    {
        game.Dialog<EventCompleteModal>();
        game.Tap("Content/Home");
        game.AwaitContent(inEvent: false);
    }
}
