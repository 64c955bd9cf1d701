/*
 * Covers trades from the pairs a TradeSet forms up to the offers a TradeService makes, saves and
 * withdraws. The first tests ask a TradeSet directly which trades exist and which are valid. The
 * others go through Market, which sets up a town, a service and the button, and then raise the
 * event of a loaded stage to get an offer. The current offer and the wait for the next are kept in
 * PlayerSaveState, which is how they outlive a service.
 */
using Tests.Model.Economy;
using UI;
using Veltrane;

namespace Tests.Model.Content;

public class TradeTests
{
    [Fact]
    public void Trades_are_made_of_every_pair_of_tagged_currencies_once()
    {
        using var host = new GameHost();
        Town town = host.NewTown();
        // The input of 2 is multiplied by 1.1 and the resulting 2.2 is rounded up, so this
        // currency fetches 3 where "b" fetches 2.
        town.AddCurrency(new { id = "a", customExchangeValue = 1.1 }, null, "given");
        town.AddCurrency(new { id = "b" }, null, "given", "taken");
        town.AddCurrency(new { id = "c" }, null, "taken");
        // Has the same tags, rate and amount as the other trade, so it adds no pairs: four trades
        // come out, not eight.
        var twice = new TradeData("again", "given", "taken", "rate", 2);
        TradeSet trades = Trades(town, new TradeData("trade", "given", "taken", "rate", 2), twice);

        Assert.Equal(
            ["a>3 b", "a>3 c", "b>2 b", "b>2 c"],
            trades.Trades.Select(trade => $"{trade.InputAmount.currencyId}>{trade.OutputAmount}"));

        // 1.9 is short of the 2 needed, so both trades of "a" drop out. "b" can pay, but trading
        // it for itself is not valid, which leaves only "b" for "c".
        town.Give("a", 1.9);
        town.Give("b", 2);
        Assert.Equal(["c"], trades.GetValidTrades().Select(trade => trade.OutputAmount.currencyId));
        Assert.Empty(trades.GetValidTradesWithOutputTag("given"));
    }

    [Fact]
    public void More_of_a_card_at_its_top_level_could_be_had_but_is_never_offered()
    {
        using var host = new GameHost();
        Town town = host.NewTown().Open();
        town.AddCurrency(new { id = "wood" }, null, "given").Set(1, "test");
        // A card is matched by the id of its rarity, here "taken", where a plain currency is
        // matched by its tags. Having no upgrade levels, this one is at its top from the start.
        town.AddCard(new { id = "finished" }, new RarityData("taken", 1)).Set(1, "test");
        Assert.Single(Trades(town, new TradeData("trade", "given", "taken", "rate", 1)).GetValidTrades());

        Market market = new(host, town);
        market.LoadStage();
        Assert.False(market.Button.Object.Active);
    }

    [Fact]
    public void Cards_are_traded_only_once_they_are_owned()
    {
        using var host = new GameHost();
        Town town = host.NewTown();
        town.AddCard(new { id = "old" }, new RarityData("old", 1)).Set(5, "test");
        UpgradeableCurrency fresh = town.AddCard(new { id = "new", upgradeLevelDatas = new object[] { new { }, new { } } }, new RarityData("new", 1));
        TradeSet trades = Trades(town, new TradeData("trade", "old", "new", "rate", 1));
        Assert.Empty(trades.GetValidTrades());
        // An amount of zero is enough to count as owned; before this call the card has never been
        // obtained.
        fresh.Set(0, "test");
        Assert.Single(trades.GetValidTrades());
    }

    [Fact]
    public void A_trade_is_offered_made_and_followed_by_another_after_a_while()
    {
        using var host = new GameHost();
        Market market = new(host);
        market.LoadStage();
        Assert.True(market.Button.Object.Active);

        market.Button.Press();
        // The town holds one wood, so of the five sizes only the trade of one for one can have
        // been offered.
        market.Service.AcceptCurrentTrade();
        Assert.Equal((0, 1), market.Held);
        Assert.False(market.Button.Object.Active);
        float wait = PlayerSaveState.Instance.CurrentSave.TradeSaveData.RemainingTime();
        // The wait is drawn between 10 and 15 minutes, with a second to spare at either end.
        Assert.InRange(wait, 599, 901);

        host.Expect("There is no active trade");
        market.Service.AcceptCurrentTrade();
        // With wood to pay again, only the wait can keep the button hidden.
        market.Town.Give("wood", 1);
        market.Town.Bus.QueueEvent(new TimeSkipEvent { TimeSkipped = 60 });
        Assert.Equal(wait - 60, PlayerSaveState.Instance.CurrentSave.TradeSaveData.RemainingTime(), 1.0);
        Assert.False(market.Button.Object.Active);
        // An hour is more than the longest wait, so the next offer is due at once.
        market.Town.Bus.QueueEvent(new TimeSkipEvent { TimeSkipped = 3600 });
        Assert.True(market.Button.Object.Active);
    }

    [Fact]
    public void An_offer_survives_a_restart_even_when_it_can_no_longer_be_paid()
    {
        using var host = new GameHost();
        Market market = new(host);
        market.LoadStage();
        // Stops the first service before a second one is built over the same town and bus.
        market.Service.Cleanup();
        // Give sets the amount held instead of adding to it, so this takes the one wood away.
        market.Town.Give("wood", 0);

        market = new Market(host, market.Town);
        market.LoadStage();
        Assert.True(market.Button.Object.Active);
        host.Expect("The player does not have enough of the input currency");
        market.Service.AcceptCurrentTrade();
    }

    [Fact]
    public void An_offer_of_something_that_is_gone_makes_way_for_another()
    {
        using var host = new GameHost();
        Market market = new(host);
        // The save names an output that the town does not have, so loading the stage must replace
        // the offer.
        TradeSaveData save = PlayerSaveState.Instance.CurrentSave.TradeSaveData;
        (save.tradeInputCurrencyId, save.tradeOutputCurrencyId) = ("wood", "card_of_last_year");
        market.LoadStage();
        Assert.Equal("stone", save.tradeOutputCurrencyId);
        market.Service.AcceptCurrentTrade();
        Assert.Equal((0, 1), market.Held);
    }

    [Fact]
    public void A_wait_of_the_last_stage_neither_delays_nor_replaces_the_offer_of_the_next()
    {
        using var host = new GameHost();
        Market market = new(host);
        market.LoadStage();
        // Turning the offer down starts the wait that must not reach into the next stage.
        market.Service.RejectCurrentTrade();

        var next = new NewStageAction(market.Town.Currencies, new DifficultyManager());
        next.Load(market.Town.Stage);
        market.Town.Bus.QueueAction(next);
        int offered = 0;
        // Subscribed only now, so the offer of the first stage is not counted.
        market.Town.Bus.SubscribeEventListener<TradeOfferedEvent>(_ => offered++);
        market.LoadStage();
        Assert.Equal(1, offered);
        // Long enough for the old wait to have run out; a timer left over from it would make a
        // second offer.
        host.Clock.Advance(TimeSpan.FromHours(1));
        host.Step(2);
        Assert.Equal(1, offered);
    }

    [Theory]
    [InlineData(false, false)]
    [InlineData(true, true)]
    public void A_locked_trade_is_shown_only_during_events(bool inEvent, bool shown)
    {
        using var host = new GameHost();
        Market market = new(host, unlocked: false);
        PlayerSaveState.Instance.Root.SharedSave.UserSavedData.inEvent = inEvent;
        market.LoadStage();
        Assert.Equal(shown, market.Button.Object.Active);
        // The offer is made and saved in both cases; the lock only hides the button.
        Assert.Equal("wood", PlayerSaveState.Instance.CurrentSave.TradeSaveData.tradeInputCurrencyId);
    }

    [Fact]
    public void Every_size_that_can_be_paid_comes_sooner_or_later()
    {
        using var host = new GameHost();
        Market market = new(host);
        // Four wood can pay for sizes 1 to 4 but not for 5.
        market.Town.Currencies.GetCurrency("wood")!.Set(4, "test");
        market.LoadStage();
        SortedSet<double> offered = [];
        // Ending the timer replaces the offer with a newly drawn one. If the four sizes are
        // equally likely, a given one is absent from 40 draws about once in 100,000 runs.
        for (int i = 0; i < 40; i++)
        {
            offered.Add(PlayerSaveState.Instance.CurrentSave.TradeSaveData.tradeInputCurrencyAmount);
            market.Service.OnTimerEnded(1);
        }
        Assert.Equal([1, 2, 3, 4], offered);
    }

    [Fact]
    public void An_offer_goes_when_its_card_has_reached_the_top_level()
    {
        using var host = new GameHost();
        Town town = host.NewTown().Open();
        town.AddCurrency(new { id = "wood" }, null, "given").Set(9, "test");
        // With two levels the card still has one to reach, so it can be offered until the upgrade
        // below.
        UpgradeableCurrency young = town.AddCard(new { id = "young", upgradeLevelDatas = new object[] { new { }, new { } } }, new RarityData("taken", 1));
        young.Set(1, "test");
        Market market = new(host, town);
        market.LoadStage();
        Assert.True(market.Button.Object.Active);
        young.Upgrade(town.Content, null!, 0);
        Assert.False(market.Button.Object.Active);
    }

    /// <summary>
    /// Currencies must be in the town before this is called. The rate of 1 makes output equal input
    /// unless a currency has an exchange value of its own.
    /// </summary>
    private static TradeSet Trades(Town town, params TradeData[] datas)
    {
        var trades = new TradeSet(new TradeSetParameters
        {
            tradeDatas = datas,
            currencyManager = town.Currencies,
            exchangeRates = [new ExchangeRate(new ExchangeRateData("rate", 1))],
        });
        trades.Begin();
        return trades;
    }

    /// <summary>A town where up to five wood can be traded for as much stone, with its trade button.</summary>
    private sealed class Market
    {
        public Market(GameHost host, Town? town = null, bool unlocked = true)
        {
            Town = town ?? Settle(host);
            // These goods have no looks for a dialog to show.
            TemplateLibrary.Current = new TemplateLibrary(new ContentPack(new Dictionary<string, string>()));
            Town.Container.Bind<ISharedContent>(new SharedContent(Town.Author<SharedContentData>(new { id = "shared", tradesUnlockConditionId = "trades" })));
            // Its id is the one named by tradesUnlockConditionId above, so `unlocked` decides
            // whether trades are open. Both must be in place before the service is initialized.
            Town.Container.Resolve<IConditionManager>().RegisterCondition(
                new Condition(Town.Author<ConditionData>(new { id = "trades" }), new ConditionSavedData { met = unlocked }));
            GroundFloorDisplaySpawner.TradeButton = Button;
            Service.Initialize(Trades(Town, [.. Enumerable.Range(1, 5).Select(size => new TradeData($"trade{size}", "given", "taken", "rate", size))]));
        }

        public Town Town { get; }

        public TradeService Service { get; } = new();

        public Button Button { get; } = new SceneObject("TradeButton", layout: true).Add<Button>();

        public (double, double) Held => (Town.Currencies.GetCurrencyAmount("wood"), Town.Currencies.GetCurrencyAmount("stone"));

        public void LoadStage() => Town.Bus.QueueEvent(new LoadStageCompleteEvent { stage = Town.Stage });

        /// <summary>
        /// One wood and no stone, so only the smallest trade can be paid.
        /// </summary>
        private static Town Settle(GameHost host)
        {
            Town town = host.NewTown().Open();
            town.AddCurrency(new { id = "wood" }, null, "given").Set(1, "test");
            town.AddCurrency(new { id = "stone" }, null, "taken");
            return town;
        }
    }
}
