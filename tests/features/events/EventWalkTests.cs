/*
 * Walks through whole events as a player would, from the announcement to the claim, and takes
 * pictures of the screens on the way. Time passes by Away while the game runs and by Restart while
 * it is closed, and the amounts noted before are compared with those after the claim. The regatta
 * stands for an event with a leaderboard and the Kite Days for one without. Other tests follow
 * what surrounds an event: the town's earnings meanwhile, presents, the introduction for newcomers
 * and the currency's picture in texts.
 */
using Services.StoreService;
using Tests.Tutorials;
using UI.Modals;
using UI.Modals.EventModals;
using UI.Screens;
using Veltrane;
using static Tests.Festivities;
using static Tests.Shopping;

namespace Tests.Features.Events;

public class EventWalkTests
{
    [Fact]
    public void An_event_is_announced_played_and_claimed_and_the_next_one_follows()
    {
        using var game = new WholeGame(day: 6, at: Regatta.AddMinutes(-10));
        game.TapEventButton("ComingSoon");
        game.Look(game.Dialog<EventComingSoonModal>(), "event_coming_soon");
        game.Tap("Fine");
        // Gives the town an income, so that there is a welcome to close after the time away.
        game.AutomateFirstShop();

        // From 10 minutes before the start to 1 minute after it, so the event begins while the
        // player is away.
        game.Away(TimeSpan.FromMinutes(11));
        game.Tap("Panel/Close");
        game.Host.Run(1);
        game.Look(game.Dialog<EventPopUpModal>(), "event_pop_up");
        game.Tap("Confirm");
        game.TapEventButton("InProgress");
        game.Look(game.Dialog<EventEnterMainModal>(), "event_enter");
        game.Host.Tap("Enter");
        // Stops as soon as the loading screen exists, since AwaitContent would wait until it is
        // gone.
        game.Host.RunUntil(() => SceneObject.FindAny<EventLoadingScreen>() is not null);
        game.Host.Step();
        game.Host.Picture("event_loading");
        game.AwaitContent(inEvent: true);

        // The active dialog is asked for again at each turn, so the loop ends by itself when the
        // last Next closes the tips, however many pages there are.
        for (int page = 0; game.Screens.ActiveModal is EventTipsModal tips; page++)
        {
            game.Look(tips, "event_tips_" + page);
            game.Tap("Next");
        }
        game.Look(game.Dialog<StartEventModal>(), "event_start");
        game.Tap("Go");
        // An odd number, to settle what becomes of the half: 101 ducks are worth 50.5 lanterns,
        // and 50 are paid.
        game.Give(Ducks, 101);
        game.Earn(600_000);
        game.Host.Picture("event_town");
        Assert.Contains("/2.0B", game.Text("Bar/Amount"));

        game.Away(TimeSpan.FromMinutes(30));
        game.CloseDialogs();
        game.Tap("Friends");
        game.Host.Run(1);
        game.Look(game.Screens.GetActiveScreen!, "event_leaderboard");
        game.Tap("Prizes");
        game.Look(game.Dialog<EventLeaderboardRewardsModal>(), "event_leaderboard_prizes");
        game.Tap("Panel/Close", "Column/Close");

        game.GoHome();
        game.Dialog<WelcomeBackModal>();
        game.EnterEvent();
        // Neither the visit to the town nor the second entry may change the ducks.
        Assert.Equal(101, game.Amount(Ducks));

        game.Away(game.UntilTheEventEnds + TimeSpan.FromHours(1));
        game.Host.Run(1);
        game.Look(game.Dialog<EventCompleteModal>(), "event_complete");
        Assert.Equal("Over", game.Text("Time/Over"));
        game.Tap("Content/Home");
        game.AwaitContent(inEvent: false);

        (double lanterns, double pearls) = (game.Amount(Lanterns), game.Amount(Pearls));
        game.TapEventButton("Claim");
        game.Host.Run(2.5);
        game.Look(game.Dialog<EventClaimRewardsModal>(), "event_claim");
        game.Tap("Content/Claim", "Content/Claim");
        game.Host.Run(1);
        game.Look(game.Dialog<EventClaimLeaderboardRankingModal>(), "event_results");
        game.Tap("Content/Prizes");
        game.Look(game.Dialog<EventClaimLeaderboardRewardsModal>(), "event_rank_prize");
        game.Host.Run(4);
        // Read before the prize is collected: the display has the 50 lanterns for the ducks by
        // then, and goes up by the other 40 only with Collect.
        string shown = game.Text("Lanterns/Amount");
        game.Tap("Collect");
        Assert.Equal(($"{lanterns + 50}", $"{lanterns + 50 + 40}"), (shown, game.Text("Lanterns/Amount")));

        // Two milestones, half a lantern for each duck, and the last place of somebody who opened no stall.
        Assert.Equal((lanterns + 50 + 40, pearls + 5, 1), (game.Amount(Lanterns), game.Amount(Pearls), game.Amount("mg01_keepsake_duck")));
        game.TapEventButton("ComingSoon");
        Assert.Equal("The Kite Days", game.Text("Panel/Title"));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Ending_the_program_at_each_step_pays_everything_once(bool killed)
    {
        using var game = new WholeGame(day: 6, at: Regatta.AddMinutes(-10));
        (double lanterns, double pearls) = (game.Amount(Lanterns), game.Amount(Pearls));
        game.Restart(TimeSpan.FromMinutes(11));
        game.EnterEvent();
        game.Host.Tolerate("/eventLeaderboards/push");
        // Comes right after the first entry, before anything is earned, so the event has to be
        // found in progress again.
        game.Restart(killed: killed);
        game.EnterEvent();
        game.Give(Ducks, 100);
        game.Earn(1e26);
        game.Restart();
        game.EnterEvent();
        game.GoHome();
        // The regatta ends on its third day, so this is day 12 after its start. The second regatta
        // has passed unplayed, and the second Kite Days, from day 11 to 13, are running. The old
        // claim must still be open.
        game.Restart(game.UntilTheEventEnds + TimeSpan.FromDays(9), killed);

        game.TapEventButton("Claim");
        // Ends the program with the claim open but nothing accepted, so the button has to offer
        // the claim once more.
        game.Restart(killed: killed);
        game.TapEventButton("Claim");
        game.Tap("Content/Claim");
        // All is paid by now, and only the save is left to be cleared.
        game.Restart(killed: killed, prepare: () => game.Host.Tolerate("Was ended, but no rewards to claim"));
        game.Host.Run(2);
        // The claim may or may not be offered again, depending on whether the save was cleared in
        // time. Either way the sums below must come out the same.
        if (game.Sees("Event/Views/Claim")) game.ClaimEvent();
        game.Restart();

        // The 50 lanterns are for the 100 ducks. A step that was paid twice or lost would show in
        // one of the two sums.
        Assert.Equal((lanterns + 900 + 50 + 600, pearls + 40 + 60), (game.Amount(Lanterns), game.Amount(Pearls)));
        Assert.True(game.Stats.GetCurrency("mg01_zephyrine_card")!.obtained);
        game.TapEventButton("InProgress");
        Assert.Equal("mi04_1", game.Event.Id);
    }

    [Fact]
    public void The_town_is_paid_for_the_time_spent_in_the_event()
    {
        using var game = new WholeGame(day: 6, at: Regatta);
        IGenerator shop = game.AutomateFirstShop();
        // A payout of 100 every 4 seconds makes 25 a second, or 180,000 in the two hours away.
        double perSecond = shop.payout / shop.speed;
        DateTimeOffset since = Clock.UtcNow;
        game.EnterEvent();
        game.Away(TimeSpan.FromHours(2));
        game.GoHome();

        double expected = perSecond * (Clock.UtcNow - since).TotalSeconds;
        // Compares all the money held and not a gain, so what was left after buying the shop has
        // to fit into the 1% as well.
        Assert.InRange(game.Stats.GameCurrency!.Get(), expected * 0.99, expected * 1.01);
    }

    [Fact]
    public void The_weekday_event_has_its_own_looks_and_no_leaderboard()
    {
        using var game = new WholeGame(day: 6, at: KiteDays, language: "DE");
        game.TapEventButton("InProgress");
        game.Look(game.Dialog<EventEnterModal>(), "kites_enter");
        Assert.Equal("Die Drachentage", game.Text("Panel/Title"));
        game.Tap("Enter");
        game.AwaitContent(inEvent: true);
        game.Tap("Panel/Close");
        game.Look(game.Dialog<StartMiniEventModal>(), "kites_start");
        game.Tap("Go");
        game.Earn(1e20);
        game.Host.Picture("kites_closed");
        // The 1e20 earned above pays for the whole row, so that the pictures of the hill show each
        // stall open.
        foreach (IGenerator stall in game.Stats.StageGenerators) stall.Buy();
        game.CloseDialogs();
        game.Host.Run(2);
        foreach (float height in (float[])[0, 0.5f, 1])
        {
            SceneObject.Find("Town")!.Get<ScrollView>()!.VerticalPosition = height;
            game.Host.Run(0.2);
            game.Host.Picture($"kites_hill_{height}");
        }
        game.Tap("Shops");
        game.Look(game.Screens.GetActiveScreen!, "kites_shops");
        Assert.Equal("gust", SceneObject.Find("Income/Icon")!.Get<Picture>()!.Sprite!.Name);
        game.Look(game.OpenMarket(), "kites_market");
        game.Tap("Friends");
        // Without a leaderboard the friends' screen must not offer the event's tab.
        Assert.False(game.Sees("EventTab"));
        game.Look(game.Screens.GetActiveScreen!, "kites_friends");
        Assert.False(game.Sees("Foot/Bonus"));
        game.Tap("Column/Close");
        game.TapEventButton("Exit");
        game.Look(game.Dialog<EventExitModal>(), "kites_exit");

        // Restarts from inside the event, with the question about leaving still open.
        game.Restart(game.UntilTheEventEnds + TimeSpan.FromHours(1));
        double pearls = game.Amount(Pearls);
        game.ClaimEvent();
        // The 30 pearls are the whole gain, as there is no rank to be paid.
        Assert.Equal(pearls + 30, game.Amount(Pearls));
        game.TapEventButton("ComingSoon");
        Assert.Equal("ev31_1", game.Event.Id);
    }

    [Theory]
    [InlineData(0, "ev01_promo_start")]
    [InlineData(4, "mi04_promo_start")]
    public void Each_event_gives_its_present_for_the_third_milestone_anew(int startDay, string id)
    {
        using var game = new WholeGame(day: 6, at: Regatta.AddDays(startDay), offers: true);
        // Looked up at each call, because a restart comes between the two rounds and a kept
        // promotion would belong to the game before it.
        Promotion Present() => game.Get<PromotionsManager>().Promotions[id];
        void EarnIt()
        {
            game.EnterEvent();
            Assert.False(Present().Available);
            // Given directly and not through Earn, as the present must be there at once, without
            // waiting for the display.
            game.Give(game.Stats.GameCurrencyId!, 1e26);
            Assert.True(Present().Available);
        }

        EarnIt();
        game.Restart(game.UntilTheEventEnds + TimeSpan.FromHours(1));
        game.ClaimEvent();
        // Goes to the same event a week later. For the regatta, claimed an hour after its three
        // days, that is a leap of about 3 days and 23 hours.
        game.Restart(Regatta.AddDays(startDay + 7) - game.Host.Clock.GetUtcNow());
        // Begins by checking that the present is not available, so one left over from the first
        // round would fail.
        EarnIt();
    }

    [Fact]
    public void A_newcomer_is_shown_the_way_in_once()
    {
        using var game = new WholeGame(day: 5, at: Regatta, tutorials: true);
        void FollowTheHand(string picture)
        {
            Assert.True(game.Host.RunUntil(() => game.Screens.ActiveModal is EventIntroModal), "Nothing is pointed at");
            game.Host.Run(1.2);
            game.Host.Picture(picture);
            // The tap has to do what the hand points at: no other tap here opens the event's
            // dialog or enters.
            game.Tap("Anywhere");
        }

        game.SkipTutorials();
        FollowTheHand("event_intro_button");
        FollowTheHand("event_intro_enter");
        game.AwaitContent(inEvent: true);
        FollowTheHand("event_intro_tips");
        game.Dialog<EventTipsModal>();
        game.Tap("Next", "Next", "Go");

        game.GoHome();
        game.SkipTutorials();
        // Leaves time for the introduction to come back, so that its absence means something.
        game.Host.Run(2);
        Assert.IsNotType<EventIntroModal>(game.Screens.ActiveModal);
    }

    [Fact]
    public void Texts_show_the_events_currency_there_and_the_towns_again_at_home()
    {
        InlineSprites? given = null;
        using var game = new WholeGame(day: 6, at: Regatta, prepare: () =>
        {
            VisualDataManager looks = VisualDataManager.Instance;
            // Passes each request on unchanged and keeps what was last handed out for this one
            // name, so that the test can look at the sprite behind the text.
            TextSprites.Source = (hash, name) => name == "Icon_Quisp" ? given = looks.OnSpriteRequest(hash, name) : looks.OnSpriteRequest(hash, name);
        });
        game.EnterEvent();
        SceneObject.Find("UpgradeMode/Label")!.Get<Label>()!.Text = Localization.SpriteTag.Of("Icon_Quisp");
        game.Host.Picture("event_inline_sprite");
        Assert.Equal("rubber_duck", given!.Sprites[0].Name);
        game.GoHome();
        // The label is not set again: the sprite handed out for the text must have changed with
        // the place.
        Assert.Equal("lantern", given.Sprites[0].Name);
    }
}
