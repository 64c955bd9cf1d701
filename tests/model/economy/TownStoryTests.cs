using System.Numerics;
using Veltrane;

namespace Tests.Model.Economy;

public class TownStoryTests
{
    [Fact]
    public void From_the_first_business_to_a_night_away_every_cent_is_paid()
    {
        using var host = new GameHost();
        Town town = host.NewTown();
        Settle(town, out Generator bakery, out UpgradeableCurrency recipe, out TimedBoost festival);
        town.Open();

        // Buy a business, let the clock run, collect.
        town.Give(Town.Cash, 100);
        bakery.Buy();
        Assert.Equal(0, town.CashHeld);
        host.Run(seconds: 10);
        Assert.True(bakery.CanCollect());
        bakery.Collect(Vector2.Zero, SprayVisuals.Enabled, 1);
        Assert.Equal(2.35, town.CashHeld);

        // Four more customers reach the first target: it pays its reward and doubles the business.
        town.Give(Town.Cash, 150 + 175 + 213 + 269);
        bakery.IncrementGeneratorUnit(4);
        Assert.Equal(25, town.CashHeld);
        Assert.Equal(5 * 2.35 * 2, bakery.payout);

        // Automate. The next cycles come in on their own.
        town.Give(Town.Cash, 1000);
        bakery.Automate();
        Assert.Equal(0, town.CashHeld);
        host.Run(seconds: 20);
        Assert.Equal(2 * 23.50, town.CashHeld, precision: 2);

        // Two recipe cards raise the recipe's level, which doubles the business again.
        town.Give("recipe", 2);
        recipe.Upgrade(town.Content, null!, 0);
        Assert.Equal(0, recipe.Get());
        Assert.Equal(47.00, bakery.payout);

        // Two hours of festival triple everything. Then the game closes for the night, four seconds into a cycle.
        host.Run(seconds: 4);
        festival.IncrementDuration();
        Assert.Equal(141.00, bakery.payout);
        double evening = town.CashHeld;
        string save = town.Close();

        host.Clock.Advance(TimeSpan.FromHours(8));
        town = host.NewTown(save);
        Settle(town, out bakery, out _, out festival);
        double offlineAmount = 0;
        town.Bus.SubscribeEventListener<OfflineProgressEventAfter>(paid => offlineAmount = paid.offlineCurrencyAmount);
        town.Open();

        // 720 cycles end during the festival, 2160 after it.
        const double night = 720 * 141.00 + 2160 * 47.00;
        Assert.Equal(evening + night, town.CashHeld, precision: 2);
        Assert.Equal(night, offlineAmount, precision: 2);
        Assert.False(festival.canBeApplied);
        Assert.Equal(47.00, bakery.payout);

        // The cycle that was running goes on where it was.
        host.Run(seconds: 6);
        Assert.Equal(evening + night + 47.00, town.CashHeld, precision: 2);
    }

    private static void Settle(Town town, out Generator bakery, out UpgradeableCurrency recipe, out TimedBoost festival)
    {
        town.AddReward("target5", Town.Cash, 25);
        recipe = town.AddCard("recipe", cardsForLevel: [2], town.PayoutModifier("bakery", 1, 2));
        festival = town.AddBoost("festival", duration: 7200, maxDuration: 7200, town.PayoutModifier(null, 3));
        bakery = town.AddBusiness(
            "bakery",
            new { basePayout = 2.35, modifierDatas = new[] { town.PayoutModifier("bakery", 2) } },
            targets: [5],
            cards: ["recipe"]);
    }
}
