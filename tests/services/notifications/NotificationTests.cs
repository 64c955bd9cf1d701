/*
 * Plays whole games to check which notifications are planned when the player leaves, and what
 * becomes of them on return. Agreed taps its way through both permissions; after that the tests
 * move focus and clock through game.Host. Two records are compared: Device.Waiting, the notes
 * waiting at the device, and Followed, the types in the manager's saved state. Losing focus fills
 * the device and regaining it empties the device again, so the order of Focus, time and checks
 * matters.
 */
using Localization;
using Platform.Notifications;
using Services.Notifications;
using UI.Modals;
using UI.Screens;
using Veltrane;

namespace Tests.Services.Notifications;

public class NotificationTests
{
    private static LocalNotifications Device => (LocalNotifications)ZuvirevizurozasManager.Service;

    /// <summary>
    /// Loads the saved state at each use, so a check sees what was stored last and not an earlier
    /// copy.
    /// </summary>
    private static IEnumerable<Zuvirevizuroza> Followed => ZuvirevizurozaManagerState.Load().Select(notification => notification.Type);

    private static double Now => TimerUtil.ToTimestamp(Clock.UtcNow);

    [Fact]
    public void A_player_who_agrees_is_called_back_for_the_crate_and_led_to_it()
    {
        using WholeGame game = Agreed();
        game.Host.Focus(false);
        game.Host.Pause();
        game.Host.Run(1);
        // The time passes while the game is paused and out of focus. The crate's note falls due
        // within these 4.1 hours and is on the sheet when the player is back.
        game.Host.Clock.Advance(TimeSpan.FromHours(4.1));
        game.Host.Run(1);
        game.Host.Resume();
        game.Host.Focus(true);
        game.Host.Run(1);
        game.Host.Picture("notification");
        Assert.Equal("The ferry is in", game.Sheet!.Title.Phrase);
        Assert.True(game.Host.CallsForAttention > 0);

        // Accepting the note has to do three things: close the sheet, open the store and drop the
        // note from both records.
        game.Tap("SheetChoice0");
        Assert.Null(game.Sheet);
        Assert.Equal(GameScreen.Type.StoreScreen, game.Screens.CurrentScreen);
        Assert.DoesNotContain(Zuvirevizuroza.DayCoolerReady, Followed);
        Assert.Empty(Device.Waiting);
    }

    [Fact]
    public void Nothing_piles_up_with_changes_of_windows_or_a_start_anew()
    {
        using WholeGame game = Agreed();
        game.Host.Focus(false);
        game.Host.Step();
        // Sorted, as the later comparison is about which types are followed and not about their
        // order.
        Zuvirevizuroza[] first = [.. Followed.Order()];
        Assert.Contains(Zuvirevizuroza.LapsedNotificationDay3, first);
        game.Host.Focus(true);
        // Starts the game anew without ending the process. A note added twice, here or in one of
        // the ten rounds below, would make the lists longer than first.
        Scenes.Load("scene_loading");
        game.Host.Run(0.2);
        game.Host.AwaitGame();
        for (int i = 0; i < 10; i++)
        {
            game.Host.Focus(true);
            Assert.Empty(Device.Waiting);
            game.Host.Focus(false);
        }
        Assert.Equal(first, Followed.Order());
        Assert.Equal(first.Length, Device.Waiting.Count);

        // After 2.5 days the earlier notes have fallen due and only the one for the third day is
        // still ahead. The changes of focus below show that leaving plans notes again.
        game.Restart(TimeSpan.FromDays(2.5));
        Assert.Equal([Zuvirevizuroza.LapsedNotificationDay3], Followed);
        Assert.Null(game.Sheet);
        game.Host.Focus(false);
        game.Host.Focus(true);
        Assert.Empty(Device.Waiting);
        game.Host.Focus(false);
        Assert.NotEmpty(Device.Waiting);
    }

    [Fact]
    public void The_town_still_calls_a_player_who_leaves_from_inside_an_event()
    {
        using WholeGame game = Agreed(day: 6, at: Festivities.Regatta);
        game.Host.Focus(false);
        game.Host.Focus(true);
        game.EnterEvent();
        for (int i = 0; i < 2; i++)
        {
            game.Host.Focus(true);
            Assert.Empty(Device.Waiting);
            game.Host.Focus(false);
            // Exactly one on each round: the town's note is planned from inside the event too, and
            // isn't doubled by leaving twice.
            Assert.Single(Device.Waiting, waiting => waiting.Title == "The ferry is in");
        }
        Assert.Equal("mg01", ZuvirevizurozaManagerState.Load().Single(notification => notification.Type == Zuvirevizuroza.DayCoolerReady).ContentID);
    }

    [Fact]
    public void The_tills_hold_what_their_note_promises_though_the_sunshine_ends_meanwhile()
    {
        using WholeGame game = Agreed();
        game.AutomateFirstShop();
        // The boost is running when the note is written and ends during the day away. A promise
        // that counted on it for the whole time would differ from the bonus in the dialog.
        game.Stats.VideoMultiplierTimedBoost!.IncrementDuration();
        game.Host.Focus(false);
        string promise = ZuvirevizurozaManagerState.Load().Single(note => note.Type == Zuvirevizuroza.MaxOfflineEarningsReached).Message;
        game.Away(TimeSpan.FromDays(1));
        Assert.StartsWith(Translator.AbbreviateNumberShort(game.Dialog<WelcomeBackModal>().BonusAmount), promise);
    }

    [Fact]
    public void The_next_morning_in_an_event_nobody_is_promised_yesterdays_coins()
    {
        using WholeGame game = Agreed(day: 6, at: Festivities.Regatta);
        game.AutomateFirstShop();
        game.Host.Focus(false);
        game.Host.Focus(true);
        // Makes sure that the note existed on the first day; without this, its absence at the end
        // would prove nothing.
        Assert.Contains(Zuvirevizuroza.MaxOfflineEarningsReached, Followed);
        game.EndTheDay();
        game.PlayEvening();
        // This time no shop is automated before leaving, so yesterday's entry must neither stay
        // nor be renewed.
        game.EnterEvent();
        game.Host.Focus(false);
        Assert.DoesNotContain(Zuvirevizuroza.MaxOfflineEarningsReached, Followed);
    }

    [Fact]
    public void Every_type_can_be_scheduled_but_not_for_now_or_the_past()
    {
        using WholeGame game = Agreed();
        var notifications = game.Get<IZuvirevizurozasManager>();
        // Despite three refusals by the device, each type gets a state back, and the device ends
        // up only one note short of what is followed.
        Device.Refusals = 3;
        Assert.All(Enum.GetValues<Zuvirevizuroza>(), type => Assert.NotNull(Schedule(type, 60)));
        Assert.Equal(Followed.Count() - 1, Device.Waiting.Count);
        // Too short a delay is turned down quietly with null, while a time in the past is the
        // caller's mistake and throws.
        Assert.Null(Schedule(Zuvirevizuroza.AutomationAlert, 5));
        Assert.Throws<ArgumentException>(() => Schedule(Zuvirevizuroza.AutomationAlert, -60));

        // With the player here, one that falls due only ends.
        game.Host.Run(16);
        Assert.Equal((14, null), (Followed.Count(), game.Sheet));

        // The delay is added to the present timestamp, so a negative one lies in the past.
        ZuvirevizurozaState? Schedule(Zuvirevizuroza type, double delay) => notifications.ScheduleNotification("Title", "Text", Now + delay, type, allowShortDelay: false);
    }

    [Fact]
    public void Later_means_three_days_then_seven_then_fourteen_and_a_denial_is_final()
    {
        using var game = new WholeGame(day: 4);
        // The second 14 shows that the wait grows no further after the third refusal.
        foreach (int days in (int[])[3, 7, 14, 14])
        {
            game.Screens.ShowModal<NotificationPrePromptModal>(forceToTopOfQueue: true);
            game.Host.Run(0.5);
            game.Tap("Later");
            // Stops a tenth of a day early, for instance at 2.9 of 3 days, where the answer must
            // still be no; Away then covers the rest.
            game.Host.Clock.Advance(TimeSpan.FromDays(days - 0.1));
            Assert.False(NotificationPrePromptModal.ShouldPromptNotification());
            game.Away(TimeSpan.FromDays(0.1));
            game.CloseDialogs();
        }
        // The device's question, closed without an answer, comes again as well.
        game.Show<NotificationPrePromptModal>();
        game.Tap("Yes", "SheetClose");
        Assert.False(NotificationPrePromptModal.ShouldPromptNotification());
        game.Away(TimeSpan.FromDays(14));
        game.CloseDialogs();
        Assert.True(NotificationPrePromptModal.ShouldPromptNotification());

        game.Show<NotificationPrePromptModal>();
        // The second choice is the denial. From then on the manager isn't ready, so leaving the
        // game puts nothing on the device.
        game.Tap("Yes", "SheetChoice1");
        game.Host.Focus(false);
        Assert.False(NotificationPrePromptModal.ShouldPromptNotification() || game.Get<IZuvirevizurozasManager>().Ready);
        Assert.Empty(Device.Waiting);
    }

    [Fact]
    public void A_damaged_list_counts_as_empty()
    {
        using var game = new WholeGame();
        // This text can't be parsed. Loading must report that and give an empty list instead of
        // throwing.
        Preferences.SetText(ZuvirevizurozaManagerState.StateKey, "{ no");
        game.Host.Expect("Error loading Zuvirevizuroza state");
        Assert.Empty(Followed);
    }

    /// <summary>By taps: the free crate, the town's question and the device's.</summary>
    private static WholeGame Agreed(int day = 4, DateTimeOffset? at = null)
    {
        // The order of taps matters: opening the free crate brings up the town's question, and a
        // yes to that brings up the device's.
        var game = new WholeGame(day, at: at);
        game.Host.Run(2.5);
        game.CloseDialogs();
        game.Tap("FreeCrate");
        game.Host.Run(2);
        game.Tap("TimedCoolerStoreItem(Clone)");
        game.OpenCrate();
        game.Dialog<NotificationPrePromptModal>();
        game.Tap("Yes", "SheetChoice0");
        // Back to the main screen, so that being led to the store is a visible change in the crate
        // test.
        game.Screens.CurrentScreen = GameScreen.Type.MainScreen;
        Assert.True(game.Get<IZuvirevizurozasManager>().Ready);
        return game;
    }
}
