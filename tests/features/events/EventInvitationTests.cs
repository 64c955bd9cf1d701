/*
 * Tests the ways by which a player learns of an event and gets into it: the pop-up after an
 * absence, the card of the event's prize and the tips. The tests set the clock before, during or
 * after the Regatta and check whether the way in is offered. The card tests share
 * TapThePrizesCard, which opens the card's dialog from any state of the town with dialogs that can
 * be closed.
 */
using Core;
using UI;
using UI.Modals;
using UI.Modals.EventModals;
using UI.Screens;
using Veltrane;
using static Tests.Festivities;

namespace Tests.Features.Events;

/// <summary>What leads a player into an event and explains it.</summary>
public class EventInvitationTests
{
    /// <summary>
    /// The game starts nine hours early. After 8 hours the event is still an hour off, so there is
    /// no praise; 2 more hours lead into it. The last absence stops five seconds before the end,
    /// and the further run of 6 seconds passes it, which must take the pop-up away.
    /// </summary>
    [Fact]
    public void The_prize_is_praised_while_there_is_time_to_win_it()
    {
        using var game = new WholeGame(day: 6, at: Regatta.AddHours(-9));
        Assert.False(IsPraisedAfter(TimeSpan.FromHours(8)));
        Assert.True(IsPraisedAfter(TimeSpan.FromHours(2)));
        Assert.True(IsPraisedAfter(game.UntilTheEventEnds - TimeSpan.FromSeconds(5)));
        game.Host.Run(6);
        Assert.False(WelcomeBack.Instance!.ShowingEventPopUp);

        bool IsPraisedAfter(TimeSpan away)
        {
            game.Away(away);
            // The report on the absence is closed first, to make room for the pop-up, which gets a
            // second to appear.
            if (game.Screens.ActiveModal is WelcomeBackModal report) report.Close();
            game.Host.Run(1);
            return WelcomeBack.Instance!.ShowingEventPopUp;
        }
    }

    [Fact]
    public void Who_plays_the_event_already_needs_no_invitation()
    {
        using var game = new WholeGame(day: 6, at: Regatta.AddHours(1));
        // Without a pop-up remembered as seen, the invitation is due, as the next check confirms.
        // That way the visit to the event is what has to turn it off.
        PlayerSaveState.Instance.Root.SharedSave.LastSeenEventPopUpID = "";
        Assert.True(WelcomeBack.Instance!.ShouldShowEventPopUp());
        game.EnterEvent();
        game.GoHome();
        Assert.False(WelcomeBack.Instance!.ShouldShowEventPopUp());
    }

    [Fact]
    public void The_card_of_an_events_prize_leads_into_the_event()
    {
        using var game = new WholeGame(day: 6, at: Regatta);
        TapThePrizesCard(game);
        game.Tap("ConfirmButton", "Enter");
        game.AwaitContent(inEvent: true);

        Assert.IsType<MainScreen>(game.Screens.GetActiveScreen);
    }

    [Fact]
    public void Before_events_open_the_card_of_a_prize_says_when_they_do()
    {
        // Day 3 is too early, though the Regatta itself is on: the card must name day 5 and offer
        // no button.
        using var game = new WholeGame(day: 3, at: Regatta);
        TapThePrizesCard(game);
        game.Look(game.Dialog<CharacterInfoLockedModal>(), "prize_card_before_events");

        Assert.False(game.Sees("ConfirmButton"));
        Assert.Contains(game.Screens.ActiveModal!.GetAllInChildren<Label>(), label => label.Text == "You can join in from day 5 on.");
    }

    /// <summary>
    /// A card that is open when its event ends must lose its button, and a card opened during the
    /// next event must not get one, even though that event is running.
    /// </summary>
    [Fact]
    public void The_card_of_an_events_prize_leads_into_no_other_event()
    {
        using var game = new WholeGame(day: 6, at: Regatta);
        TapThePrizesCard(game);
        Assert.True(game.Sees("ConfirmButton"));

        game.Host.Clock.Advance(game.UntilTheEventEnds + TimeSpan.FromMinutes(1));
        game.Host.Run(2);
        // The report on the time away lies over the card, so it has to go before the card can be
        // checked.
        game.Dialog<WelcomeBackModal>().Close();
        game.Host.Run(1);
        AssertNoWayIn();

        game.Host.Clock.SetUtcNow(KiteDays.AddHours(1));
        game.Host.Run(5);
        Assert.True(game.Event.Running);
        TapThePrizesCard(game);
        AssertNoWayIn();

        void AssertNoWayIn()
        {
            game.Dialog<CharacterInfoLockedModal>();
            Assert.False(game.Sees("ConfirmButton"));
            Assert.Contains(game.Screens.ActiveModal!.GetAllInChildren<Label>(), label => label.Text == "The next event is on its way");
        }
    }

    /// <summary>No event has collectors yet, so the town lends its own.</summary>
    [Fact]
    public void The_tips_end_with_the_collectors_where_there_are_some()
    {
        using var game = new WholeGame(day: 6, at: Regatta);
        // Gives the town collectors, without which the tips would have none to show.
        game.Give("mg01_currency_buckets", 1);
        game.Host.Run(2);
        game.CloseDialogs();
        var tips = game.Show<EventTipsModal>();
        game.Tap("Next", "Next", "Next");
        game.Look(tips, "event_tips_collectors");
        game.Tap("Next");
        // Stops in the middle of the showcase, while the collectors still carry their highlight. A
        // second later it must be gone from the whole scene.
        game.Host.Run(0.7);
        game.Host.Picture("event_tips_showcase");
        Assert.False(game.Sees("Next"));
        Assert.Contains(SceneObject.FindAll<Collector>(), collector => collector.Get<PlotPointHighlightLayerResolver>() is not null);

        game.Host.Run(1);
        game.Dialog<StartEventModal>();
        Assert.Empty(SceneObject.FindAll<PlotPointHighlightLayerResolver>());
    }

    /// <summary>
    /// Closes dialogs, jumps to the card and waits for the movement. By then the active screen must
    /// be the CharacterUpgradeScreen, or the cast fails.
    /// </summary>
    private static void TapThePrizesCard(WholeGame game)
    {
        const string Prize = "mg01_zephyrine_card";
        game.CloseDialogs();
        game.Screens.JumpToCharacterAnchor(Prize);
        game.Host.Run(2);
        game.Press(((CharacterUpgradeScreen)game.Screens.GetActiveScreen!).GetCard(Prize)!.GetInChildren<Button>()!);
        game.Host.Run(0.5);
    }
}
