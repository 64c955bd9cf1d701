/*
 * Checks how future earnings are forecast from a schedule of stretches, which have an expiry time
 * and a payout rate per millisecond. The first test lets a town with boosts build the schedule,
 * then asks for earnings and for the time to reach an amount. The second gives
 * ProjectionCalculator a schedule of one endless stretch to try the limits of the arithmetic.
 */
using Veltrane;

namespace Tests.Model.Economy;

public class ProjectionTests
{
    /// <summary>
    /// No business here pays gems, so even one is never reached.
    /// </summary>
    private static readonly CurrencyAmount Nothing = new("gems", 1, false);

    [Fact]
    public void The_schedule_has_a_stretch_for_each_boost_and_an_open_one()
    {
        using var host = new GameHost();
        Town town = host.NewTown();
        // Unboosted, the bakery earns 10 per 10 s and the florist 10 per 5 s, together 0.003 per
        // millisecond; the smithy isn't automated and adds nothing. Both boosts multiply this by 6
        // for 30 s, then the festival alone by 2 until 60 s.
        TimedBoost festival = town.AddBoost("festival", 60, 60, town.PayoutModifier(null, 2));
        TimedBoost parade = town.AddBoost("parade", 30, 30, town.PayoutModifier(null, 3));
        town.AddOwnedBusiness("bakery");
        town.AddOwnedBusiness("florist", new { baseSpeed = 5 });
        town.AddOwnedBusiness("smithy", automated: false);
        town.Open();
        festival.IncrementDuration();
        parade.IncrementDuration();
        long now = town.Timers.timestampInMilliseconds;

        IPayoutProjection[] schedule = town.Projections.GetPayoutProjections(true);
        Assert.Equal([now + 30_000, now + 60_000, long.MaxValue], schedule.Select(stretch => stretch.getTimeExpired));
        Assert.Equal([0.018, 0.006, 0.003], schedule.Select(stretch => Math.Round(stretch.GetPayoutRate(Town.Cash), 6)));

        ICurrency cash = town.Currencies.GetCurrency(Town.Cash)!;
        Assert.Equal(540 + 180 + 30, town.Projections.GetProjectedEarnings(cash, now + 70_000, false).currencyAmount, 6);
        Assert.Equal(90 + 30, town.Projections.GetProjectedEarnings(now + 45_000, now + 70_000, false), 6);
        Assert.Equal(now + 70_000, town.Projections.GetTimeToTargetAmount(new CurrencyAmount(Town.Cash, 750, false), false));
        Assert.Equal(long.MaxValue, town.Projections.GetTimeToTargetAmount(Nothing, false));
    }

    /// <summary>
    /// The search starts at 1,000 ms, so 100 / 0.025 = 4,000 ms ends at 5,000. An amount of 1e17 at
    /// 0.01 would take 1e19 ms, more than a long can hold, and counts as never, as does a rate of
    /// zero.
    /// </summary>
    [Theory]
    [InlineData(100, 0.025, 5_000)]
    [InlineData(0, 0.025, 1_000)]
    [InlineData(1e300, 0.025, long.MaxValue)]
    [InlineData(1e17, 0.01, long.MaxValue)]
    [InlineData(100, 0, long.MaxValue)]
    public void An_amount_is_earned_in_time_or_never(double amount, double rate, long expected)
    {
        IPayoutProjection[] schedule = [new PayoutProjection(long.MaxValue, [new CurrencyAmount(Town.Cash, rate, false)])];
        Assert.Equal(expected, new ProjectionCalculator().CalculateTimeToTarget(schedule, new CurrencyAmount(Town.Cash, amount, false), 1_000));
    }
}
