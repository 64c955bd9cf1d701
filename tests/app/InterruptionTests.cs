/*
 * Interrupts a whole game with server messages, gift links, failed saves, a night in the
 * background and restarts demanded by the server, in different places of the game. At brings a new
 * game to a Place, the test causes the interruption, and GoHome finds the way back to the town and
 * proves that the footer can be used. Save puts a fault in the server's way and then saves, so the
 * answer arrives at a known moment. AnswerDialogs clears whatever dialogs have come up in the
 * meantime.
 */
using System.Text.Json.Nodes;
using Core;
using Core.Auth;
using Platform;
using Platform.GameServer;
using Server;
using Services;
using UI.Modals;
using UI.Screens;
using Veltrane;

namespace Tests.Shell;

/// <summary>What comes from outside can come anywhere: also where the town, its bars or its stage aren't there.</summary>
public class InterruptionTests
{
    private const string Pearls = "shrd_currency_hard";

    private const string Gift = "https://brindlewick.example/visit?media_source=deeplink_reward_popup"
        + "&deep_link_value=1CURR_shrd_currency_hard_2AMNT_25_3ID_lost_and_found_4EV_false_5TO_&deep_link_sub1=Jan-01-2100";

    /// <summary>
    /// A new place needs its way in At and, if it isn't left by answering dialogs alone, its way
    /// back in GoHome. The theories that use Places pick it up by themselves.
    /// </summary>
    public enum Place { Town, Pass, Crate, Contest, Morning, Garden, Event }

    public static TheoryData<Place> Places => [.. Enum.GetValues<Place>()];

    [Theory, MemberData(nameof(Places))]
    public void Messages_and_gifts_are_paid_once_though_a_save_fails(Place place)
    {
        using WholeGame game = At(place);
        double before = game.Amount(Pearls);
        // The file maps each message type to a sample. A clone is sent because a node that still
        // belongs to the file's tree can't be put into another one.
        string samples = Path.Combine(StandIns.Surroundings.ContentFolder, "messages.json");
        foreach ((string type, JsonNode? sample) in ServerJson.ReadFile(samples)!.AsObject())
            GameNetwork.Current.GameServer.Tell(SignIn.Service.CurrentUser!.UserId, type, sample!.DeepClone().AsObject());
        // An expired session doesn't make the save fail for its caller. The save after the gift
        // loses its call three times and does fail, so the payments have to survive that without
        // being repeated.
        Assert.True(Save(game, new ServerFault { Endpoint = "/user", ErrorCode = (int)ServerErrorCode.AUTH_SESSION_EXPIRED }));
        Lantern.App.OpenAddress(Gift);
        game.Host.Run(2);
        Assert.False(Save(game, new ServerFault { Endpoint = "/user", LosesCall = true, Times = 3 }));

        GoHome(game, place);
        game.Host.Run(35);
        AnswerDialogs(game);
        game.Host.Run(4);
        // Crates and the evening may add a few.
        Assert.InRange(game.Amount(Pearls) - before, 55, 79);
        // The header must show the same amount as the save, even if the pearls were paid while it
        // wasn't on screen.
        Assert.Equal($"{game.Amount(Pearls)}", game.Screens.HeaderScreen!.GetCurrencyDisplay(2).AmountDisplay.Text);
    }

    [Theory, MemberData(nameof(Places))]
    public void A_reminder_after_a_night_away_can_be_followed(Place place)
    {
        using WholeGame game = At(place);
        game.Host.Focus(false);
        game.Host.RunLowOnMemory();
        game.Away(TimeSpan.FromHours(25));
        game.Host.Focus(true);
        // Sheets may come up after the return. The loop takes the first choice of each until none
        // is left, since an open one would block the taps that follow.
        game.Host.Run(1);
        while (game.Sheet is not null) game.Tap("SheetChoice0");
        game.Host.Run(2);
        GoHome(game, place);
    }

    [Theory]
    [InlineData(Place.Contest)]
    [InlineData(Place.Garden)]
    [InlineData(Place.Event)]
    public void The_server_can_have_the_game_start_anew(Place place)
    {
        using WholeGame game = At(place);
        Save(game, new ServerFault { Endpoint = "/user", ErrorCode = (int)ServerErrorCode.SILENT_REBOOT });
        // Gives the restart time to begin before the game is awaited. Afterwards the player is in
        // town wherever the interruption came, hence Place.Town below.
        game.Host.Run(0.2);
        game.Host.AwaitGame();
        game.Host.Run(5);
        GoHome(game, Place.Town);
    }

    /// <summary>The save that each switch begins with brings the answer.</summary>
    [Theory]
    [InlineData(Place.Garden, false)]
    [InlineData(Place.Garden, true)]
    [InlineData(Place.Event, false)]
    [InlineData(Place.Event, true)]
    public void The_server_can_have_the_game_start_anew_on_the_way(Place place, bool isGoingHome)
    {
        using WholeGame game = At(isGoingHome ? place : Place.Town);
        game.Host.Run(3);
        // The fault is queued before the switch starts, so that the switch's own save runs into it
        // and the restart falls in the middle of the way.
        game.Host.ServerFaults.Add(new ServerFault { Endpoint = "/user", ErrorCode = (int)ServerErrorCode.SILENT_REBOOT });
        var loader = game.Get<ContentLoader>();
        IEventCalendarItem? current = game.Get<IEventCalendar>().CurrentEventCalendarItem;
        // The test has started in the town for a way out and in the place itself for a way home.
        // Garden has its own two arms, and the other two serve the event.
        Task way = (place, isGoingHome) switch
        {
            (Place.Garden, false) => loader.LoadCollections(null),
            (Place.Garden, true) => loader.LoadMainGameFromCollections(),
            (_, false) => loader.LoadEvent(current),
            _ => loader.LoadMainGameFromEvent(current),
        };
        // Waits for the loader to let go of the old game first, so that the wait after it is for
        // the new one.
        Assert.True(game.Host.RunUntil(() => !PexilLoader.Instance.IsLoaded));
        game.Host.AwaitGame();
        game.Host.Run(5);
        // The interrupted switch has to end normally. A fault, a cancellation or a task that stays
        // open would reach whoever awaits it.
        Assert.True(way.IsCompletedSuccessfully);
        // A loading screen of the abandoned switch would otherwise lie over the new game.
        Assert.Empty(SceneObject.FindAll<EventLoadingScreen>().Cast<Component>().Concat(SceneObject.FindAll<CollectionsLoadingScreen>()));
        GoHome(game, Place.Town);
    }

    private static bool Save(WholeGame game, ServerFault fault)
    {
        // The fault must be in the list before the save is sent. The result is what the caller of
        // the save is told.
        game.Host.ServerFaults.Add(fault);
        return game.Host.Await(UserService.Instance.SaveUserToServer());
    }

    /// <summary>
    /// Plays the same opening for each place and then branches off. Crate returns early, while the
    /// crate is still unopened, and Town has no case of its own because the opening already ends
    /// there.
    /// </summary>
    private static WholeGame At(Place place)
    {
        var game = new WholeGame(day: 8, at: Festivities.Regatta.AddHours(1));
        game.AutomateFirstShop();
        game.Give("mg01_keepsake_duck", 1);
        game.Host.Run(2.5);
        game.CloseDialogs();
        game.Tap("FreeCrate");
        game.Host.Run(2);
        game.CloseDialogs();
        game.Tap("TimedCoolerStoreItem(Clone)");
        if (place == Place.Crate) return game;
        game.OpenCrate();
        game.Tap("Yes", "SheetChoice0");
        game.Screens.CurrentScreen = GameScreen.Type.MainScreen;
        game.CloseDialogs();
        switch (place)
        {
            case Place.Pass:
                game.Screens.CurrentScreen = GameScreen.Type.GamePassScreen;
                break;
            case Place.Contest:
                game.EndTheDay();
                break;
            case Place.Morning:
                game.EndTheDay();
                // Stopping at the next button leaves the evening unfinished, and GoHome plays the
                // rest of it.
                game.PlayEvening(until: () => game.Sees("ButtonNext"));
                break;
            case Place.Garden:
                game.Host.Await(game.Get<ContentLoader>().LoadCollections(null));
                game.Host.Run(1);
                game.Tap("Continue");
                game.Host.Run(3);
                break;
            case Place.Event:
                game.EnterEvent();
                break;
        }
        game.Host.Run(1);
        return game;
    }

    /// <summary>Ends with a tap on the footer, which only works when nothing is left in the way.</summary>
    private static void GoHome(WholeGame game, Place place)
    {
        // The garden hides the footer, so it has to be left through its own exit before anything
        // else can be reached.
        if (place == Place.Garden)
        {
            Assert.False(game.Screens.FooterScreen!.Object.ActiveInTree);
            game.Tap("GardenScreen/Exit");
            game.Host.Run(2);
        }
        // Dialogs are answered before the way back and again after it, because the way itself can
        // bring up new ones.
        AnswerDialogs(game);
        if (place is Place.Contest or Place.Morning) game.PlayEvening();
        if (place == Place.Event) game.GoHome();
        if (game.Screens.CurrentScreen == GameScreen.Type.GamePassScreen)
        {
            // The way back is shut while the markers count.
            game.Host.Run(4);
            game.Tap("Back");
        }
        game.Host.Run(1);
        AnswerDialogs(game);
        game.Tap("Settings");
        game.Dialog<SettingsModal>().Close();
    }

    private static void AnswerDialogs(WholeGame game)
    {
        for (int turns = 0; game.Screens.ActiveModal is { } dialog; turns++)
        {
            // Each turn takes half a second of game time. Forty dialogs are allowed, and one more
            // fails the test instead of looping forever.
            Assert.True(turns < 40, "The dialogs never end");
            // A crate has to be opened and a notice has its first button pressed; the other
            // dialogs can simply be closed.
            if (dialog is CoolerModal) game.OpenCrate();
            else if (dialog is NoticeModal) game.Press(dialog.GetInChildren<Button>()!);
            else dialog.Close();
            game.Host.Run(0.5);
        }
    }
}
