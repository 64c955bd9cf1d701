/*
 * Follows a collector from its purchase with fish through its cycles of collecting cash. Gaining
 * fish sets off the purchase, and fish left over are exchanged for the collector's cards. Once
 * bought, it runs timed cycles that Collect pays out and restarts, with its state kept in saved
 * data that a newly added collector picks up. Speed and payout changes are announced on the town's
 * bus with the old and the new value.
 */
using Veltrane;

namespace Tests.Model.Economy;

public class CollectorTests
{
    [Fact]
    public void A_collector_buys_itself_with_the_first_gain_that_suffices()
    {
        using var host = new GameHost();
        Town town = host.NewTown().Open();
        CollectorEntity cat = town.AddCollector("cat");
        // One short of the price of 5. Gain adds to the balance, so the next 21 make 25.
        town.Gain("fish", 4);
        Assert.False(cat.IsBought());

        // 25 fish: two cards for twenty, then the price of five.
        town.Gain("fish", 21);
        Assert.True(cat.IsBought());
        Assert.Equal((2, 0), (town.Currencies.GetCurrencyAmount("cat_card"), town.Currencies.GetCurrencyAmount("fish")));

        // The first collection is ready at once, and cycles have their full length from then on.
        Assert.True(cat.CanCollect());
        Assert.Equal(20_000, cat.durationInMs);
        List<(double, double)> speeds = [];
        town.Bus.SubscribeEventListener<CollectorSpeedChangedEvent>(
            changed => speeds.Add((changed.previousSpeed, changed.currentSpeed)), cat);
        Assert.True(cat.Collect(1));
        Assert.Equal(3, town.CashHeld);
        Assert.Equal([(20_000, 60_000)], speeds);
        // The cycle has just restarted, so a second call is refused.
        Assert.False(cat.Collect(1));

        // One second short of the new 60 second cycle; the next 1.1 seconds complete it.
        host.Run(seconds: 59);
        Assert.False(cat.CanCollect());
        host.Run(seconds: 1.1f);
        Assert.True(cat.Collect(2));
        // The argument multiplies the payout: 3 from the first collection and 2 times 3 from this
        // one.
        Assert.Equal(9, town.CashHeld);
    }

    [Theory]
    [InlineData(5, 0, 0)]
    [InlineData(14, 0, 9)]
    [InlineData(21, 1, 6)]
    public void The_price_is_paid_before_any_fish_become_cards(double fish, double cards, double left)
    {
        using var host = new GameHost();
        Town town = host.NewTown();
        CollectorEntity cat = town.AddCollector("cat");
        // From 14 fish the price of 5 leaves 9, too few for a card at 10. Exchanged first, they
        // would leave 4 and no purchase. From 21, 16 remain: one card and 6 fish.
        town.Gain("fish", fish);
        Assert.True(cat.IsBought());
        Assert.Equal((cards, left), (town.Currencies.GetCurrencyAmount("cat_card"), town.Currencies.GetCurrencyAmount("fish")));
    }

    [Fact]
    public void Fish_are_not_exchanged_during_an_event()
    {
        using var host = new GameHost();
        Town town = host.NewTown();
        CollectorEntity cat = town.AddCollector("cat");
        // Set before the gain, which is when the exchange would happen. The price of 5 is still
        // paid, and the other 20 fish stay.
        PlayerSaveState.Instance.Root.SharedSave.UserSavedData.inEvent = true;
        town.Gain("fish", 25);
        Assert.True(cat.IsBought());
        Assert.Equal((0, 20), (town.Currencies.GetCurrencyAmount("cat_card"), town.Currencies.GetCurrencyAmount("fish")));
    }

    [Fact]
    public void A_missing_card_keeps_a_collector_from_being_bought()
    {
        using var host = new GameHost();
        Town town = host.NewTown();
        UpgradeableCurrency keeper = town.AddCard(new { id = "keeper" });
        // A requirement of 0 still asks for the card itself, so five fish are not enough while no
        // keeper is held.
        CollectorEntity cat = town.AddCollector("cat", new UpgradeableCurrencyRequirement("keeper", 0));
        town.Gain("fish", 5);
        Assert.False(cat.IsBought());
        keeper.Set(1, "test");
        // One more fish prompts another attempt to buy, now that the keeper is there.
        town.Gain("fish", 1);
        Assert.True(cat.IsBought());
    }

    [Fact]
    public void A_cycle_that_ended_while_the_game_was_closed_waits_to_be_collected()
    {
        using var host = new GameHost();
        Town town = host.NewTown().Open();
        town.AddCollector("cat");
        town.Gain("fish", 5);
        // A second object for the same id takes up the saved state: it is already bought and
        // producing.
        CollectorEntity cat = town.AddCollector("cat");
        Assert.Equal(GeneratorStateType.Produce, cat.generatorStateType);
        // Detaches this object before time passes, so that the one added afterwards has to work
        // out the end of the cycle from the save.
        cat.Cleanup();

        host.Run(seconds: 21);
        Assert.Equal(GeneratorStateType.WaitToCollect, town.AddCollector("cat").generatorStateType);
    }

    [Theory]
    [InlineData(10, false)]
    [InlineData(70, true)]
    public void A_time_skip_brings_the_end_of_the_cycle_closer(double seconds, bool ends)
    {
        using var host = new GameHost();
        Town town = host.NewTown().Open();
        CollectorEntity cat = town.AddCollector("cat");
        town.Gain("fish", 5);
        // Starts a full cycle of 60 seconds, the one to be shortened.
        cat.Collect(1);
        long started = cat.baseCollectorEntitySavedData.timeStarted;

        town.Bus.QueueEvent(new TimeSkipEvent { TimeSkipped = seconds });
        Assert.Equal(ends, cat.CanCollect());
        // The skip moves the start of the cycle back, 10 seconds being 10,000 ms, and leaves its
        // length alone.
        Assert.Equal(started - seconds * 1000, cat.baseCollectorEntitySavedData.timeStarted);
        // Not enough for 60 seconds alone, but 10 skipped and 51 waited make 61.
        host.Run(seconds: 51);
        Assert.True(cat.CanCollect());
    }

    [Fact]
    public void A_boost_that_goes_off_is_felt_at_once()
    {
        using var host = new GameHost();
        Town town = host.NewTown();
        CollectorEntity cat = town.AddCollector("cat");
        TimedBoost boost = town.AddBoost(
            "boost", 60, 60, new { affectAll = true, modifierCategoryId = "collector_payout", amounts = new[] { 2 } });
        List<(double, double)> payouts = [];
        town.Bus.SubscribeEventListener<CollectorPayoutChangedEvent>(
            changed => payouts.Add((changed.previousPayout, changed.currentPayout)), cat);
        boost.Activate();
        boost.Deactivate();
        // The change is announced when the boost switches on and off, without waiting for a
        // collection.
        Assert.Equal([(3, 6), (6, 3)], payouts);
    }

    [Fact]
    public void Collectors_are_found_by_their_definition_or_by_their_currencies()
    {
        using var host = new GameHost();
        Town town = host.NewTown();
        CollectorEntity cat = town.AddCollector("cat");
        var collectors = new CollectorManager();
        collectors.RegisterCollector(cat);

        Assert.Same(cat, collectors.GetCollector("cat_definition"));
        Assert.Same(cat, collectors.GetAssociatedCollectorByCurrency("fish"));
        Assert.Same(cat, collectors.GetAssociatedCollectorByCurrency("cat_card"));
        // The collector's own id is not a key here, and an unknown key throws instead of returning
        // null.
        Assert.Equal(
            "Collector: cat cannot be found", Assert.Throws<ArgumentException>(() => collectors.GetCollector("cat")).Message);
        collectors.Cleanup();
        Assert.Empty(collectors.GetCollectors());
    }
}
