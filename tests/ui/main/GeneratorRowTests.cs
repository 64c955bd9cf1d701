/*
 * Follows a business row through its life: for sale, bought, producing, ready to collect,
 * automated and hurried. A test prepares the business and the cash through Street, shows the row,
 * and then taps it or changes the cash. It compares the saved state of the generator with the
 * buttons and dialogs on the screen, so both sides have to agree after each step. The last tests
 * look at the row alone, at its anchors and at the room for its numbers.
 */
using Core;
using UI;
using UI.Modals;
using Veltrane;

namespace Tests.Ui.Main;

public sealed class GeneratorRowTests : StreetTests
{
    /// <summary>
    /// Asked anew at each use, so it follows the dialogs as they open and close. It is null when
    /// none is active.
    /// </summary>
    private Modal? Dialog => Street.Game.Container.Resolve<ScreenManager>().ActiveModal;

    [Fact]
    public void A_business_opens_by_a_tap_and_is_welcomed_once()
    {
        IGenerator bakery = Street.Business(0);
        Street.Game.Give(Street.Cash, bakery.costToBuy);
        GeneratorRow row = Street.Show(0);
        Assert.Equal("GeneratorPanel_" + bakery.generatorData.id, row.Object.Name);
        // Before the purchase only the buy button is in view, afterwards only the upgrade button.
        // Both checks look at the pair, so a row that shows both or neither fails.
        Assert.Equal((true, false), (row.BuyButton.Object.ActiveInTree, row.UpgradeButton.Object.ActiveInTree));
        Host.Picture("row_for_sale");

        Host.Tap(row.Object.Name + "/Overlay/PrepurchaseDisplay/Content/PrepurchaseBackgroundBottom/BuyButton");
        Assert.Equal((1, false, true), (bakery.generatorSavedData.generatorUnit, row.BuyButton.Object.ActiveInTree, row.UpgradeButton.Object.ActiveInTree));
        Assert.IsType<NewBusinessModal>(Dialog);
        Host.Step(30);
        Host.Picture("dialog_NewBusinessModal");
        Host.Tap("ContinueButton");
        Host.Step();
        Assert.Null(Dialog);

        // On the next day its card is no news.
        bakery.generatorSavedData.generatorUnit = 0;
        // Together with the unit count of zero this puts the bakery up for sale again, while the
        // rest of its save still knows that it was opened before.
        bakery.ChangeState(GeneratorStateType.WaitToBuy);
        Street.Game.Give(Street.Cash, bakery.costToBuy);
        // The generator was changed behind the row's back. Switching the row off and on makes it
        // show the business as it now stands.
        row.Object.SetActive(false);
        row.Object.SetActive(true);
        Host.Tap("BuyButton");
        Assert.Equal((true, null), (bakery.generatorSavedData.isPurchased, Dialog));
    }

    [Fact]
    public void A_business_whose_cards_came_first_is_welcomed_when_it_opens()
    {
        // The cards come once before the row exists and once while it is shown. Neither may bring
        // the welcome, which has to wait for the purchase.
        Street.Game.Give("mg01_generator02_card", 24);
        Street.Show(1);
        Street.Game.Give("mg01_generator02_card", 24);
        Assert.Null(Dialog);
        Street.Game.Give(Street.Cash, Street.Business(1).costToBuy);
        Host.Tap("BuyButton");
        Assert.IsType<NewBusinessModal>(Dialog);
    }

    [Fact]
    public void What_can_not_be_paid_can_not_be_tapped()
    {
        double price = Street.Business(1).costToBuy;
        // One coin short, then exactly the price, then one short again: the exact price is enough,
        // and the button follows the cash in both directions without a new Show.
        Street.Game.Currencies.SetCurrencyAmount(Street.Cash, price - 1, "test");
        GeneratorRow row = Street.Show(1);
        Assert.False(row.BuyButton.Interactable);
        Host.Picture("row_too_dear");
        Street.Game.Give(Street.Cash, 1);
        Assert.True(row.BuyButton.Interactable);
        Street.Game.Currencies.RemoveCurrencyAmount(Street.Cash, 1, "test");
        Assert.False(row.BuyButton.Interactable);
    }

    [Fact]
    public void Coins_are_collected_by_a_tap_until_somebody_does_it()
    {
        IGenerator flowers = Street.Open(1, customers: 12);
        GeneratorRow row = Street.Show(1, left: false);
        // Speed is the length of a round in seconds. Half a round must not offer anything to
        // collect, and the other half with 0.5 seconds to spare must.
        Host.Run(flowers.speed / 2);
        Assert.False(row.CollectButton.Object.Active);
        Host.Picture("row_producing");
        Host.Run(flowers.speed / 2 + 0.5);
        Host.Picture("row_ready");
        double before = Street.Game.Held(Street.Cash);
        Host.Tap("CollectButton");
        // Exactly one payout is added, although the row has run a little longer than one round.
        Assert.Equal((before + flowers.payout, false), (Street.Game.Held(Street.Cash), row.CollectButton.Object.Active));

        // The cash alone does not automate the business. The tap opens a dialog about what is
        // missing, and only the button in there completes it.
        Street.Game.Give(Street.Cash, flowers.costToAutomate);
        Host.Tap("AutomateButton");
        Host.Step(30);
        Host.Picture("dialog_AutomateMissingItemsModal");
        Host.Tap("ActionButtonAutomate");
        // One and a half rounds are long enough for a payout to fall due. The collect button must
        // stay hidden, since nobody has to tap any more.
        Host.Run(flowers.speed * 1.5);
        Assert.Equal((true, null), (flowers.IsAutomated(), Dialog));
        Assert.Equal((false, false), (row.CollectButton.Object.Active, row.AutomateButton.Object.Active));
        Host.Picture("row_automated");
    }

    [Fact]
    public void A_business_that_is_very_fast_stays_so_on_the_screen()
    {
        IGenerator bakery = Street.Open(0, customers: 100, automated: true);
        double usual = bakery.speed;
        GeneratorRow row = Street.Show(0);
        SceneObject rush = row.Node.Find("Overlay/PostpurchaseDisplay/Board/Takings/Rush")!.Object;
        Assert.False(rush.Active);
        // The factor is chosen so that a round lasts half a second whatever the usual speed is: a
        // round of 3 seconds hurried by 6 takes 0.5.
        Street.Hurry(usual * 2, seconds: 5);
        Host.Run(1);
        Host.Picture("row_fast");
        Assert.Equal((0.5, true), (bakery.speed, rush.Active));
        Host.Run(5);
        // Six seconds have passed and the hurry of five is over, so the speed is the usual one
        // again. The rush display is still expected to be active at this moment.
        Assert.Equal((usual, true), (bakery.speed, rush.Active));
    }

    [Fact]
    public void Its_anchors_are_named_after_the_business()
    {
        GeneratorRow row = Street.Show(0);
        Anchor[] anchors = [.. row.GetAllInChildren<Anchor>()];
        // The order counts as well as the names: top, the row itself, bottom.
        Assert.Equal([row.GeneratorId + ":TOP", row.GeneratorId, row.GeneratorId + ":BOTTOM"], anchors.Select(anchor => anchor.Name));
    }

    [Fact]
    public void Numbers_fit_in_however_large_they_grow()
    {
        string[] money = ["1", "999", "99.99K", "999.99ZZ"];
        int[] customers = [1, 24, 999, 9998];
        for (int i = 0; i < money.Length; i++)
        {
            Street.Open(i);
            // Each row sits 520 lower than the one before, at 700, 180, -340 and -860, and the
            // sides alternate, so that one picture holds them all.
            GeneratorRow row = Street.Show(i, y: 700 - 520 * i, left: i % 2 == 0);
            Label Text(string path) => row.Node.Find("Overlay/PostpurchaseDisplay/Board/" + path)!.Object.Get<Label>()!;
            Label[] texts = [Text("Takings/Amount"), Text("UpgradeButton/Cost"), Text("UpgradeButton/Amount"), Text("Customers"), Text("Target/Next/Number")];
            texts[0].Text = "$" + money[i];
            texts[1].Text = "<sprite=\"coin\" index=0>" + money[i];
            texts[2].Text = $"+{customers[i]}<sprite=\"Icon_Worker\" index=0 tint=1>";
            texts[3].Text = $"{customers[i]}";
            texts[4].Text = $"{customers[i] + 1}";
            // The labels shrink their text to fit. Below 27 it would be too small for this test,
            // so a longer number format has to fit in at that size or above.
            Assert.All(texts, text => Assert.InRange(text.ShownFontSize, 27, 60));
        }
        Host.Run(seconds: 1);
        Host.Picture("row_numbers");
    }
}
