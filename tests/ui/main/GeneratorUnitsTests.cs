/*
 * Checks what the upgrade button of a business offers, what it costs and what a press really buys.
 * The tests set the cash to a known amount, show the row and read its labels, then buy and compare
 * the saved number of customers. Two of them switch UpgradeMax on, where the offer depends on the
 * cash and on the next target. Board, Text and Amount find the labels and cut them down to what is
 * compared.
 */
using UI;
using Veltrane;

namespace Tests.Ui.Main;

/// <summary>How customers are offered and bought.</summary>
public sealed class GeneratorUnitsTests : StreetTests
{
    [Fact]
    public void One_customer_has_a_price_whether_it_can_be_paid_or_not()
    {
        Street.Game.Currencies.SetCurrencyAmount(Street.Cash, 0, "test");
        IGenerator bakery = Street.Open(0, customers: 7);
        GeneratorRow row = Street.Show(0);
        double price = Street.CostOf(1, bakery);
        // Without cash the price is still written out, but with the greyed coin and a button that
        // can't be pressed.
        Assert.Equal(
            ("+1", $"<sprite=\"coin_off\" index=0 color=#DF704594>{price:0.##}", false), (Amount(row), Text(row, "Cost"), row.UpgradeButton.Interactable));

        Street.Game.Give(Street.Cash, price);
        Host.Step();
        Assert.Equal(("+1", true), (Amount(row), row.UpgradeButton.Interactable));
        Assert.StartsWith("<sprite=\"coin\" index=0 color=#FFFFFF>", Text(row, "Cost"));
        Host.Tap("UpgradeButton");
        Assert.Equal((8, "8"), (bakery.generatorSavedData.generatorUnit, Board(row).Find("Customers")!.Object.Get<Label>()!.Text));
    }

    [Theory]
    [InlineData(3, 5, 3)]
    [InlineData(3, 2, 2)]
    [InlineData(3, 0, 0)]
    // No target is left: then there is no reason to stop.
    [InlineData(0, 20, 20)]
    public void The_most_is_what_the_cash_pays_for_up_to_the_next_target(int missing, int affordable, int offered)
    {
        IGeneratorUnitTargetSequence targets = Street.Business(0).generatorUnitTargetSequence;
        // With customers missing, the business starts that many below its first target. With none
        // missing, the index behind the last target is asked for, so that no target lies ahead.
        int target = targets.GetGeneratorUnitTargetProgression(missing > 0 ? 0 : targets.generatorUnitTargets.Length);
        IGenerator bakery = Street.Open(0, customers: target - missing);
        // The tiny surplus keeps rounding from making the last affordable customer too dear.
        Street.Game.Currencies.SetCurrencyAmount(Street.Cash, affordable == 0 ? 0 : Street.CostOf(affordable, bakery) * 1.0001, "test");
        GeneratorRow row = Street.Show(0);
        GameSettings.UpgradeMax = true;
        // The setting is changed after the row was shown, so the row has to be told by the event.
        Street.Game.Bus.DispatchEventImmediate(Street.Game.Bus.GetEvent<GeneratorUnitIncrementModeChangedEvent>());
        // When nothing can be paid the label still offers one customer, as "+1", but the button is
        // off.
        Assert.Equal(("+" + Math.Max(offered, 1), offered > 0), (Amount(row), row.UpgradeButton.Interactable));
        // The preview shows where the purchase would lead and stops at full. With a target of 25,
        // 3 missing and 2 affordable it stands at 24 / 25 = 0.96.
        Assert.Equal(Math.Min((target - missing + offered) / (float)target, 1), Board(row).Find("Target/Preview")!.Object.Get<Slider>()!.Value, 0.001f);
        Assert.Equal(missing == 0, Board(row).Find("Target/Max")!.Object.Active);

        row.UpgradeButton.Press();
        // With nothing affordable the press must change nothing, which the same sum covers with an
        // offer of 0.
        Assert.Equal(target - missing + offered, bakery.generatorSavedData.generatorUnit);
    }

    [Fact]
    public void A_change_of_the_cash_reaches_one_business_a_frame_and_each_in_its_turn()
    {
        Street.Game.Currencies.SetCurrencyAmount(Street.Cash, 0, "test");
        GeneratorRow[] rows = [.. Enumerable.Range(0, 5).Select(number =>
        {
            Street.Open(number);
            return Street.Show(number);
        })];
        // These steps let the rows finish their first updates with an empty purse, so that none is
        // served early by a leftover.
        Host.Step(5);
        for (int served = 0; served <= rows.Length; served++)
        {
            Assert.Equal(served, rows.Count(row => row.UpgradeButton.Interactable));
            // Cash changes again in each frame while rows are still waiting. If a change started
            // the round from the first row again, the later ones would never get their turn and
            // the count would stop growing.
            Street.Game.Give(Street.Cash, 1e9);
            Host.Step();
        }
    }

    private static Node Board(GeneratorRow row) => row.Node.Find("Overlay/PostpurchaseDisplay/Board")!;

    [Fact]
    public void After_the_last_target_a_quick_finger_does_not_spend_the_whole_purse()
    {
        IGenerator bakery = Street.Open(0);
        Street.Show(0);
        GameSettings.UpgradeMax = true;
        Street.Game.Give(Street.Cash, 1e15);
        // Each tap buys up to the next target, so as many taps as there are targets reach the last
        // one.
        for (int taps = 0; taps < bakery.generatorUnitTargetSequence.generatorUnitTargets.Length; taps++) Host.Tap("UpgradeButton");
        (int previous, int last) = (bakery.generatorSavedData.generatorUnit, bakery.generatorUnitTargetSequence.generatorUnitTargets.Length);
        Assert.Equal(last, bakery.generatorSavedData.generatorUnitTargetHit);
        // A tap 0.7 seconds after the last target is ignored, and one at 1.1 seconds buys again.
        // The ignored tap must not start the wait anew, or the second would fail too.
        Host.Run(0.7);
        Host.Tap("UpgradeButton");
        Assert.Equal(previous, bakery.generatorSavedData.generatorUnit);
        Host.Run(0.4);
        Host.Tap("UpgradeButton");
        Assert.True(bakery.generatorSavedData.generatorUnit > previous);
    }

    private static string Text(GeneratorRow row, string label) => row.UpgradeButton.Node.Find(label)!.Object.Get<Label>()!.Text;

    /// <summary>
    /// The label goes on with a sprite tag after the number, so "+1&lt;sprite..." becomes "+1".
    /// </summary>
    private static string Amount(GeneratorRow row) => Text(row, "Amount").Split('<')[0];
}
