/*
 * Plays upgrades of shops and people from the list through the dialogs to the town, and checks
 * that what is paid, promised and finally earned agree. FallShort sets the stock a given amount
 * below the next level's needs, and Gain reads the promised factor from a dialog, which is later
 * compared with the shop's payout. Other tests cover double clicks, prices that change or are
 * huge, the badge on the filter, and the animated way through the town. Each test has its own
 * WholeGame, and the order of taps follows the order in which the dialogs open.
 */
using System.Numerics;
using Localization;
using UI;
using UI.Modals;
using UI.Screens;
using Veltrane;
using static Tests.Features.Cards.Upgrading;

namespace Tests.Features.Cards;

public sealed class UpgradeTests
{
    /// <summary>
    /// Missing goods are paid for in pearls, out of the 20 that FallShort leaves. One card costs 3;
    /// the 7 for 1.5 cards and half a lantern equals two cards at 3 and one pearl for the lantern.
    /// </summary>
    [Theory]
    [InlineData(0, 0, 0)]
    [InlineData(1, 0, 3)]
    [InlineData(1.5, 0.5, 7)]
    public void A_shop_is_renovated_by_taps_and_takes_what_was_promised(double cardsShort, double lanternsShort, double price)
    {
        using var game = new WholeGame(day: 2);
        GeneratorRow row = game.OpenBakery();
        // Must be read before the upgrade, as both the promise and the town's display are measured
        // against it.
        double before = row.Generator.payout;
        FallShort(game, Bakery, cardsShort, lanternsShort);
        game.Tap("Shops");
        if (price == 0) game.Look(game.Screens.GetActiveScreen!, "shops");
        RenovateGeneratorPanel panel = ((RenovateScreen)game.Screens.GetActiveScreen!).GetGeneratorPanel(Bakery)!;
        // Taps where this panel's own button is, because the other panels have buttons of the same
        // name.
        game.Host.Tap(Camera.Main!.WorldToScreen(panel.RenovateButton.GetInChildren<Label>()!.Node.Position));
        game.Host.Run(0.5);
        game.Look(game.Dialog<RenovateConfirmModal>(), $"renovate_for_{price}");
        // The factor shown to the player is taken from the dialog itself, so the later check
        // compares the promise with the result.
        double promised = Gain(game, "Content/Takings");
        // A cost may be seen only when something is missing, and its text is read only if it is
        // seen. The ">" closes the markup before the number and keeps 13 from passing for 3.
        Assert.Equal(price > 0, game.Sees("Buy/Cost") && game.Text("Buy/Cost").EndsWith($">{price}"));

        game.Tap("ConfirmButton");
        game.Look(game.Dialog<GeneralUpgradeSuccessModal>(), "renovated");
        // The level and the pearls change with the confirmation, while the success dialog is still
        // open.
        Assert.Equal((1, 20 - price), (game.Card(Bakery).currentLevel, game.Amount(Pearls)));
        game.Tap("ConfirmButton");
        string takings = row.Object.Name + "/Overlay/PostpurchaseDisplay/Board/Takings/Amount";
        // The town still shows the old takings although the level has risen. The new sum appears
        // only when the animation has played, so this has to be read before AwaitTown.
        Assert.Equal($"${before:0.##}", game.Text(takings));
        if (price == 0) game.Host.Film("upgrade_in_town", 3, moments: 6);
        game.AwaitTown();
        // Compared to six decimals, since the promised factor is a quotient of displayed numbers.
        Assert.Equal(before * promised, row.Generator.payout, 6);
        Assert.Equal($"${before * promised:0.##}", game.Text(takings));
        game.Tap("Shops");
        // The label counts from 1 while currentLevel counts from 0, so level 1 reads "2".
        Assert.Equal("2", panel.Node.Find("Heading/Level/Number")!.Object.Get<Label>()!.Text);
    }

    /// <summary>
    /// For a person the missing goods are bought in a second dialog, which comes up only when the
    /// price is above 0. Two cards cost 4; 1.5 cards and a quarter of a lantern cost 5, which
    /// equals two cards at 2 and one pearl.
    /// </summary>
    [Theory]
    [InlineData(0, 0, 0)]
    [InlineData(2, 0, 4)]
    [InlineData(1.5, 0.25, 5)]
    public void A_person_rises_by_taps_and_the_shop_takes_what_was_promised(double cardsShort, double lanternsShort, double price)
    {
        using var game = new WholeGame(day: 2);
        GeneratorRow row = game.OpenBakery();
        double before = row.Generator.payout;
        FallShort(game, Hazel, cardsShort, lanternsShort);
        game.Tap("People");
        if (price == 0) game.Look(game.Screens.GetActiveScreen!, "people");
        game.Tap(Hazel);
        game.Look(game.Dialog<CharacterUpgradeModal>(), $"person_for_{price}");
        double promised = Gain(game, "BoostLine(Clone)");
        game.Tap("Buttons/UpgradeButton");
        if (price > 0)
        {
            game.Look(game.Dialog<BuyMissingCharacterItemsModal>(), "person_missing");
            Assert.EndsWith($">{price}", game.Text("ConfirmButton/Cost"));
            game.Tap("ConfirmButton");
        }

        // The level is already 1 and the pearls are gone, but the card still reads "1". It turns
        // to "2" during the half second that follows, so this check must come before Run.
        Assert.Equal((1, 20 - price, "1"), (game.Card(Hazel).currentLevel, game.Amount(Pearls), game.Text("Content/Card/Level/Number")));
        game.Host.Run(0.5);
        game.Look(game.Dialog<CharacterUpgradeSuccessModal>(), "person_risen");
        Assert.Equal("2", game.Text("Content/Card/Level/Number"));
        game.Tap("ConfirmButton");
        // The way through the town starts when the success dialog is confirmed. The payout is
        // compared once it has ended.
        Assert.True(game.Town().UpgradeAnimation.CurrentlyAnimating);
        game.AwaitTown();
        Assert.Equal(before * promised, row.Generator.payout, 6);
    }

    /// <summary>Where the list is clicked, the buttons of the dialogs come up, too.</summary>
    [Theory]
    [InlineData("People", 270, 320, nameof(CharacterUpgradeModal), nameof(BuyMissingCharacterItemsModal))]
    [InlineData("Shops", 390, 290, nameof(RenovateConfirmModal))]
    public void A_double_click_opens_a_dialog_and_spends_nothing(string list, int x, int y, params string[] dialogs)
    {
        using var game = new WholeGame(day: 10);
        List<IUpgradeableCurrency> cards = [.. game.Stats.AllCharacterCards, .. game.Stats.AllGeneratorCards];
        // Each obtained card lacks one copy, so an upgrade would cost pearls and be noticed.
        foreach (IUpgradeableCurrency card in cards.Where(card => card.obtained)) FallShort(game, card.currencyData.id, cards: 1, lanterns: 0);
        // Has to follow the loop, because each FallShort sets the lanterns and pearls anew.
        game.Hold((Lanterns, 500), (Pearls, 500));
        game.Tap(list);
        if (list == "People") game.Screens.JumpToCharacterAnchor("mg01_basil_card");
        var place = new Vector2(x, y);
        // The pauses cover quick and slow double clicks. For each, the dialogs are opened one
        // after another by a double click of their own, and closed before the next pause.
        foreach (double pause in new[] { 0.05, 0.15, 0.3, 0.45 })
        {
            foreach (string dialog in dialogs)
            {
                // A second of rest separates this pair of taps from the one before.
                game.Host.Run(1);
                game.Host.Tap(place);
                game.Host.Run(pause);
                game.Host.Tap(place + new Vector2(15, 0));
                // The pair may lead one dialog further and no more. Both balances must still be
                // 500.
                Assert.Equal((dialog, 500, 500), (game.Screens.ActiveModal?.GetType().Name, game.Amount(Pearls), game.Amount(Lanterns)));
            }
            game.CloseDialogs();
        }

        // The counter-check: single taps a second apart do get through every dialog and pay, one
        // tap for each dialog and one to confirm. Without it, a place that misses the buttons
        // would pass the checks above.
        for (int i = 0; i <= dialogs.Length; i++)
        {
            game.Host.Run(1);
            game.Host.Tap(place);
        }
        Assert.True(game.Amount(Pearls) < 500 && game.Amount(Lanterns) < 500);
    }

    /// <summary>
    /// On day 10 the bakery's card can be upgraded but is not among the day's shops. The badge on
    /// the other filter therefore has to point to it, and goes away once that filter is open.
    /// </summary>
    [Fact]
    public void In_the_morning_the_list_stays_open_and_a_badge_leads_to_the_cards_of_shops_that_are_closed_all_day()
    {
        using var game = new WholeGame(day: 10);
        game.Hold((Bakery, 100), (Lanterns, 500));
        game.Tap("Shops");
        Assert.True(game.Sees("Filter/All/Alert"));
        game.Look(game.Screens.GetActiveScreen!, "shops_ready_elsewhere");
        game.Tap("Filter/All");
        Assert.False(game.Sees("Filter/All/Alert"));
        game.Host.Tap(Camera.Main!.WorldToScreen(((RenovateScreen)game.Screens.GetActiveScreen!).GetGeneratorPanel(Bakery)!.RenovateButton.GetInChildren<Label>()!.Node.Position));
        game.Host.Run(0.5);
        // The first tap pays and the second closes the success dialog. The list is still the
        // current screen afterwards, instead of the town.
        game.Tap("ConfirmButton", "ConfirmButton");
        Assert.Equal((1, GameScreen.Type.RenovateScreen), (game.Card(Bakery).currentLevel, game.Screens.CurrentScreen));
        // Without bakery cards no further level is ready, so the badge must stay away when the
        // filter goes back to the day's shops.
        game.Hold((Bakery, 0));
        game.Tap("Filter/Today");
        Assert.False(game.Sees("Filter/All/Alert"));

        game.Tap("People");
        Assert.False(game.Sees("mg01_hives_card"), "They come tomorrow");
    }

    [Fact]
    public void The_list_of_shops_keeps_up_with_the_weather()
    {
        using var game = new WholeGame(day: 3);
        // The total income is compared with the bakery's alone below, which holds only while no
        // other shop adds to it.
        game.AutomateFirstShop();
        IGenerator bakery = game.Stats.StageGenerators[0];
        game.Tap("Shops");
        AssertTakingsShown();
        double before = bakery.payout;
        // The list stays open while the boost doubles the payout, so its texts have to change
        // without being opened again.
        game.Stats.VideoMultiplierTimedBoost!.IncrementDuration();
        game.Host.Run(2);
        Assert.Equal(2 * before, bakery.payout);
        AssertTakingsShown();

        // Checks the bakery's panel and the total at the top against the current values, so it
        // serves before and after the boost.
        void AssertTakingsShown()
        {
            RenovateGeneratorPanel panel = ((RenovateScreen)game.Screens.GetActiveScreen!).GetGeneratorPanel(Bakery)!;
            Assert.Contains(Translator.AbbreviateNumberShort(bakery.payout), panel.GetAllInChildren<Label>().Select(label => label.Text));
            Assert.StartsWith(Translator.AbbreviateNumberShort(bakery.payoutCurrencyPerSecond), game.Text("Income/Amount"));
        }
    }

    /// <summary>
    /// The goods arrive while the dialog is open. Of two cards and ten lanterns, one card is still
    /// missing, so the price must fall to 2 and the lanterns' row must go.
    /// </summary>
    [Fact]
    public void The_price_of_the_rest_follows_what_arrives_and_without_pearls_nothing_changes()
    {
        using var game = new WholeGame(day: 2);
        FallShort(game, Hazel, cards: 2, lanterns: 10);
        // Comes after FallShort, which would set the pearls back to 20. One pearl is too few for
        // the price of 2.
        game.Hold((Pearls, 1));
        game.Show<BuyMissingCharacterItemsModal>(dialog => dialog.Initialize(game.Card(Hazel)));
        game.Give(Hazel, 1);
        game.Give(Lanterns, 10);
        Assert.Equal((true, false), (game.Text("ConfirmButton/Cost").EndsWith(">2"), game.Sees("ButtonRow/Currency")));
        game.Tap("ConfirmButton");
        // The result is not used; the call is there to require that this dialog is open.
        game.Dialog<GetMoreCurrencyModal>();
        Assert.Equal((0, false, 1), (game.Card(Hazel).currentLevel, game.Card(Hazel).CanUpgrade(), game.Amount(Pearls)));
    }

    /// <summary>
    /// Both amounts are above 2,147,483,647, the largest int. A price counted in int could wrap
    /// round to a small or negative number and be paid with the 1000 pearls.
    /// </summary>
    [Fact]
    public void A_shortfall_beyond_all_counting_is_no_bargain()
    {
        using var game = new WholeGame(day: 2);
        game.Hold((Bakery, 0), (Lanterns, 0), (Pearls, 1000));
        var level = new UpgradeLevelData([new(Bakery, 3e9), new(Lanterns, 1e12)]);
        game.Show<RenovateConfirmModal>(dialog => dialog.Initialize(level, game.Card(Bakery)));
        game.Tap("ConfirmButton");
        game.Dialog<GetMoreCurrencyModal>();
        Assert.Equal((0, 1000), (game.Amount(Bakery), game.Amount(Pearls)));
    }

    /// <summary>
    /// The last number is how many stops the way has. The same card can have none or several:
    /// mg01_wren_card has none without open shops and three with three, while mg01_orla_card has
    /// none even then.
    /// </summary>
    [Theory]
    [InlineData(3, "mg01_bruna_card", 0, 0)]
    [InlineData(4, "mg01_bruna_card", 0, 1)]
    [InlineData(2, "mg01_wren_card", 0, 0)]
    [InlineData(2, "mg01_wren_card", 3, 3)]
    [InlineData(2, "mg01_orla_card", 3, 0)]
    public void The_way_through_the_town_stops_where_the_card_helps_and_leaves_all_as_it_was(int day, string cardId, int openShops, int stops)
    {
        using var game = new WholeGame(day);
        MainScreen town = game.Town();
        // Enough money for each Buy below, whatever the shops cost.
        game.Give(game.Stats.GameCurrencyId!, 1e50);
        foreach (IGenerator shop in game.Stats.StageGenerators.Take(openShops)) shop.Buy();
        game.Host.Run(2);
        game.CloseDialogs();
        Assert.Equal(stops, town.UpgradeAnimation.GetModifiedEntities(game.Card(cardId)).Count(step => step.isValid));
        // Hidden beforehand, so that an end which simply shows everything again is told apart from
        // one that restores the former state.
        town.GamePassButton.Object.SetActive(false);
        game.Screens.ShowUpgradeInTown(game.Card(cardId));
        Assert.Equal(stops > 0, town.UpgradeAnimation.CurrentlyAnimating);
        if (stops > 0)
        {
            game.Host.Run(2.2);
            game.Host.Picture("upgrade_" + cardId);
            // Ends the way by a tap instead of waiting for all its stops.
            game.Tap("Upgrades/Blocker");
            // The X of the screen that led here was at this button's place.
            game.Tap("UpgradeMode");
            Assert.False(GameSettings.UpgradeMax);
            // Straight after the end a tap on the button must do nothing. After this pause the
            // same tap has to work, so the block is only a short one.
            game.Host.Run(1.5);
            game.Tap("UpgradeMode");
            Assert.True(GameSettings.UpgradeMax);
        }
        // Holds for cards without stops as well, where no animation was started.
        Assert.Equal((false, true, false), (town.UpgradeAnimation.CurrentlyAnimating, town.GoalDisplay.Active, town.GamePassButton.Object.Active));
        Assert.Empty(town.GetAllInChildren<HighlightLayerResolver>());
        // The payout labels must read as the shops' real values again, whatever the animation
        // showed on the way.
        foreach (IGenerator shop in game.Stats.StageGenerators.Take(openShops))
            Assert.Contains(shop.PayoutText(), town.GetGeneratorRow(shop.generatorData.id).GetAllInChildren<Label>().Select(label => label.Text));
        game.Tap("Shops");
        Assert.Equal(GameScreen.Type.RenovateScreen, game.Screens.CurrentScreen);
    }

    /// <summary>
    /// The screen is changed by code while the animation runs. One frame after the return, the way
    /// must be over and the goal display back.
    /// </summary>
    [Fact]
    public void Leaving_the_town_ends_the_way_through_it()
    {
        using var game = new WholeGame(day: 4);
        game.Screens.ShowUpgradeInTown(game.Card("mg01_bruna_card"));
        game.Host.Run(1);
        game.Screens.CurrentScreen = GameScreen.Type.StoreScreen;
        game.Screens.CurrentScreen = GameScreen.Type.MainScreen;
        game.Host.Step();
        Assert.Equal((false, true), (game.Town().UpgradeAnimation.CurrentlyAnimating, game.Town().GoalDisplay.Active));
    }

    /// <summary>
    /// This person helps none of the day's shops, so there is nothing to show in the town, and a
    /// dialog tells of the gain.
    /// </summary>
    [Fact]
    public void A_level_that_does_nothing_today_is_told_in_a_dialog()
    {
        using var game = new WholeGame(day: 2);
        game.Give("mg01_orla_card", 50);
        game.Give(Lanterns, 500);
        game.Host.Run(1);
        game.Look(game.Dialog<NewCharacterModal>(), "dialog_NewCharacterModal");
        // The dialog that greets a new person has to be closed before the upgrade dialog is shown.
        game.Tap("ConfirmButton");
        game.Show<CharacterUpgradeModal>(dialog => dialog.Initialize(game.Card("mg01_orla_card")));
        // The first tap upgrades and the second closes the person's success dialog; the general
        // one comes after it.
        game.Tap("Buttons/UpgradeButton", "ConfirmButton");
        game.Look(game.Dialog<GeneralUpgradeSuccessModal>(), "risen_elsewhere");
        Assert.Equal(("Look Up", false), (game.Text("Content/Name"), game.Sees("Lines/Lower")));
        game.Tap("ConfirmButton");
        Assert.Equal((null, false), (game.Screens.ActiveModal, game.Town().UpgradeAnimation.CurrentlyAnimating));
    }

    /// <summary>
    /// Relies on the requirements listing the card first and lanterns second. If 2 cards are needed
    /// and 1.5 are to be missing, 0.5 are held. Pearls are set to 20 each time, and 0 for both
    /// amounts means exactly enough.
    /// </summary>
    private static void FallShort(WholeGame game, string cardId, double cards, double lanterns)
    {
        UpgradeRequirement[] needed = UpgradeFacts.Requirements(game.Card(cardId));
        game.Hold((cardId, needed[0].requiredAmount - cards), (Lanterns, needed[1].requiredAmount - lanterns), (Pearls, 20));
    }

    /// <summary>By how much a line such as "x2 to x2.5" says that the takings will grow.</summary>
    private static double Gain(WholeGame game, string line)
    {
        // For "x2 to x2.5" this is 2.5 / 2 = 1.25. A factor of 1 or less would mean that the line
        // promises nothing.
        double gain = Read("Next") / Read("Now");
        Assert.True(gain > 1);
        return gain;

        // Takes what follows the last "x", so "x2.5" gives 2.5, and a text without an "x" is
        // parsed whole.
        double Read(string label) => double.Parse(game.Text($"{line}/{label}").Split('x')[^1]);
    }
}
