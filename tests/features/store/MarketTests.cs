/*
 * Plays purchases, claims and trades through a running game and compares balances, dialogs and
 * saved state with what stood before. Each test builds its own WholeGame, prepares amounts or the
 * clock, and then acts mainly through the helpers of Shopping: OpenMarket gives the screen, Pick
 * scrolls to a tile before pressing it, and Press lets half a second pass afterwards. Balances
 * have to be read before the action, since the expected values are differences from them. With
 * more than one press, the presses reach the button within one frame, which is how paying or
 * claiming twice is provoked.
 */
using Features.Cards;
using Localization;
using UI;
using UI.Modals;
using UI.Screens;
using Veltrane;
using static Tests.Shopping;

namespace Tests.Features.Store;

public class MarketTests
{
    [Fact]
    public void Every_stall_can_be_read_and_jumped_to()
    {
        // KnowAllPromotions marks the types as introduced, so no introduction dialog covers the
        // market while its stalls are visited.
        using var game = new WholeGame(day: 5, offers: true, prepare: KnowAllPromotions);
        game.AutomateFirstShop();
        game.Give("shrd_currency_timeskip_4_hour", 2);
        foreach (string promotion in (string[])["special", "sweet", "barrow"]) game.Trigger(promotion);
        StoreScreen market = game.OpenMarket();
        game.Look(market, "market_top");

        // Enum.GetValues sorts by value, so SkipLast leaves out the anchor with the highest
        // number. An anchor added after it would be skipped in its place, and the present last one
        // would then be visited.
        foreach (var stall in Enum.GetValues<StoreScreen.StoreAnchors>().SkipLast(1))
        {
            market.JumpToAnchor(stall);
            game.Host.Run(0.8);
            // The jump needs time to settle, hence the 0.8 seconds before the position is read.
            // The anchor's name must equal the enum name, as that is the key of the lookup.
            Assert.InRange(market.AnchorHandler!.Anchors[stall.ToString()].Node.Position.Y, 3, 3.8);
            game.Host.Picture("market_" + stall);
        }
        Assert.All(market.GetAllInChildren<PackStoreItem>(), tile => Assert.False(tile.Node.Find("More")!.Object.Active, "a pack says that it is a bargain"));
        game.ScrollTo(market.GetInChildren<AdTicketsCurrencyStoreItem>()!.Node);
        game.Host.Picture("market_tickets");

        game.Tap("Beam/Row/BaseButton");
        // Leaving the market must also bring the frame rate to 30, so the screen and the rate are
        // compared together.
        Assert.Equal((GameScreen.Type.MainScreen, 30), (game.Screens.CurrentScreen, GameTime.TargetFrameRate));
    }

    [Fact]
    public void A_crate_is_sold_once_to_whoever_has_exactly_its_price()
    {
        using var game = new WholeGame(day: 3);
        StoreScreen market = game.OpenMarket();
        // Giving the difference sets the balance to exactly 60, whatever the day began with. That
        // is the whole price, so one purchase ends at 0 and a second could not be paid.
        game.Give(Pearls, 60 - game.Amount(Pearls));
        double lanterns = game.Amount(Lanterns);

        game.Pick(market.GetPremiumCooler(1));
        game.Look(game.Dialog<BuyCoolerModal>(), "dialog_BuyCoolerModal");
        // The odds open from the purchase dialog, and closing them must lead back to it, because
        // the next press looks for BuyCoolerModal again.
        game.Tap("Odds");
        game.Dialog<ProbabilityBreakdownModal>().Close();
        game.Host.Run(1);
        game.Press(game.Dialog<BuyCoolerModal>().PositiveButton!, presses: 2);
        game.OpenCrate();

        Assert.Equal(0, game.Amount(Pearls));
        Assert.InRange(game.Amount(Lanterns) - lanterns, 30, 50);
        // If the second press counted, it would meet an empty purse and could bring up the offer
        // of more pearls. A balance of 0 alone would not show that.
        Assert.IsNotType<GetMoreCurrencyModal>(game.Screens.ActiveModal);
    }

    [Fact]
    public void With_too_few_pearls_nothing_changes_and_the_player_is_shown_where_there_are_more()
    {
        using var game = new WholeGame(day: 3);
        // The nap tiles are there only once a shop runs by itself, and the loop below needs one of
        // them.
        game.AutomateFirstShop().generatorSavedData.isAutomated = true;
        StoreScreen market = game.OpenMarket();
        game.Give(Pearls, 4 - game.Amount(Pearls));
        double lanterns = game.Amount(Lanterns);
        // The list is taken before the purchases and goes on filling, so it must be fetched here
        // to catch a nap that pays out by mistake.
        List<double> earnings = game.Gains("time_skip_$nap_4_hours");

        // A crate, a nap and a lantern pack each cost more than the 4 pearls held. After each
        // refusal ToStore moves the market to the pearls, so Pick has to scroll back for the next
        // tile.
        foreach (Component tile in (Component[])[market.GetPremiumCooler(2), market.GetTimeSkipStoreItem(1), market.GetBuyUpgradeCurrencyOption(1)])
        {
            game.Pick(tile);
            game.Press(game.Screens.ActiveModal!.PositiveButton!);
            game.Look(game.Dialog<GetMoreCurrencyModal>(), "dialog_GetMoreCurrencyModal");
            game.Tap("ToStore");
            game.Host.Run(0.5);
            Assert.Equal((4, lanterns, StoreScreen.StoreAnchors.BuyHardCurrency), (game.Amount(Pearls), game.Amount(Lanterns), market.Anchor));
        }
        Assert.Empty(earnings);
    }

    [Fact]
    public void Naps_wait_for_a_shop_that_runs_by_itself_and_one_that_is_held_is_spent_before_pearls()
    {
        using var game = new WholeGame(day: 2);
        game.OpenMarket();
        // With no automated shop the market shows the notice in place of the tiles.
        Assert.Equal((true, false), (game.Sees("NoNaps"), game.Sees("NapTiles")));
        game.Tap("Beam/Row/BaseButton");
        game.AutomateFirstShop();
        game.Give("shrd_currency_timeskip_1_hour", 1);
        TimeSkipStoreItem nap = game.OpenMarket().GetTimeSkipStoreItem(0);
        double pearls = game.Amount(Pearls);
        List<double> earnings = game.Gains("time_skip_$nap_1_hour");

        game.Pick(nap);
        game.Press(game.Dialog<UseTimeSkipModal>().PositiveButton!);
        // One nap was held, so it drops to 0 while the pearls stay as they were. Only the next
        // pick of the same tile leads to the dialog that asks for pearls.
        Assert.Equal((pearls, 0), (game.Amount(Pearls), game.Amount("shrd_currency_timeskip_1_hour")));
        game.CloseDialogs();

        game.Pick(nap);
        game.Look(game.Dialog<BuyTimeSkipModal>(), "dialog_BuyTimeSkipModal");
        game.Press(game.Dialog<BuyTimeSkipModal>().PositiveButton!, presses: 2);
        Assert.Equal(pearls - 10, game.Amount(Pearls));
        // The order counts: the held nap pays an hour of earnings (3600 seconds) and then takes
        // itself, -1, and the bought one pays the same and then takes 10 pearls. A double press
        // that counted twice would add a further pair.
        Assert.Equal([game.Stats.CalculateEarningsAt(3600), -1, game.Stats.CalculateEarningsAt(3600), -10], earnings);
    }

    [Fact]
    public void A_double_press_takes_a_pack_once()
    {
        using var game = new WholeGame(day: 2);
        StoreScreen market = game.OpenMarket();
        (double pearls, double lanterns) = (game.Amount(Pearls), game.Amount(Lanterns));
        game.AssertFairPacks();

        // Index 1 is the second pearl pack, which brings 2 pearls.
        game.Pick(market.GetAllInChildren<HardCurrencyStoreItem>()[1], presses: 2);
        game.Look(game.Dialog<PurchaseCompleteModal>(), "dialog_PurchaseCompleteModal");
        game.Tap("Ok");
        game.Pick(market.GetInChildren<AdTicketsCurrencyStoreItem>()!);
        Assert.Equal(Translator.Phrase("purchasecomplete_adtickets_body"), game.Text("Message"));
        game.Tap("Ok");
        game.Pick(market.GetBuyUpgradeCurrencyOption(1));
        game.Look(game.Dialog<BuyCurrencyModal>(), "dialog_BuyCurrencyModal");
        game.Press(game.Dialog<BuyCurrencyModal>().PositiveButton!, presses: 2);

        Assert.Null(game.Screens.ActiveModal);
        // The pearls gain 2 from the pack and lose 5 for the 100 lanterns, a net of -3. One ticket
        // comes from the ticket tile. Any press counted twice would shift one of the three
        // amounts.
        Assert.Equal((pearls + 2 - 5, lanterns + 100, 1), (game.Amount(Pearls), game.Amount(Lanterns), game.Amount("shrd_currency_skipits")));
    }

    [Theory]
    [InlineData("EN", "At midnight")]
    [InlineData("DE", "Um Mitternacht")]
    public void Each_pack_is_there_once_a_day_and_then_more_pearls_are_to_be_had_elsewhere(string language, string next)
    {
        // Ten minutes before midnight UTC, so that a short run further down crosses into the next
        // day with the market still open.
        using var game = new WholeGame(day: 3, language: language, at: new DateTimeOffset(2026, 3, 2, 23, 50, 0, TimeSpan.Zero));
        StoreScreen market = game.OpenMarket();
        double pearls = game.Amount(Pearls);
        foreach (PackStoreItem tile in market.GetAllInChildren<PackStoreItem>())
        {
            game.Pick(tile);
            game.Tap("Ok");
            // Calling OnClick passes by the disabled button, so the tile itself has to refuse. No
            // dialog may follow.
            tile.OnClick();
            Assert.Equal((null, false, next), (game.Screens.ActiveModal, tile.Get<Button>()!.Enabled, tile.Node.Find("Taken/Text")!.Object.Get<Label>()!.Text));
        }
        Assert.Equal((pearls + 21, 6), (game.Amount(Pearls), game.Amount("shrd_currency_skipits")));
        game.ScrollTo(market.GetInChildren<HardCurrencyStoreItem>()!.Node);
        Assert.All(market.GetAllInChildren<PackStoreItem>(), tile => Assert.True(tile.Get<Animator>()!.CurrentState.Is("Rests")));
        game.Look(market, "market_packs_taken_" + language);

        game.Tap("Pearls/Add");
        game.Look(game.Dialog<GetMoreCurrencyModal>(), "dialog_GetMoreCurrencyModal_taken_" + language);
        // With the pearl packs taken there is nothing to send the player to in the market, so the
        // dialog leads to the offers instead.
        Assert.False(game.Sees("ToStore"));
        game.Tap("ToOffers");
        game.Dialog<FreeOffersModal>().Close();

        game.Host.Run(TimeSpan.FromMinutes(10).TotalSeconds);
        game.Pick(market.GetInChildren<HardCurrencyStoreItem>()!);
        // The 21 pearls of the first round plus 1 from the first pack, which midnight made
        // available again without reopening the market.
        Assert.Equal(pearls + 22, game.Amount(Pearls));

        // The clock was a day ahead, and is set right.
        game.Restart(prepare: () => game.Host.Clock.SetUtcNow(new DateTimeOffset(2026, 3, 2, 23, 55, 0, TimeSpan.Zero)));
        // The last claim was made on 3 March and the clock now says 2 March. The pack must be open
        // again: a claim dated in the future may not lock it until that day has passed.
        game.Pick(game.OpenMarket().GetInChildren<HardCurrencyStoreItem>()!);
        Assert.Equal(pearls + 23, game.Amount(Pearls));
    }

    [Fact]
    public void A_double_press_empties_the_bank_once()
    {
        using var game = new WholeGame(day: 4);
        var bank = game.OpenMarket().GetInChildren<PiggyBankOffer>()!;
        game.ScrollTo(bank.Node);
        game.Host.Tap("PiggyBankOffer(Clone)/Open");
        // The second click goes straight to the handler, with null for the event data and no time
        // in between, so the bank has to guard the claim itself.
        bank.OnPointerClick(default!);
        game.Host.Run(0.5);
        Assert.Equal(1, game.Get<BankService>().ClaimCount);
    }

    [Fact]
    public void A_card_of_the_shelf_is_sold_for_each_press_until_the_lanterns_or_the_time_run_out()
    {
        using var game = new WholeGame(day: 3);
        StoreScreen market = game.OpenMarket();
        ITimedCurrency card = game.Stats.CurrentStage!.timedCurrencySets![0].TimedCurrencies[0];
        string price = card.GetPurchaseCostCurrency().currencyData.id;
        // Sets the balance to 2.6 times the first price. That pays for two cards even though the
        // price changes after the first, and leaves too little for a third.
        game.Give(price, 2.6 * card.GetPurchaseCost() - game.Amount(price));
        Assert.True(game.Sees("Countdown/New"));

        game.Pick(market.GetInChildren<UpgradeableCurrencyCard>()!.GetInChildren<Button>()!);
        var dialog = game.Dialog<BuyTimedCardModal>();
        game.Look(dialog, "dialog_BuyTimedCardModal");
        // Three presses in one frame each count as a wish to buy, so the third is stopped by the
        // lanterns and not by a guard against double clicks.
        game.Press(dialog.PositiveButton!, presses: 3);
        Assert.Equal((2, false), (card.Purchased, dialog.PositiveButton!.Interactable));

        game.Wait(TimeSpan.FromHours(4));
        // When the shelf's time is up the open dialog has to go as well, and the count of
        // purchases begins again at 0.
        Assert.Equal((false, 0), (dialog.Exists(), card.Purchased));
        Assert.Equal(3, market.GetAllInChildren<UpgradeableCurrencyCard>().Count);
    }

    [Fact]
    public void A_double_click_buys_one_card_of_the_shelf_as_the_next_has_another_price()
    {
        using var game = new WholeGame(day: 3);
        game.Give(Lanterns, 1000);
        game.Give(Pearls, 1000);
        ITimedCurrency card = game.Stats.CurrentStage!.timedCurrencySets![0].TimedCurrencies[0];
        game.Pick(game.OpenMarket().GetInChildren<UpgradeableCurrencyCard>()!.GetInChildren<Button>()!);
        // The button gets a name that Host.Tap can find. Press is no use here, as it waits half a
        // second after each tap and would never make a quick double click.
        game.Dialog<BuyTimedCardModal>().PositiveButton!.Object.Name = "Price";
        int price = card.GetPurchaseCost();

        game.Host.Tap("Price");
        game.Host.Run(0.1);
        // This tap follows after 0.1 seconds and must buy nothing, because the price has changed
        // since the player aimed. After another half second a tap counts again.
        game.Host.Tap("Price");
        Assert.Equal(1, card.Purchased);
        Assert.NotEqual(price, card.GetPurchaseCost());

        game.Host.Run(0.5);
        game.Host.Tap("Price");
        Assert.Equal(2, card.Purchased);
    }

    [Fact]
    public void New_cards_on_the_shelf_are_told_of_at_once()
    {
        using var game = new WholeGame(day: 3);
        game.OpenMarket();
        game.Tap("Beam/Row/BaseButton");
        // Having visited the market clears the badge, so the one seen at the end can only come
        // from the new cards.
        Assert.False(game.Sees("Store/On/Alert/Badge(Clone)"));
        ((TimedCurrencySet)game.Stats.CurrentStage!.timedCurrencySets![0]).OnTimerEnded(1);
        Assert.True(game.Sees("Store/On/Alert/Badge(Clone)"));
    }

    [Fact]
    public void The_free_crate_is_saved_as_claimed_with_what_it_gave()
    {
        using var game = new WholeGame(day: 2);
        game.Host.Run(2.5);
        game.Tap("FreeCrate");
        game.Host.Run(2);
        double lanterns = game.Amount(Lanterns);
        game.Tap("TimedCoolerStoreItem(Clone)");
        game.Dialog<CoolerModal>();
        // The crate's dialog is still open, yet the lanterns are already paid. The game is then
        // killed in this state, so claim and contents must both have been saved by now.
        Assert.True(game.Amount(Lanterns) > lanterns);
        lanterns = game.Amount(Lanterns);

        game.Restart(killed: true);
        TimedCoolerStoreItem tile = game.OpenMarket().GetTimedCooler(0);
        Assert.Equal((lanterns, TimedCoolerStoreItem.ButtonStates.Unavailable), (game.Amount(Lanterns), tile.CurrentState));
        // The wait is four hours, and a few seconds of it have passed, which the caption shows as
        // 3h59m.
        Assert.StartsWith("3h59m", game.Text("Wait/Time/Left"));
        game.ScrollTo(tile.Node);
        game.Look(tile, "market_crate_waits");
        game.Wait(TimeSpan.FromHours(4));
        Assert.Equal(TimedCoolerStoreItem.ButtonStates.Available, tile.CurrentState);
    }

    /// <summary>
    /// A capital letter is a card the player has, a small one a stranger. From "abCD" with 1
    /// stranger come a, then C and D. "ABCD" has no strangers, so three held cards fill the slots.
    /// "abb" shows that a face can repeat, and "A" that fewer than three may come back.
    /// </summary>
    [Theory]
    [InlineData("abCD", 1, "aCD")]
    [InlineData("abcD", 2, "abD")]
    [InlineData("abc", 0, "abb")]
    [InlineData("ABCD", 3, "ABC")]
    [InlineData("A", 1, "A")]
    public void A_crates_tile_shows_strangers_first_and_then_those_that_the_player_has(string candidates, int strangers, string faces)
    {
        using var game = new WholeGame(day: 1);
        var cards = candidates.Zip(game.Stats.AllCharacterCards, (letter, card) => (letter, Card: (ICurrency)card)).ToList();
        foreach ((char letter, ICurrency card) in cards) card.currencySavedData.obtained = char.IsUpper(letter);

        List<ICurrency> picked = PremiumCoolerStoreItem.PickFaces([.. cards.Select(entry => entry.Card)], slots: 3, strangers);
        // Turns the picked cards back into letters by finding the same object, so the order of the
        // faces is compared too.
        Assert.Equal(faces, string.Concat(picked.Select(card => cards.Find(entry => entry.Card == card).letter)));
    }

    [Fact]
    public void A_trade_at_the_quay_can_be_left_for_later_and_is_made_once()
    {
        using var game = new WholeGame(day: 3);
        game.Give(Lanterns, 100);
        game.Get<TradeService>().OnTimerEnded(1);
        // The offer is read from the save and the amounts are taken from it, so the test holds for
        // whichever trade was drawn.
        Trade trade = PlayerSaveState.Instance.CurrentSave.TradeSaveData.LoadLastTrade();
        (double given, double got) = (game.Amount(trade.InputAmount.currencyId), game.Amount(trade.OutputAmount.currencyId));
        game.Screens.GetActiveScreen!.AnchorHandler!.Get<ScrollView>()!.VerticalPosition = 0;
        game.Host.Run(1.5);

        game.Tap("Trade");
        game.Look(game.Dialog<TradeModal>(), "dialog_TradeModal");
        // Closes the dialog without trading and opens it again from the town. The same offer has
        // to be waiting.
        game.Tap("TradeModal(Clone)/Panel/Close", "Trade");
        game.Press(game.Dialog<TradeModal>().PositiveButton!, presses: 2);
        game.Host.Run(1.5);
        game.Look(game.Dialog<TradeRewardsModal>(), "dialog_TradeRewardsModal");

        Assert.Equal(
            (given - trade.InputAmount.currencyAmount, got + trade.OutputAmount.currencyAmount, false),
            (game.Amount(trade.InputAmount.currencyId), game.Amount(trade.OutputAmount.currencyId), game.Sees("Trade")));
    }

    [Fact]
    public void A_trade_for_lanterns_says_how_many_it_brought()
    {
        using var game = new WholeGame(day: 3);
        game.Give(Lanterns, 1110);
        var dialog = game.Show<TradeRewardsModal>(shown => shown.SetExchange(new Exchange(new("mg01_generator01_card", 2, false), new(Lanterns, 18, false))));
        Assert.Contains("x18", dialog.GetAllInChildren<Label>().Select(label => label.Text));
    }

    [Fact]
    public void A_gift_is_paid_once_when_its_dialog_is_closed()
    {
        using var game = new WholeGame();
        double pearls = game.Amount(Pearls);
        var gift = game.Show<SupportUpdateModal>(dialog => dialog.SetReward(Pearls, 15, "source_support", null, " "));
        // Nothing is paid while the dialog is open, and the title reads "A gift for you" although
        // null and a blank were passed as texts.
        Assert.Equal((pearls, "A gift for you"), (game.Amount(Pearls), game.Text("Title/Text")));
        game.Press(gift.PositiveButton!, presses: 2);
        Assert.Equal(pearls + 15, game.Amount(Pearls));

        game.Show<DeepLinkUnredeemableModal>(dialog => dialog.SetErrorMessage("CAE-"));
        Assert.Contains("(CAE-)", game.Text("Message"));
    }
}
