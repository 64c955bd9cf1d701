using UI.Modals;
using UI.Modals.EventModals;
using UI.Screens;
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
        game.Host.Picture("event_tray_soon");
        game.AutomateFirstShop();

        game.Away(TimeSpan.FromMinutes(11));
        game.Host.Run(1);
        game.Tap("Panel/Close");
        game.Host.Run(1.5);
        game.Look(game.Dialog<EventPopUpModal>(), "event_pop_up");
        game.Tap("Confirm");
        game.TapEventButton("InProgress");
        game.Look(game.Dialog<EventEnterMainModal>(), "event_enter");
        game.Host.Tap("Enter");
        game.Host.RunUntil(() => SceneObject.FindAny<EventLoadingScreen>() is not null);
        game.Host.Step();
        game.Host.Picture("event_loading");
        game.AwaitContent(inEvent: true);

        for (int page = 0; game.Screens.ActiveModal is EventTipsModal tips; page++)
        {
            game.Look(tips, "event_tips_" + page);
            game.Tap("Next");
        }
        game.Look(game.Dialog<StartEventModal>(), "event_start");
        game.Tap("Go");
        game.CloseDialogs();
        game.AutomateFirstShop();
        game.Give(Ducks, 100);
        game.Earn(0);
        game.Host.Picture("event_town");

        game.Host.Run(31);
        game.Screens.CurrentScreen = GameScreen.Type.SocialScreen;
        game.Host.Run(1.5);
        game.Look(game.Screens.GetActiveScreen!, "event_leaderboard");
        game.Tap("Prizes");
        game.Look(game.Dialog<EventLeaderboardRewardsModal>(), "event_leaderboard_prizes");
        game.Tap("Panel/Close");
        game.Screens.CurrentScreen = GameScreen.Type.MainScreen;
        game.GoHome();
        game.Host.Picture("event_home_again");
        game.EnterEvent();

        game.Away(game.UntilTheEventEnds + TimeSpan.FromHours(1));
        while (game.Screens.ActiveModal is { } other and not EventCompleteModal) other.Close();
        game.Host.Run(1);
        game.Look(game.Dialog<EventCompleteModal>(), "event_complete");
        game.Tap("Home");
        game.AwaitContent(inEvent: false);

        game.TapEventButton("Claim");
        game.Host.Run(2.5);
        game.Look(game.Dialog<EventClaimRewardsModal>(), "event_claim");
        game.Tap("Panel/Content/Claim");
        game.Host.Picture("event_claimed");
        game.Tap("Panel/Content/Claim");
        game.Host.Run(1);
        game.Look(game.Dialog<EventClaimLeaderboardRankingModal>(), "event_results");
        game.Tap("Content/Prizes");
        game.Look(game.Dialog<EventClaimLeaderboardRewardsModal>(), "event_rank_prize");
        game.Tap("Collect");
        game.Host.Picture("event_after");
        Assert.True(game.Amount(Pearls) > 0);
    }
}
