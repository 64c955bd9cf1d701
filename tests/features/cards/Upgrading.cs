/*
 * Lets tests read and prepare a running game in single calls: look up a card, set balances, buy
 * the bakery or wait for the town. All of it is extension methods on WholeGame that work through
 * its Stats, Screens and Host.
 */
using UI;
using UI.Screens;
using Veltrane;

namespace Tests.Features.Cards;

/// <summary>What the tests of upgrades do with the whole game.</summary>
internal static class Upgrading
{
    public const string Hazel = "mg01_hazel_card", Bakery = "mg01_generator01_card", Well = "mg01_well_card";
    public const string Lanterns = "mg01_currency_soft", Pearls = "shrd_currency_hard", Coins = "mg01_currency_game";

    public static IUpgradeableCurrency Card(this WholeGame game, string id) => game.Stats.GetUpgradeableCurrency(id)!;

    public static MainScreen Town(this WholeGame game) => (MainScreen)game.Screens.GetScreen(GameScreen.Type.MainScreen);

    /// <summary>The player has exactly so much.</summary>
    public static void Hold(this WholeGame game, params (string Id, double Amount)[] amounts)
    {
        // The amount is the whole new balance, so what the player held before does not count.
        foreach ((string id, double amount) in amounts) game.Stats.GetCurrency(id)!.Set(amount, "test");
    }

    public static GeneratorRow OpenBakery(this WholeGame game)
    {
        game.Host.Run(1.2);
        game.Tap("GeneratorPanel_mg01_generator01/Overlay/PrepurchaseDisplay/Content/PrepurchaseBackgroundBottom/BuyButton");
        return game.Town().GetGeneratorRow("mg01_generator01");
    }

    /// <summary>
    /// Fails the test when RunUntil returns false, so a town that never gets clear is noticed here.
    /// </summary>
    public static void AwaitTown(this WholeGame game) => Assert.True(game.Host.RunUntil(game.Screens.IsClearMainScreen));
}
