using UI;
using UI.Modals;
using Veltrane;

namespace Tests.Ui.Main.Airplane;

public class AirplaneTests
{
    private const string Plane = "Way/Plane";

    [Theory]
    [InlineData(5, true, false)]
    [InlineData(6, false, false)]
    [InlineData(6, true, true)]
    public void It_flies_from_the_sixth_day_on_for_a_town_that_earns_by_itself(int day, bool earns, bool flies)
    {
        using var game = new WholeGame(day);
        if (earns) game.AutomateFirstShop();
        Wait(game, seconds: 61);
        Assert.Equal(flies, game.Sees(Plane));
    }

    [Fact]
    public void A_tap_pays_a_minute_of_income_and_a_film_is_offered_only_now_and_then()
    {
        using var game = new WholeGame(day: 6);
        game.AutomateFirstShop();
        double reward = 60 * game.Stats.CalculateEarningsPerSecond();
        List<double> plain = game.Gains(AirplaneController.RewardSource), multiplied = game.Gains(game.Stats.TappableRewardedVideoPlacementId);

        Catch(game, afterSeconds: 61);
        game.Look(game.Dialog<TappableCashRewardModal>(), "airplane_offer");
        game.WatchFilm();
        game.Look(game.Dialog<GeneralRewardModal>(), "airplane_multiplied");
        Assert.Equal((reward, 9 * reward), (Assert.Single(plain), Assert.Single(multiplied)));

        Catch(game, afterSeconds: 300);
        game.Host.Picture("airplane_caught");
        Assert.Null(game.Screens.ActiveModal);
        Assert.Equal([reward, reward], plain);

        // Before the offer is answered: the program may end first.
        Catch(game, afterSeconds: 1800);
        Assert.Equal([reward, reward, reward], plain);
        game.Tap("Close");
        Assert.Equal(3, plain.Count);

        game.Give(game.Stats.AdTicketCurrencyId!, 1);
        Catch(game, afterSeconds: 1800);
        Assert.Matches(@"^Collect x\d+$", game.Text("UseAndEarn/Action"));
        game.Tap("Tickets");
        Assert.Equal([9 * reward, 9 * reward], multiplied);
    }

    [Fact]
    public void A_missed_plane_comes_again_after_a_minute_but_not_behind_a_dialog()
    {
        using var game = new WholeGame(day: 6);
        game.AutomateFirstShop();
        Wait(game, seconds: 61);
        game.Host.Run(5);
        game.Host.Picture("airplane");
        game.Host.Run(8);
        Assert.False(game.Sees(Plane));
        game.Away(TimeSpan.FromSeconds(61));
        Assert.False(game.Sees(Plane));
        game.CloseDialogs();
        Assert.True(game.Sees(Plane));
    }

    [Fact]
    public void It_covers_no_button_of_the_shops_where_the_town_rests_after_a_start()
    {
        using var game = new WholeGame(day: 6);
        game.AutomateFirstShop();
        foreach (IGenerator shop in game.Stats.StageGenerators) shop.Buy();
        Wait(game, seconds: 61);
        Button[] buttons = [.. SceneObject.FindAll<Button>().Where(button => button.Object.Name is "BuyButton" or "UpgradeButton" && IsReached(button))];
        Assert.NotEmpty(buttons);
        for (; game.Sees(Plane); game.Host.Run(0.2)) Assert.All(buttons, button => Assert.True(IsReached(button)));

        static bool IsReached(Button button) => PointerInput.Current!.Reaches(button.Rect);
    }

    private static void Wait(WholeGame game, int seconds)
    {
        game.Away(TimeSpan.FromSeconds(seconds));
        game.CloseDialogs();
    }

    private static void Catch(WholeGame game, int afterSeconds)
    {
        Wait(game, afterSeconds);
        game.Host.Run(5);
        game.Tap(Plane);
    }
}
