/*
 * Checks the shelf of cards that are on sale for a limited time, and the lookup of store offers.
 * Most tests open a town, fill it through Stock, build a two-card, one-minute shelf through Shelf
 * and then let the host's time run. The shelf's state lives in the TimedCurrencySetSavedData
 * passed in, so giving the same object to a second shelf plays a restart. Refills are counted by
 * the event on the town's bus, which must be subscribed to before Load, as Load may fill at once.
 */
using Core;
using Tests.Model.Economy;
using Veltrane;

namespace Tests.Model.Content;

public class CardShelfTests
{
    [Fact]
    public void A_shelf_fills_at_once_and_changes_when_its_time_is_up()
    {
        using var host = new GameHost();
        Town town = host.NewTown().Open();
        Stock(town, cards: 3);
        int filled = 0;
        town.Bus.SubscribeEventListener<TimedCurrencySetRefreshedEvent>(_ => filled++);
        TimedCurrencySet shelf = Shelf(town, new TimedCurrencySetSavedData());
        shelf.Load();
        Assert.Equal(1, filled);
        Assert.Equal(2, shelf.TimedCurrencies.Select(slot => slot.CurrencyId).Distinct().Count());

        // 59 seconds are just short of the shelf's 60, and 1.1 more pass them. After Unload even
        // 100 seconds must change nothing.
        host.Run(seconds: 59);
        Assert.Equal(1, filled);
        host.Run(seconds: 1.1f);
        Assert.Equal(2, filled);
        shelf.Unload();
        host.Run(seconds: 100);
        Assert.Equal(2, filled);
    }

    [Fact]
    public void Each_card_costs_more_than_the_one_before()
    {
        using var host = new GameHost();
        Town town = host.NewTown().Open();
        Stock(town, cards: 2);
        TimedCurrencySet shelf = Shelf(town, new TimedCurrencySetSavedData());
        shelf.Load();
        ITimedCurrency slot = shelf.TimedCurrencies[0];
        double owned = slot.Currency.Get();
        // Prices go 10, 15, 20. The cash of 44 pays the first two, and the 19 left is one short of
        // the third, so that purchase must change neither cash nor cards.
        town.Give(Town.Cash, 10 + 15 + 19);

        for (int i = 0; i < 3; i++)
            slot.Buy();
        Assert.Equal((19, 2, 20), (town.CashHeld, slot.Purchased, slot.GetPurchaseCost()));
        Assert.Equal(owned + 2, slot.Currency.Get());

        // When the minute is over the shelf is refilled and the price starts again at 10, even in
        // the slot that was bought from.
        host.Run(seconds: 61);
        Assert.Equal(10, slot.GetPurchaseCost());
    }

    [Fact]
    public void A_time_skip_brings_the_next_cards_closer()
    {
        using var host = new GameHost();
        Town town = host.NewTown().Open();
        Stock(town, cards: 2);
        // The test keeps its own layer so that it can raise the time skip on the very object the
        // shelf listens to.
        var layer = new SceneObject("Layer").Add<ActionLayer>();
        var saved = new TimedCurrencySetSavedData();
        TimedCurrencySet shelf = Shelf(town, saved, layer);
        shelf.Load();
        long filled = saved.StartTimedInMs;
        host.Run(seconds: 30);

        layer.OnTimeSkipPurchased!(new TimeSkipEvent { TimeSkipped = 10 });
        // Skipping 10 seconds moves the start back by 10,000 ms, so 60 - 30 - 10 = 20 seconds
        // remain.
        Assert.Equal(filled - 10_000, saved.StartTimedInMs);
        Assert.Equal(20, shelf.TimeRemaining, tolerance: 1);
        layer.OnTimeSkipPurchased!(new TimeSkipEvent { TimeSkipped = 60 });
        // A skip longer than what remains refills the shelf, and the new minute starts now; the
        // surplus of the 60 skipped seconds isn't carried over.
        Assert.Equal(town.Timers.timestampInMilliseconds, saved.StartTimedInMs);
    }

    [Fact]
    public void A_shelf_goes_on_after_a_restart_until_the_next_day_unless_its_cards_are_gone()
    {
        using var host = new GameHost();
        Town town = host.NewTown().Open();
        Stock(town, cards: 4);
        var saved = new TimedCurrencySetSavedData();
        TimedCurrencySet shelf = Shelf(town, saved);
        shelf.Load();
        string[] ids = [.. shelf.TimedCurrencies.Select(slot => slot.CurrencyId)];
        shelf.Unload();
        int filled = 0;
        town.Bus.SubscribeEventListener<TimedCurrencySetRefreshedEvent>(_ => filled++);
        // A new shelf on the old saved data stands for the restart. It must show the same cards
        // without a refill, and a stage that is merely resumed must not cause one either.
        shelf = Shelf(town, saved);
        shelf.Load();
        town.Bus.DispatchEventImmediate(new StageBeganEvent { wasNew = false });
        Assert.Equal(0, filled);
        Assert.Equal(ids, shelf.TimedCurrencies.Select(slot => slot.CurrencyId));
        town.Bus.DispatchEventImmediate(new StageBeganEvent { wasNew = true });
        Assert.Equal(1, filled);
        shelf.Unload();

        // One unknown card empties all slots and sets the start to 0. This happens while the shelf
        // is built, as Load isn't called here.
        saved.Currencies![0].CurrencyId = "retired";
        host.Expect("Currency id: retired not found");
        Assert.All(Shelf(town, saved).TimedCurrencies, slot => Assert.Equal("", slot.CurrencyId));
        Assert.Equal(0, saved.StartTimedInMs);
    }

    [Fact]
    public void A_card_at_its_top_level_comes_up_only_when_others_are_lacking()
    {
        using var host = new GameHost();
        Town town = host.NewTown().Open();
        // The cards of the stock have one level only.
        Stock(town, cards: 3);
        foreach (string id in (string[])["rising", "young"]) town.AddCard(new { id, upgradeLevelDatas = new object[] { new { }, new { } } }).Set(1, "test");
        TimedCurrencySet shelf = Shelf(town, new TimedCurrencySetSavedData());
        shelf.Load();
        // Both places go to the two cards that can still rise, although three owned cards at their
        // top level are there as well.
        Assert.Equal(["rising", "young"], shelf.TimedCurrencies.Select(slot => slot.CurrencyId).Order());
    }

    [Fact]
    public void Too_few_cards_leave_the_shelf_as_it_is()
    {
        using var host = new GameHost();
        Town town = host.NewTown().Open();
        Stock(town, cards: 1);
        // One owned card can't fill two slots, and the unowned one from Stock doesn't count. Load
        // only logs this and doesn't throw.
        host.Expect("Not enough valid currencies for the time currency set");
        Shelf(town, new TimedCurrencySetSavedData()).Load();
    }

    [Fact]
    public void Offers_are_found_by_id_and_by_the_currency_they_sell()
    {
        using var host = new GameHost();
        Town town = host.NewTown();
        town.AddReward("coins", Town.Cash, 100);
        town.Rewards.RegisterReward(town.Create(new GachaRewardData("crate", [])));
        var store = new StoreManager(town.Bus, town.Rewards);
        // Two offers sell coins, one a crate with nothing in it, and one has an empty reward id.
        // The last two must neither break the registration nor turn up among the offers for cash.
        var offers = Array.ConvertAll<string, IStoreOffer>(
            ["coins", "crate", "coins", ""], reward => new StoreOffer(new StoreOfferData(Guid.NewGuid().ToString(), "product", reward)));
        store.RegisterStoreOffers(offers);

        Assert.Same(offers[1], store.GetStoreOffer(offers[1].Data.id));
        Assert.Equal([offers[0], offers[2]], store.GetCurrencyStoreOffers(Town.Cash));
        host.Expect("Could not find gems Currency Store Offer");
        // A currency that no offer sells is logged and then throws, rather than giving an empty
        // list.
        Assert.ThrowsAny<Exception>(() => store.GetCurrencyStoreOffers("gems"));
    }

    private static void Stock(Town town, int cards)
    {
        for (int i = 0; i < cards; i++)
            town.AddCard(new { id = "card" + i }).Set(1, "test");
        // Never set to a level, so it isn't owned; it is there to show that the shelf passes over
        // such cards.
        town.AddCard(new { id = "unowned" });
    }

    /// <summary>Two owned cards for a minute, at 10 cash and 5 more each time.</summary>
    private static TimedCurrencySet Shelf(Town town, TimedCurrencySetSavedData saved, ActionLayer? layer = null) => new(new TimedCurrencySetParams
    {
        timedCurrencySetData = Town.Author<TimedCurrencySetData>(new
        {
            id = "shelf",
            saveId = "shelf",
            durationInSeconds = 60,
            size = 2,
            allCurrencies = true,
            currencyCosts = new[] { new { rarity = "common", currencyId = Town.Cash, amount = 10, attrition = 5 } },
        }),
        timedCurrencySetSavedData = saved,
        actionManager = town.Bus,
        timerService = town.Timers,
        currencyManager = town.Currencies,
        actionLayer = layer ?? new SceneObject("Layer").Add<ActionLayer>(),
    });
}
