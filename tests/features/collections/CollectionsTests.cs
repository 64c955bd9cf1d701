/*
 * Plays visits to the collections garden from start to finish: prizes are won in town, announced
 * and placed in the garden, and must survive leaving, restarts and failures. Most tests go through
 * the helpers at the end in the order Win, Enter, a tap on Continue, Leave. Enter and Leave wait
 * for the loading screen to go, so the steps between them can rely on a garden that is there.
 * Garden and Standing read the live scene at each use and hold no state between tests.
 */
using Core;
using System.Runtime.CompilerServices;
using Tests.Tutorials;
using UI;
using UI.Modals;
using UI.Screens;
using Veltrane;

namespace Tests.Features.Collections;

public class CollectionsTests
{
    /// <summary>
    /// Moon holds the id of the lantern keepsake, so its sprite appears in Standing as
    /// keepsake_lantern.
    /// </summary>
    private const string Duck = "mg01_keepsake_duck", Kite = "mg01_keepsake_kite", Moon = "mg01_keepsake_lantern", Island = "Prizes/Collections";

    /// <summary>
    /// Searched for anew at each use. Outside a visit it is null in spite of the exclamation mark,
    /// and Enter and Leave test for that.
    /// </summary>
    private static CollectionsFeatureInitializer Garden => SceneObject.FindAny<CollectionsFeatureInitializer>()!;

    /// <summary>
    /// Names the sprites under Keepsakes in scene order. Plots that show plot_unknown are left out,
    /// so a garden without placed prizes gives an empty array. It can only be read while the garden
    /// is loaded.
    /// </summary>
    private static string[] Standing =>
        [.. SceneObject.Find("Keepsakes")!.GetAllInChildren<Picture>().Select(prize => prize.Sprite!.Name).Where(name => name != "plot_unknown")];

    /// <summary>
    /// Follows one prize through its whole life: won in an event, claimed in town, announced,
    /// placed, and still there after a restart.
    /// </summary>
    [Fact]
    public void A_prize_of_an_event_lights_the_button_is_placed_and_stays()
    {
        using var game = new WholeGame(day: 6, at: Festivities.Regatta);
        Assert.False(game.Sees(Island));
        // The loop below earns nine times the present balance per round, but at least 10,000, so
        // it gets going from zero too: a balance of 0 asks for 10,000, one of 2,000 for 18,000. It
        // ends once the saved milestone index is 3.
        game.EnterEvent();
        while (PlayerSaveState.Instance.Root.EventSave.ContentSavedData.milestoneIndex < 3) game.Earn(Math.Max(1e4, 9 * game.Amount(game.Stats.GameCurrencyId!)));
        game.GoHome();
        // One minute past the end, so that the event is over and can be claimed.
        game.Away(game.UntilTheEventEnds + TimeSpan.FromMinutes(1));
        game.CloseDialogs();
        game.ClaimEvent();
        game.CloseDialogs();
        Assert.True(game.Sees("Collections/Sign/Alert"));
        GameScreen town = game.Screens.GetActiveScreen!;

        Enter(game);
        Look(game, "collections_new_prize");
        Assert.Equal(("A new prize!", "Golden Duck", "0/9"), (game.Text("Panel/Title/Text"), game.Text("Content/Name"), game.Text("Count/Amount")));
        // While the announcement is open the plot is still empty and the count is 0/9. Only
        // Continue puts the prize up.
        Assert.Empty(Standing);
        game.Tap("Continue");
        game.Host.Run(0.8);
        game.Host.Picture("collections_unveiling");
        game.Host.Run(2);
        Assert.Equal(["keepsake_duck"], Standing);
        Assert.Equal("1/9", game.Text("Count/Amount"));

        Leave(game);
        // The same screen object must come back, so a visit may not build the town anew.
        Assert.Same(town, game.Screens.GetActiveScreen);
        Assert.False(game.Sees("Collections/Sign/Alert"));
        // After this killed restart no announcement may open and the duck must stand, so both
        // facts have to be in the save by now.
        game.Restart(killed: true);
        Enter(game);
        Assert.Null(Garden.ScreenManager.ActiveModal);
        Assert.Equal(["keepsake_duck"], Standing);
    }

    /// <summary>
    /// Compares the growth of the balance with the income per second, payout divided by speed. The
    /// 20 seconds of play and 10 minutes away make 620 seconds of income, and the range of 610 to
    /// 630 leaves 10 seconds either way.
    /// </summary>
    [Fact]
    public void The_town_earns_on_during_a_visit()
    {
        using var game = new WholeGame(day: 6);
        IGenerator shop = game.AutomateFirstShop();
        Win(game, Duck);
        Enter(game);
        double before = game.Amount(game.Stats.GameCurrencyId!);
        game.Host.Run(20);
        game.Away(TimeSpan.FromMinutes(10));
        Assert.InRange((game.Amount(game.Stats.GameCurrencyId!) - before) / (shop.payout / shop.speed), 610, 630);
        game.Tap("Continue");
        game.Host.Run(3);
        // The report on the time away may not open in the garden. It has to wait until the player
        // is back in town, where it is looked for below.
        Assert.False(game.Sees(Island) || game.Sees(nameof(WelcomeBackModal)));

        Leave(game);
        game.Host.Run(1);
        game.Look(game.Dialog<WelcomeBackModal>(), "welcome_back_after_collections");
        game.CloseDialogs();
        Assert.True(game.Screens.IsClearMainScreen());
    }

    [Fact]
    public void Events_and_offers_that_come_and_go_during_a_visit_do_not_disturb_it()
    {
        using var game = new WholeGame(day: 12, at: Festivities.Regatta, offers: true);
        game.AutomateFirstShop();
        Win(game, Duck);
        Enter(game);
        game.Tap("Continue");
        // Twelve absences of 2.1 days make a little over 25 days, starting at the Regatta. After
        // each one the garden must still be active, with no dialog open on the town's screens
        // behind it.
        for (int i = 0; i < 12; i++)
        {
            game.Away(TimeSpan.FromDays(2.1));
            game.Host.Run(40);
            Assert.True(Garden.IsActive && !game.Sees(Island) && game.Screens.ActiveModal is null);
        }
        Leave(game);
        game.Host.Run(2);
        game.CloseDialogs();

        Assert.True(game.Sees(Island));
    }

    [Fact]
    public void Quitting_in_the_garden_saves()
    {
        using var game = new WholeGame(day: 6);
        Win(game, Duck);
        Enter(game);
        // Given while the garden is open, so the restart has to save from there and not from the
        // town.
        game.Give(Kite, 1);
        game.Restart();

        Assert.Equal(1, game.Amount(Kite));
    }

    [Fact]
    public void A_garden_that_does_not_open_is_told_of_and_the_game_starts_anew()
    {
        using var game = new WholeGame(day: 6);
        Win(game, Duck);
        game.Host.Run(3);
        // The message has to be announced before the load that provokes it.
        game.Host.Tolerate("Start collections content loading stage failed");
        // With this object renamed, the load cannot find it by its name and fails. The player then
        // gets a dialog, and its answer starts the game again.
        SceneObject.Find("EventSystem")!.Name = "Lost";
        game.Get<ContentLoader>().LoadCollections(null).DoNotAwait();
        Assert.True(game.Host.RunUntil(() => game.Host.Dialogs.Count > 0));
        game.Host.Answer("Try again");
        game.Host.Run(1);
        game.Host.AwaitGame();

        Enter(game);
        // The failed visit may not use up the announcement: the duck still counts as new.
        Assert.IsType<CollectionsNewRewardModal>(Garden.ScreenManager.ActiveModal);
    }

    [Fact]
    public void Saved_prizes_that_the_game_no_longer_knows_stay_saved_and_give_up_their_plots()
    {
        using var game = new WholeGame(day: 6);
        // Seven saved prizes with orders 1 to 7 have ids that the game does not know. Only
        // withdrawn1 has AnimationShown false, so one of them even waits to be announced. The duck
        // comes after them as order 8.
        foreach (int order in Enumerable.Range(1, 7))
            CollectionsMap.Saved.CollectionData[$"withdrawn{order}"] = new() { Order = order, CurrencyID = $"withdrawn{order}", AnimationShown = order > 1 };
        Win(game, Duck);
        Assert.True(game.Sees("Collections/Sign/Alert"));
        Enter(game);
        game.Tap("Continue");
        game.Host.Run(3);

        // The unknown prizes take neither a plot nor a place in the count.
        Assert.Equal(["keepsake_duck"], Standing);
        Assert.Equal("1/9", game.Text("Count/Amount"));
        game.Restart();
        // All eight entries are still in the save after the restart, with their orders unchanged.
        Assert.Equal(Enumerable.Range(1, 8), CollectionsMap.Saved.CollectionData.Values.Select(prize => prize.Order));
    }

    [Fact]
    public void Saves_that_fail_during_a_visit_are_told_of_once_and_back_in_town()
    {
        using var game = new WholeGame(day: 6);
        Win(game, Duck);
        Enter(game);
        game.Tap("Continue");
        game.Host.IsOffline = true;
        // Long enough offline for saves to fail, as the error dialog after Leave shows. Until then
        // the player stays in the garden.
        game.Host.Run(150);
        Assert.False(game.Sees(Island));
        Leave(game);

        game.Dialog<NetworkErrorModal>();
        // Counts inactive dialogs too, so that further ones waiting behind the first would be
        // found.
        Assert.Single(SceneObject.FindAll<NetworkErrorModal>(inactive: true));
    }

    [Fact]
    public void A_full_tier_opens_the_next_and_all_prizes_complete_the_garden()
    {
        using var game = new WholeGame(day: 6);
        // Three prizes fill the first tier, which is what opens the second.
        Win(game, Duck, Kite, Moon);
        Enter(game);
        Assert.Equal("New prizes!", game.Text("Panel/Title/Text"));
        game.Tap("Continue");
        Assert.True(game.Host.RunUntil(() => Garden.ScreenManager.ActiveModal is CollectionsNewTierModal));
        Look(game, "collections_new_tier");
        Assert.Equal("Tier 2 is open!", game.Text("Panel/Title/Text"));
        game.Tap("Continue");
        game.Look(Garden.CollectionsStageDisplay, "collections_second_tier");
        // Turns plot numbers into tier and place within it, both from zero. Plots 0 to 2 are the
        // first tier, 3 to 8 the second and 9 to 11 the third, so 8 gives (1, 5) and 13 gives (3,
        // 1).
        Assert.Equal([(0, 0), (0, 2), (1, 0), (1, 5), (2, 0), (3, 1)], new[] { 0, 2, 3, 8, 9, 13 }.Select(Garden.CollectionsMap.GetTierIndex));
        game.Tap("GardenScreen/Board");
        Look(game, "collections_progress");
        // The two tiers have a plot for each prize.
        Assert.False(game.Sees("NextTier") || game.Sees("Board/Progress/Next"));
        game.Tap("Panel/Close");
        Leave(game);

        Win(game, [.. game.Get<ICurrencyManager>().GetAllRewards(true).Select(prize => prize.currencyData.id)]);
        Enter(game);
        game.Tap("Continue");
        // Nothing is left that could stand on a new terrace.
        Assert.True(game.Host.RunUntil(() => Garden.ScreenManager.ActiveModal is CollectionsProgressModal));
        Look(game, "collections_last_prize");
        // All nine prizes fit on the 3 + 6 plots of two tiers, so filling them must not open a
        // third.
        Assert.Equal(2, Garden.CollectionsMap.Tier);
        game.Tap("Continue");
        game.Look(Garden.CollectionsStageDisplay, "collections_complete");
        // The three that were won first keep the first plots; the later ones come after them.
        Assert.Equal(["keepsake_duck", "keepsake_kite", "keepsake_lantern"], Standing[..3]);
        Assert.Equal((9, "9/9", true), (Standing.Length, game.Text("Count/Amount"), game.Sees("Board/Complete")));
        game.Tap("GardenScreen/Board");
        Look(game, "collections_maxed");
    }

    /// <summary>
    /// Entering alone does not count as having seen the prize. The restart comes before Continue,
    /// so the announcement must open again.
    /// </summary>
    [Fact]
    public void A_prize_that_was_not_put_up_is_announced_again()
    {
        using var game = new WholeGame(day: 6);
        Win(game, Duck);
        Enter(game);
        game.Restart();
        Enter(game);

        Assert.IsType<CollectionsNewRewardModal>(Garden.ScreenManager.ActiveModal);
    }

    [Fact]
    public void A_prize_that_is_won_in_town_lights_the_button_there()
    {
        using var game = new WholeGame(day: 6);
        Win(game, Duck);
        Enter(game);
        game.Tap("Continue");
        game.Host.Run(3);
        Leave(game);
        // The sign has to be dark first, or the check after the gift would prove nothing.
        Assert.False(game.Sees("Collections/Sign/Alert"));

        game.Give(Kite, 1);
        Assert.True(game.Sees("Collections/Sign/Alert"));
    }

    /// <summary>
    /// The introduction opens by itself after the first prize, and must not come back, nor its
    /// pointer, once the garden has been visited.
    /// </summary>
    [Fact]
    public void Nan_leads_to_the_garden_once()
    {
        using var game = new WholeGame(tutorials: true);
        game.SkipTutorials();
        game.Give(Duck, 1);
        Assert.True(game.Host.RunUntil(() => game.Screens.ActiveModal is CollectionsIntroModal));
        // The button cannot be used at first, hence the wait before the tap.
        Assert.False(game.Screens.ActiveModal!.PositiveButton!.Interactable);
        game.Host.Run(1.5);
        game.Tap("Continue");
        game.Look(game.Screens.ActiveModal, "collections_intro");
        game.Tap("Continue");
        game.Host.Picture("collections_pointer");
        Enter(game);
        game.Tap("Continue");
        game.Host.Run(3);
        Leave(game);
        game.Host.Run(3);

        Assert.Null(game.Screens.ActiveModal);
        Assert.False(game.Sees("Collections/Pointer"));
        game.Host.Picture("collections_island");
    }

    [Fact]
    public void A_garden_that_was_left_is_not_kept_in_memory()
    {
        // Fails if anything that outlives the visit still refers to the garden's input object
        // after a collection. The weak reference itself does not keep it alive.
        using var game = new WholeGame(day: 6);
        Win(game, Duck);
        Enter(game);
        WeakReference garden = Watch();
        game.Tap("Continue");
        game.Host.Run(3);
        Leave(game);
        game.Host.Run(3);
        GC.Collect();
        Assert.False(garden.IsAlive);
    }

    // In a method of its own, so that the test holds on to nothing.
    [MethodImpl(MethodImplOptions.NoInlining)]
    private static WeakReference Watch() => new(SceneObject.Find("CollectionsInput"));

    /// <summary>
    /// Gives one of each prize, then lets the game react for half a second, so that the dialogs
    /// this opens are there to be closed.
    /// </summary>
    private static void Win(WholeGame game, params string[] prizes)
    {
        foreach (string prize in prizes) game.Give(prize, 1);
        game.Host.Run(0.5);
        game.CloseDialogs();
    }

    /// <summary>
    /// Needs an open dialog in the garden. The second of play lets it settle before the picture is
    /// taken.
    /// </summary>
    private static void Look(WholeGame game, string picture)
    {
        game.Host.Run(1);
        game.Look(Garden.ScreenManager.ActiveModal!, picture);
    }

    private static void Enter(WholeGame game)
    {
        // The introduction is left open, because it is what leads to the garden; other dialogs
        // would be in the way of the tap.
        if (game.Screens.ActiveModal is not CollectionsIntroModal) game.CloseDialogs();
        // Scrolls to where the island's button can be tapped; the run after it gives the movement
        // time to finish.
        game.Screens.GetActiveScreen!.AnchorHandler!.GoToPosition(0);
        game.Host.Run(1.2);
        game.Tap(Island);
        // Both conditions are needed: the garden can be active while the loading screen still
        // covers it.
        Assert.True(game.Host.RunUntil(() => Garden is { IsActive: true } && SceneObject.FindAny<CollectionsLoadingScreen>() is null), "The garden didn't open");
    }

    private static void Leave(WholeGame game)
    {
        game.Tap("GardenScreen/Exit");
        Assert.True(game.Host.RunUntil(() => Garden is null && SceneObject.FindAny<CollectionsLoadingScreen>() is null), "The garden didn't close");
    }
}
