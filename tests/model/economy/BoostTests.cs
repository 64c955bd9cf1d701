/*
 * Checks how long a TimedBoost lasts and what it does to a bakery's payout in a Town. Boosts are
 * added with the seconds per extension and the limit, then extended with IncrementDuration, and
 * the host's clock runs them down.
 */
using Veltrane;

namespace Tests.Model.Economy;

public class BoostTests
{
    [Fact]
    public void Extensions_add_up_to_the_limit_and_the_boost_ends_itself()
    {
        using var host = new GameHost();
        Town town = host.NewTown();
        TimedBoost festival = town.AddBoost("festival", 300, 500, town.PayoutModifier(null, 2));
        TimedBoost parade = town.AddBoost("parade", 60, 60, town.PayoutModifier(null, 5));
        Generator bakery = town.AddOwnedBusiness("bakery");
        town.Open();

        festival.IncrementDuration();
        Assert.Equal(300, festival.TimeRemaining);
        Assert.Equal(20, bakery.payout);
        // A second 300 would make 600, but the limit cuts it to 500.
        festival.IncrementDuration();
        Assert.Equal(500, festival.TimeRemaining);

        host.Run(seconds: 499);
        Assert.Equal(20, bakery.payout);
        // Passes the 500 second mark, and the payout falls back to 10 with no call to end the
        // boost.
        host.Run(seconds: 1.1);
        Assert.Equal(10, bakery.payout);
        Assert.Equal(0, festival.TimeRemaining);
        // Never extended, so its factor of 5 stayed out of the payouts above.
        Assert.False(parade.canBeApplied);
    }

    [Fact]
    public void Boosts_that_are_extended_together_keep_their_own_times()
    {
        using var host = new GameHost();
        Town town = host.NewTown();
        TimedBoost festival = town.AddBoost("festival", 150, 300, town.PayoutModifier(null, 2));
        TimedBoost parade = town.AddBoost("parade", 60, 60, town.PayoutModifier(null, 5));
        town.Open();
        // Within the delivery of an event the extensions wait in the queue.
        town.Bus.SubscribeOnce<CurrencyChangedEvent>(_ =>
        {
            festival.IncrementDuration();
            festival.IncrementDuration();
            parade.IncrementDuration();
        });
        town.Give(Town.Cash, 1);

        host.Run(seconds: 61);
        Assert.True(festival.canBeApplied);
        Assert.False(parade.canBeApplied);
        // Makes 299 seconds in all, just short of the festival's two extensions of 150; the next 2
        // seconds pass the end.
        host.Run(seconds: 238);
        Assert.True(festival.canBeApplied);
        host.Run(seconds: 2);
        Assert.False(festival.canBeApplied);
    }
}
