/*
 * Checks the formulas that price units, count the affordable ones and compute payout and cycle
 * length. The tests set up businesses, cash and cards in a Town and then ask town.Formulas, which
 * reads that state without the business having begun. The prices from the first test are also the
 * basis of the affordability cases.
 */
using Veltrane;

namespace Tests.Model.Economy;

public class EconomyFormulaTests
{
    [Fact]
    public void Units_become_dearer_by_the_ramp_and_cost_whole_amounts()
    {
        using var host = new GameHost();
        Town town = host.NewTown();
        Generator bakery = town.AddOwnedBusiness("bakery");
        Generator florist = town.AddOwnedBusiness("florist", new { rampingCoefficient = 1.1 });

        // The third unit shows the rounding: a price with a fraction goes up to the next whole
        // amount, unit by unit and not on the sum.
        Assert.Equal(150 + 175 + 213, town.Formulas.GetIncrementGeneratorUnitCost(3, bakery, true, null));
        // 1.1 - 1 is slightly more than 0.1.
        Assert.Equal(111, town.Formulas.GetIncrementGeneratorUnitCost(1, florist, true, null));
        host.Expect("Attempting to get the cost of an invalid generatorUnit value.");
        Assert.Equal(0, town.Formulas.GetIncrementGeneratorUnitCost(0, bakery, true, null));
    }

    /// <summary>
    /// Three units cost 150 + 175 + 213 = 538 together, so 537 buys two. A cap of -1 means no
    /// limit, 1 limits the result to one, and 0 or another negative cap gives none.
    /// </summary>
    [Theory]
    [InlineData(537, -1, 2)]
    [InlineData(538, -1, 3)]
    [InlineData(537, 1, 1)]
    [InlineData(537, 0, 0)]
    [InlineData(537, -2, 0)]
    public void The_player_affords_what_the_next_units_cost_together(double cash, int cap, int expected)
    {
        using var host = new GameHost();
        Town town = host.NewTown();
        Generator bakery = town.AddOwnedBusiness("bakery");
        town.Give(Town.Cash, cash);
        Assert.Equal(expected, town.Formulas.GetMaxAffordableUnits(bakery, true, cap, null, false));
    }

    [Fact]
    public void Endless_money_still_buys_a_number_of_units()
    {
        using var host = new GameHost();
        Town town = host.NewTown();
        Generator bakery = town.AddOwnedBusiness("bakery");
        // With infinite cash no price is too high, so the count must end by another limit. The
        // range demands a usable number and not an exact one.
        town.Give(Town.Cash, double.PositiveInfinity);
        Assert.InRange(town.Formulas.GetMaxAffordableUnits(bakery, true, -1, null, false), 1000, 2000);
    }

    [Fact]
    public void Toward_a_unit_target_no_more_units_are_offered_than_it_takes()
    {
        using var host = new GameHost();
        Town town = host.NewTown();
        Generator bakery = town.AddBusiness("bakery", targets: [25]);
        // From 23 units to the target of 25 it takes 2, although the cash would buy more. Once the
        // sole target counts as hit, there is no next one and the answer is 0.
        bakery.generatorSavedData.generatorUnit = 23;
        town.Give(Town.Cash, 1e9);
        Assert.Equal(2, town.Formulas.GetAffordableUnitsToNextTarget(bakery, true, null, false));
        bakery.generatorSavedData.generatorUnitTargetHit = 1;
        Assert.Equal(0, town.Formulas.GetAffordableUnitsToNextTarget(bakery, true, null, false));
    }

    [Fact]
    public void Payout_and_cycle_take_modifiers_but_the_excluded_ones()
    {
        using var host = new GameHost();
        Town town = host.NewTown();
        UpgradeableCurrency recipe = town.AddCard("recipe", [1], town.PayoutModifier("bakery", 3));
        Generator bakery = town.AddOwnedBusiness("bakery", new { basePayout = 2.5 }, units: 10);
        Generator broken = town.AddOwnedBusiness("broken", new { baseSpeed = 0 });
        town.Give("recipe", 1);

        // Without modifiers, 2.5 * 10 units = 25, and the card triples that to 75. With the card
        // excluded and one extra unit counted in, it is 2.5 * 11 = 27.5.
        Assert.Equal(25, town.Formulas.GetPayout(bakery));
        Assert.Equal(75, town.Formulas.GetPayout(bakery, true, null, 0));
        Assert.Equal(27.5, town.Formulas.GetPayout(bakery, true, [recipe], 1));
        host.Expect("Invalid generator speed. Generator: broken with a speed of 0.");
        Assert.Equal(0, town.Formulas.GetSpeed(broken));
    }
}
