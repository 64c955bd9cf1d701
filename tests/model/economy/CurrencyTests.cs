/*
 * Checks how a currency keeps its balance, tells of its changes and states its worth. A test
 * builds a GameHost and a Town, adds currencies to the town and acts on them directly. The list
 * from town.Listen fills as events arrive, so comparing it proves their order as well as their
 * content. A message that the game is to report is named with host.Expect before the call that
 * causes it.
 */
using System.Numerics;
using UI;
using Veltrane;

namespace Tests.Model.Economy;

public class CurrencyTests
{
    [Fact]
    public void A_first_gain_of_nothing_counts_as_owning_it_but_not_as_news()
    {
        using var host = new GameHost();
        Town town = host.NewTown();
        Currency gems = town.AddCurrency(new { id = "gems" });
        List<string> heard = town.Listen(gems);

        // The gain of zero already sets obtained, so "obtained gift" follows it at once and the
        // later gain of 5 raises no second one. isNew is still false after that real gain.
        gems.Add(0, "gift", Vector2.Zero, SprayVisuals.Enabled, ParticleCount.Default);
        gems.Add(5, "find", Vector2.One, SprayVisuals.Enabled, ParticleCount.Small);

        Assert.Equal(["0 gift", "obtained gift", "5 find"], heard);
        Assert.True(gems.obtained);
        Assert.False(gems.currencySavedData.isNew);
    }

    [Fact]
    public void Nobody_can_pay_more_than_there_is()
    {
        using var host = new GameHost();
        Town town = host.NewTown();
        Currency gems = town.AddCurrency(new { id = "gems" });
        // Set comes before Listen, so the list holds just what the removals tell. The refused 10.5
        // leaves no entry.
        gems.Set(10, "start");
        List<string> heard = town.Listen(gems);

        host.Expect("Cannot go into negative currency amount");
        gems.Remove(10.5, "shop");
        Assert.Equal(10, gems.Get());
        gems.Remove(10, "shop");
        Assert.Equal(0, gems.Get());
        Assert.Equal(["-10 shop"], heard);
    }

    [Fact]
    public void Held_gains_are_told_when_they_are_released()
    {
        using var host = new GameHost();
        Town town = host.NewTown();
        Currency gems = town.AddCurrency(new { id = "gems" });
        List<string> heard = town.Listen(gems);

        // Holding delays the events, not the money: the balance is 1 + 2 + 3 = 6 at once. The
        // release puts the obtained event after the gains, and its result says whether there was
        // anything to tell.
        for (int amount = 1; amount <= 3; amount++)
            gems.Add(amount, "prize", Vector2.Zero, SprayVisuals.Enabled, ParticleCount.Default, holdSpray: true);
        Assert.Empty(heard);
        Assert.Equal(6, gems.Get());

        Assert.True(gems.FireHeldEvents());
        Assert.Equal(["1 prize", "2 prize", "3 prize", "obtained prize"], heard);
        Assert.False(gems.FireHeldEvents());
    }

    [Fact]
    public void A_currency_is_worth_what_it_says_or_what_its_rarity_says()
    {
        using var host = new GameHost();
        Town town = host.NewTown();
        Currency coin = town.AddCurrency(new { id = "coin", customExchangeValue = 10 }, new RarityData("common", 2));
        Currency stone = town.AddCurrency(new { id = "stone" }, new RarityData("common", 2));
        var rate = new ExchangeRate(new ExchangeRateData("rate", 0.5));

        // A custom value goes before that of the rarity, so coin counts 10 and stone 2: 10 / 2 *
        // 0.5 = 2.5.
        Assert.Equal(2.5, rate.GetRate(coin, stone));
        Assert.Equal(0.5, rate.GetRate(coin, coin));

        Currency dust = town.AddCurrency(new { id = "dust" }, new RarityData("worthless", 0));
        host.Expect("Exchange value must greater than 0, currently 0");
        Assert.Equal(0, dust.GetExchangeValue());
    }

    [Fact]
    public void Availability_and_unlocking_go_over_the_bus_once()
    {
        using var host = new GameHost();
        Town town = host.NewTown();
        Currency gems = town.AddCurrency(new { id = "gems" });
        int unlocked = 0, toggled = 0;
        town.Bus.SubscribeEventListener<CurrencyUnlockedEvent>(_ => unlocked++, gems);
        town.Bus.SubscribeEventListener<ToggleAvailableAction>(_ => toggled++, gems);

        // Setting the value it already has raises no second event.
        gems.available = true;
        gems.available = true;
        gems.Unlock();
        gems.Unlock();

        Assert.True(gems.currencySavedData.available);
        Assert.Equal((1, 1), (toggled, unlocked));
    }
}
