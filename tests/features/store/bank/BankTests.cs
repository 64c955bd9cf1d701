/*
 * Checks the bank that fills as lanterns are spent, from the bare curve up to the footer display
 * and the store tile. All but the curve test start a WholeGame on a chosen day and drive it with
 * Spend and the host's clock. What the bank holds is read from BankService, from labels on screen
 * or from the recorded gains. Day 4 is the first day on which the tests expect it to fill.
 */
using UI;
using UI.Modals;
using UI.Screens;
using Veltrane;

namespace Tests.Features.Store.Bank;

public class BankTests
{
    [Theory]
    [InlineData(900, 750)]
    [InlineData(14400, 1500)]
    public void It_fills_along_its_curve(double spent, double filled) => Assert.Equal(filled, new BankProfileData().FilledBy(spent), 1e-9);

    [Theory]
    [InlineData(3, 0)]
    [InlineData(4, 130)]
    public void From_the_fourth_day_on_every_lantern_spent_counts_once(int day, double amount)
    {
        // On day 4 the 150 and 250 lanterns make 400 spent and 130 in the bank. The unit of hard
        // currency must add nothing, and neither the restart nor the Initialize call may make a
        // spending count twice.
        using var game = new WholeGame(day);
        var bank = game.Get<BankService>();
        bank.Initialize();
        Spend(game, 150);
        game.Stats.HardCurrency!.Remove(1, "test");
        game.Restart();
        Spend(game, 250);
        Assert.Equal(amount, game.Get<BankService>().Amount, 1e-6);
    }

    [Fact]
    public void Awards_behind_a_dialog_are_announced_together_and_a_tap_leads_to_the_store()
    {
        using var game = new WholeGame(day: 4);
        Modal dialog = game.Screens.ShowModal<ComingSoonModal>(forceToTopOfQueue: true)!;
        var display = SceneObject.FindAny<FooterBankDisplay>()!;
        // The three awards come while the dialog is open, so nothing shows yet. Their sum of 30.4
        // appears later as one "+31", rounded up.
        foreach (double award in new[] { 10, 20, 0.4 }) display.AddAmount(10, award);
        game.Host.Run(0.5);
        Assert.Equal((false, true), (display.IsActive, game.Sees("FreeCrate")));
        dialog.Close();
        game.Host.Run(0.5);
        Assert.Equal(("+31", false), (game.Text("Panel/Added"), game.Sees("FreeCrate")));
        game.Host.Run(3.5);
        Assert.Equal((false, false, true), (display.IsActive, game.Sees("Bank/Panel"), game.Sees("FreeCrate")));

        Spend(game, 400);
        game.Host.Run(2);
        game.Look(display, "bank_footer");
        Assert.Matches("x1(29|30)$", game.Text("Panel/Total"));
        game.Tap("Bank/Panel");
        Assert.Equal((GameScreen.Type.StoreScreen, false), (game.Screens.CurrentScreen, display.IsActive));
    }

    [Fact]
    public void Each_claim_pays_the_whole_part_once_and_the_fifth_is_the_last()
    {
        using var game = new WholeGame(day: 4);
        var tile = game.OpenMarket().GetInChildren<PiggyBankOffer>()!;
        game.ScrollTo(tile.Node);
        // The list goes on growing as claims pay, so it is taken before the first claim and
        // compared only after the last.
        List<double> paid = game.Gains("piggy_bank");
        Spend(game, 100);
        game.Host.Run(4);
        game.Look(tile, "bank_tile");
        // Who taps the pig wants a look.
        Assert.Throws<InvalidOperationException>(() => game.Host.Tap("PiggyBankOffer(Clone)/Pig"));
        for (int claim = 0; claim < 5; claim++)
        {
            game.Host.Tap("PiggyBankOffer(Clone)/Open");
            // A second click straight after the tap must not pay again; otherwise the list would
            // hold more than five payments.
            tile.OnPointerClick(default!);
            game.Host.Run(1);
            game.Dialog<CoolerModal>();
            if (claim == 0) game.Host.Picture("bank_claimed");
            game.OpenCrate();
            if (claim == 0) Spend(game, 100);
        }
        // Lanterns are spent only before the first claim and after it, so the last three claims
        // pay 30, 40 and 50 without new spending.
        Assert.Equal([52, 73, 30, 40, 50], paid);
        Assert.False(tile.Exists());
        game.Restart();
        Assert.False(game.Get<BankService>().BankEnabled);
    }

    private static void Spend(WholeGame game, double lanterns)
    {
        // Giving the same amount first leaves the player's lanterns as they were, so a test can
        // spend any sum whatever is held.
        game.Give(game.Stats.SoftCurrencyId!, lanterns);
        game.Stats.SoftCurrency!.Remove(lanterns, "test");
    }
}
