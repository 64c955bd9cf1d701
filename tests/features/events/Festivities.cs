using Core;
using Core.Services.EventLeaderboards;
using UI.Modals;
using UI.Modals.EventModals;
using UI.Screens;
using Veltrane;

namespace Tests;

/// <summary>What tests of timed events do again and again, by taps.</summary>
internal static class Festivities
{
    public const string Ducks = "ev01_currency_soft";

    /// <summary>When the first Bathtub Regatta begins. It lasts three days.</summary>
    public static readonly DateTimeOffset Regatta = new(2026, 2, 6, 16, 0, 0, TimeSpan.Zero);

    /// <summary>When the Kite Days after it begin. They last two days.</summary>
    public static readonly DateTimeOffset KiteDays = Regatta.AddDays(4);

    extension(WholeGame game)
    {
        public IEventCalendarItem Event => game.Get<IEventCalendar>().CurrentEventCalendarItem!;

        public EventLeaderboardsManager Leaderboards => game.Get<EventLeaderboardsManager>();

        public TimeSpan UntilTheEventEnds => DateTimeOffset.FromUnixTimeSeconds(game.Event.EndTimestamp) - Clock.UtcNow;

        /// <summary>Taps the event's button, once it shows this view.</summary>
        public void TapEventButton(string view)
        {
            Assert.True(game.Host.RunUntil(() => game.Sees("Event/Views/" + view)), $"The event's button doesn't show {view}");
            do game.CloseDialogs();
            while (game.Screens.ActiveModal is not null);
            game.Tap("Event/Views/" + view);
        }

        public void AwaitContent(bool inEvent)
        {
            Assert.True(
                game.Host.RunUntil(() => PexilLoader.Instance.IsLoaded && game.Stats.IsInEvent == inEvent && SceneObject.FindAny<EventLoadingScreen>() is null),
                "The switch didn't end");
            game.Host.Run(1);
        }

        /// <summary>Goes into the running event, and past what is said there.</summary>
        public void EnterEvent()
        {
            game.TapEventButton("InProgress");
            game.Tap("Enter");
            game.AwaitContent(inEvent: true);
            if (game.Screens.ActiveModal is EventTipsModal) game.Tap("Panel/Close", "Go");
            game.CloseDialogs();
        }

        /// <summary>Leaves open what greets the player in town.</summary>
        public void GoHome()
        {
            game.TapEventButton("Exit");
            game.Dialog<EventExitModal>();
            game.Tap("Leave");
            game.AwaitContent(inEvent: false);
        }

        /// <summary>Earns so much in the event, and waits until the display has shown what that reaches.</summary>
        public void Earn(double amount)
        {
            game.Give(game.Stats.GameCurrencyId!, amount);
            game.CloseDialogs();
            EventContentSavedData saved = PlayerSaveState.Instance.Root.EventSave.ContentSavedData;
            Assert.True(game.Host.RunUntil(() => saved.displayedMilestoneIndex == saved.milestoneIndex, TimeSpan.FromMinutes(1)), "The display doesn't catch up");
            game.Host.Run(2);
        }

        /// <summary>Goes through the dialogs of the claim, for as far as they come.</summary>
        public void ClaimEvent()
        {
            game.TapEventButton("Claim");
            while (game.Screens.ActiveModal is FramedEventModal { PositiveButton: { } button })
            {
                Assert.True(game.Host.RunUntil(() => button.Interactable, TimeSpan.FromMinutes(1)), "The claim doesn't go on");
                game.Press(button);
            }
        }
    }
}
