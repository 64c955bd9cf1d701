/*
 * Follows a business through purchase, production, collection and automation. A Generator has no
 * state until Begin runs, which town.Open brings about for the businesses of the town; after that,
 * time moves in two ways. host.Run lets the game run, while host.Clock.Advance moves just the
 * clock, as if the game had been closed or paused. Unless a test says otherwise, a cycle lasts 10
 * seconds and pays 10 cash, so the cash held tells how many cycles were paid. Several tests also
 * count the timers of the business, because a leftover one would pay again.
 */
using System.Numerics;
using Veltrane;

namespace Tests.Model.Economy;

public class GeneratorTests
{
    [Fact]
    public void A_purchase_needs_its_cards_and_its_price_and_hands_out_the_cards_of_the_business()
    {
        using var host = new GameHost();
        Town town = host.NewTown();
        UpgradeableCurrency permit = town.AddCard("permit", [1], town.PayoutModifier("bakery", 1, 1));
        UpgradeableCurrency recipe = town.AddCard("recipe", [1], town.PayoutModifier("bakery", 1, 1));
        Generator bakery = town.AddBusiness(
            "bakery",
            new { upgradeableCurrencyBuyRequirements = new[] { new { upgradeableCurrencyId = "permit", upgradeableCurrencyLevel = 1 } } },
            cards: ["recipe"]);
        town.Open();
        // The permit is given after this subscription but is missing from the expected list, so
        // the list shows just what the purchase hands out.
        List<string> obtained = [];
        town.Bus.SubscribeEventListener<CurrencyObtainedEvent>(change => obtained.Add(change.currency.currencyData.id));

        town.Give(Town.Cash, 250);
        Assert.False(bakery.CanBuy());
        // Holding the card is not enough: the requirement asks for level 1, which the card reaches
        // with the upgrade.
        town.Give("permit", 1);
        Assert.False(bakery.CanBuy());
        permit.Upgrade(town.Content, null!, 0);
        Assert.True(bakery.CanBuy());

        // The second call must change nothing: the price of 100 is taken once, 250 - 100 = 150,
        // and the unit count stays at 1.
        bakery.Buy();
        bakery.Buy();
        Assert.Equal(150, town.CashHeld);
        Assert.Equal(1, bakery.generatorSavedData.generatorUnit);
        Assert.Equal(GeneratorStateType.Produce, bakery.generatorStateType);
        Assert.True(recipe.obtained);
        Assert.Equal(["recipe"], obtained);
    }

    [Fact]
    public void A_cycle_that_ended_while_the_game_was_closed_waits_for_the_player()
    {
        using var host = new GameHost();
        Town town = host.NewTown();
        Generator bakery = town.AddOwnedBusiness("bakery", automated: false);
        List<GeneratorStateType> began = [];
        town.Bus.SubscribeEventListener<GeneratorBeganEvent>(begin => began.Add(begin.currentState));
        // Eleven seconds exceed the cycle of ten. The timers are set to the new time by hand,
        // since the town is not opened here and Begin has to see the later time.
        host.Clock.Advance(TimeSpan.FromSeconds(11));
        town.Timers.SetTime(TimerUtil.ToTimestampMs(Clock.UtcNow));
        bakery.Begin();

        // The business goes straight to waiting, without announcing Produce first. The ready time
        // is the present moment, not the one at which the cycle ended a second ago.
        Assert.Equal([GeneratorStateType.WaitToCollect], began);
        Assert.Equal(1, bakery.generatorState!.progress);
        Assert.Equal(TimerUtil.ToTimestamp(Clock.UtcNow), bakery.generatorSavedData.collectReadyTime);
        Assert.Empty(town.TimersOf(bakery));
    }

    [Theory]
    [InlineData(4.9, GeneratorStateType.Produce)]
    [InlineData(5.1, GeneratorStateType.WaitToCollect)]
    public void Skipped_time_ends_a_cycle_or_leaves_it_as_it_was(double skippedSeconds, GeneratorStateType expected)
    {
        using var host = new GameHost();
        Town town = host.NewTown();
        Generator bakery = town.AddOwnedBusiness("bakery", automated: false);
        town.Open();
        // After 5 seconds, a skip of 4.9 reaches 9.9 of 10 and a skip of 5.1 goes past the end.
        host.Run(seconds: 5);
        bakery.generatorState!.RefreshTimer(skippedSeconds);
        Assert.Equal(expected, bakery.generatorStateType);

        // A skip that falls short is not kept. Had it been, 5 + 4.9 + 4.9 seconds would have ended
        // the cycle by now, but it ends on its own time, after 10 seconds of running.
        host.Run(seconds: 4.9);
        Assert.Equal(expected, bakery.generatorStateType);
        host.Run(seconds: 0.2);
        Assert.Equal(GeneratorStateType.WaitToCollect, bakery.generatorStateType);
        Assert.Empty(town.TimersOf(bakery));
    }

    [Fact]
    public void Impossible_orders_are_reported_and_do_nothing()
    {
        using var host = new GameHost();
        Town town = host.NewTown();
        Generator bakery = town.AddOwnedBusiness("bakery", automated: false);
        town.Give(Town.Cash, 1000);

        // CanCollect is asked before the town opens, so there is no state yet. That is reported
        // and answered with false instead of throwing.
        host.Expect("GeneratorState is null please call Begin() on the Generator first. Previously began: False");
        Assert.False(bakery.CanCollect());
        town.Open();
        host.Expect("Attempting to increment generatorUnit by invalid value.");
        bakery.IncrementGeneratorUnit(0);
        host.Expect("Cannot increment generatorUnit by invalid value.");
        Assert.False(bakery.CanIncrementGeneratorUnit(-1));
        Assert.False(bakery.CanIncrementGeneratorUnit(0));
        bakery.End();
        Assert.False(bakery.CanCollect());
        Assert.Equal(1000, town.CashHeld);
    }

    [Fact]
    public void Automating_pays_the_cycle_that_waited_for_the_player()
    {
        using var host = new GameHost();
        Town town = host.NewTown();
        Generator bakery = town.AddOwnedBusiness("bakery", automated: false);
        town.Open();
        // The cycle ended after 10 seconds and has waited for 5. Automating then uses up the 1000
        // cash and pays the waiting cycle, which leaves exactly 10.
        host.Run(seconds: 15);
        town.Give(Town.Cash, 1000);
        bakery.Automate();

        Assert.Equal(10, town.CashHeld);
        Assert.True(bakery.IsAutomated());
        // The waiting cycle is paid already, so collecting by hand finds nothing more. The next
        // payment comes a full cycle after automating.
        bakery.Collect(Vector2.Zero, SprayVisuals.Enabled, 1);
        Assert.Equal(10, town.CashHeld);
        host.Run(seconds: 10);
        Assert.Equal(20, town.CashHeld);
    }

    /// <summary>
    /// The cases fit one rule: a collection takes the smallest number of cycles that lasts at least
    /// half a second. Cycles of 0.2 seconds go by three, as two would last 0.4, while 0.25 is
    /// reached exactly with two.
    /// </summary>
    [Theory]
    [InlineData(0.6, 1)]
    // The timer counts 1003 milliseconds, for single precision.
    [InlineData(1.004, 1)]
    [InlineData(0.25, 2)]
    [InlineData(0.2, 3)]
    // Here the length of a period divided by that of a cycle comes out just below the whole number.
    [InlineData(0.175, 3)]
    [InlineData(1.0 / 11, 6)]
    [InlineData(0.059, 9)]
    public void Short_cycles_are_collected_together_and_none_is_lost(double speed, int cycles)
    {
        using var host = new GameHost();
        Town town = host.NewTown();
        town.AddOwnedBusiness("bakery", new { baseSpeed = speed });
        List<int> counts = [];
        town.Bus.SubscribeEventListener<CollectFromGeneratorAction>(collected => counts.Add(collected.count));
        town.Open();
        // The extra 0.1 seconds let the first collection happen for certain. The catch-up counts
        // whole collection periods: at 0.059 seconds, 0.1 + 1.062 seconds hold 19 cycles but just
        // two periods of nine, so 18 are expected and the rest belongs to the running period.
        host.Run(cycles * speed + 0.1);
        host.Clock.Advance(TimeSpan.FromSeconds(2 * cycles * speed));
        town.Offline.OnApplicationPaused(false);

        Assert.Equal([cycles, 2 * cycles], counts);
    }

    [Fact]
    public void An_automated_business_keeps_its_pace_through_a_thousand_collections()
    {
        using var host = new GameHost();
        Town town = host.NewTown();
        town.AddOwnedBusiness("bakery", new { baseSpeed = 0.5 });
        town.Open();
        // There are 0.1 seconds to spare over 1200 collections, so a delay of even a tenth of a
        // millisecond carried from one to the next would lose a payment.
        host.Run(seconds: 600.1);
        Assert.Equal(1200 * 10, town.CashHeld);
    }

    [Fact]
    public void A_business_that_becomes_faster_within_a_cycle_pays_each_cycle_once()
    {
        using var host = new GameHost();
        Town town = host.NewTown();
        UpgradeableCurrency oven = town.AddCard(
            "oven", [1], new { modifiableId = "bakery", modifierCategoryId = "speed", amounts = new[] { 1, 2 } });
        Generator bakery = town.AddOwnedBusiness("bakery");
        town.Open();
        town.Give("oven", 1);
        // The first amount, 1, leaves the cycle at 10 seconds, so nothing is paid within these 7.
        // The upgrade brings the amount 2, which halves the cycle.
        host.Run(seconds: 7);
        oven.Upgrade(town.Content, null!, 0);

        // From now on a cycle takes 5 seconds, so one has ended already.
        Assert.Equal(10, town.CashHeld);
        Assert.Single(town.TimersOf(bakery));
        // The 2 seconds beyond the ended cycle still count, so the next one is due 3 seconds after
        // the upgrade. By 25.1 seconds the cycles ending at 10, 15, 20 and 25 add 40 to the first
        // 10.
        host.Run(seconds: 2.9);
        Assert.Equal(10, town.CashHeld);
        host.Run(seconds: 15.2);
        Assert.Equal(50, town.CashHeld);
    }

    /// <summary>
    /// A target is reached at exactly its number, and one call can pass several: 30 units go beyond
    /// 10 and 25. The last case keeps level 2 although 9 units would no longer earn it.
    /// </summary>
    [Theory]
    [InlineData(0, 9, 0)]
    [InlineData(0, 10, 1)]
    [InlineData(0, 30, 2)]
    [InlineData(0, 60, 3)]
    [InlineData(2, 9, 2)]
    public void Unit_targets_are_reached_in_order_and_never_lost(int level, int units, int expected)
    {
        using var host = new GameHost();
        Generator bakery = host.NewTown().AddBusiness("bakery", targets: [10, 25, 50]);
        Assert.Equal(expected, bakery.generatorUnitTargetSequence.GetGeneratorUnitTargetLevel(level, units));
    }

    /// <summary>
    /// The bar starts anew at the target last hit: with 15 units it is (15 - 10) / (25 - 10) = 1/3.
    /// After the last target it shows 0.
    /// </summary>
    [Theory]
    [InlineData(0, 5, 0.5f)]
    [InlineData(1, 15, 1 / 3f)]
    [InlineData(3, 70, 0f)]
    public void The_bar_shows_the_way_from_one_unit_target_to_the_next(int targetsHit, int units, float expected)
    {
        using var host = new GameHost();
        Generator bakery = host.NewTown().AddBusiness("bakery", targets: [10, 25, 50]);
        var saved = new GeneratorSavedData { generatorUnit = units, generatorUnitTargetHit = targetsHit };
        Assert.Equal(expected, saved.GetGeneratorUnitTargetProgression(bakery.generatorUnitTargetSequence).ProgressionPercent, 5);
    }
}
