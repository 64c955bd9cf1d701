/*
 * Tests which event the calendar holds and which state it reports while the clock moves, newer
 * records arrive or rewards are claimed too early. The tests pass records from Village.Fair to
 * SetCalendarItem and, where time matters, advance the clock and step the host before they look at
 * the result.
 */
using Veltrane;

namespace Tests.Model.Content;

public class EventCalendarTests
{
    [Fact]
    public void A_record_that_comes_too_early_waits_for_the_first_content()
    {
        using var host = new GameHost();
        var game = host.NewGame(Village.Data);
        game.Calendar.SetCalendarItem(new EventCalendarItemData { contentInfo = { id = "old" } });
        game.Calendar.SetCalendarItem(Village.Fair());
        // Nothing is playing yet, so both records only wait, and the later one takes the place of
        // the first. Clearing doesn't drop it: the fair is there once the content plays.
        game.Calendar.ClearCalendarItem();
        Assert.False(game.Calendar.HasCalendarEventItem);
        game.Play(Village.Main);
        Assert.Equal("fair", game.Calendar.CurrentEventCalendarItem!.ContentInfo.id);
    }

    [Fact]
    public void An_event_follows_the_clock_and_the_flags_of_its_record()
    {
        using var host = new GameHost();
        Game game = host.NewGame(Village.Data).Play(Village.Main);
        List<string> heard = [];
        game.Bus.SubscribeEventListener<EventCalendarItemStateChangedEvent>(changed => heard.Add($"{changed.currentState}"));
        game.Bus.SubscribeEventListener<EventCalendarItemEndedEvent>(_ => heard.Add("end"));
        game.Bus.SubscribeEventListener<EventCalendarItemSetEvent>(_ => heard.Add("set"));
        EventCalendarItemData fair = Village.Fair(hours: 3);
        // The start moves an hour ahead while the end stays three hours from now, so the event
        // runs for two hours.
        fair.startTimestamp += 3600;
        game.Calendar.SetCalendarItem(fair);
        host.Clock.Advance(TimeSpan.FromHours(1));
        host.Step(2);
        Assert.Equal(["ComingSoon", "set", "Running"], heard);

        // With both flags set, paused wins.
        Tell(paused: true, cancelled: true);
        Tell(paused: false, cancelled: false);
        Tell(paused: false, cancelled: true);
        // Cancelling can be taken back: the event runs again.
        Tell(paused: false, cancelled: false);
        Assert.Equal(["Paused", "Running", "Cancelled", "end", "Running"], heard[3..]);

        host.Clock.Advance(TimeSpan.FromHours(2));
        host.Step(2);
        game.Calendar.CurrentEventCalendarItem!.Hide();
        // A hidden event stays hidden, so this adds nothing to the list.
        Tell(paused: true, cancelled: false);
        Assert.Equal(["Ended", "end", "Hidden"], heard[8..]);

        // Sends a new record with the times of the first, so that only the flags differ.
        void Tell(bool paused, bool cancelled)
        {
            EventCalendarItemData newer = Village.Fair();
            (newer.paused, newer.cancelled) = (paused, cancelled);
            (newer.startTimestamp, newer.endTimestamp) = (fair.startTimestamp, fair.endTimestamp);
            game.Calendar.SetCalendarItem(newer);
        }
    }

    [Fact]
    public void An_event_that_has_been_replaced_is_not_heard_of_again()
    {
        using var host = new GameHost();
        Game game = host.NewGame(Village.Data).Play(Village.Main);
        game.Calendar.SetCalendarItem(Village.Fair(hours: 1));
        EventCalendarItemData market = Village.Fair();
        market.contentInfo.id = "market";
        game.Calendar.SetCalendarItem(market);
        // Subscribed after the replacement, so only an end that comes later fails the test. The
        // fair's one hour is over when the clock moves by two.
        game.Bus.SubscribeEventListener<EventCalendarItemEndedEvent>(_ => Assert.Fail("Only the market is on."));
        host.Clock.Advance(TimeSpan.FromHours(2));
        host.Step(2);
        Assert.True(game.Calendar.CurrentEventCalendarItem!.Running);
    }

    [Fact]
    public void Rewards_that_are_not_due_are_refused_with_a_report()
    {
        using var host = new GameHost();
        Game game = host.NewGame(Village.Data).Play(Village.Main);
        game.Calendar.SetCalendarItem(Village.Fair());
        IEventCalendarItem fair = game.Calendar.CurrentEventCalendarItem!;
        host.Expect($"Could not claim event rewards ev01 {fair.EndTimestampInMilliseconds}");
        fair.ClaimRewards();
        Assert.True(fair.Running);
        host.Expect("Could not claim 0 rewards while in Content mg01");
        fair.EventSettings.ClaimRewards("mg01", fair.EndTimestampInMilliseconds);
        // Neither of the refused claims may have changed what the player holds.
        Assert.Equal(3, game.Held("gems"));
    }
}
