/*
 * Works out from payout projections when a target amount is reached, or how much is earned between
 * two times. Both walk the projections by rising end with a moving time, and a rate counts from
 * that time to its own end. ProjectedTime turns the last span into a moment, or into Never when it
 * doesn't fit. No state is kept, but SortByTime reorders the caller's array.
 */
namespace Veltrane;

public class ProjectionCalculator : IProjectionCalculator
{
    /// <summary>
    /// With a target of 100 from time 0, a rate of 4 until 10 earns 40; the 60 left take 10 more at
    /// a rate of 6 until 30, so the answer is 20.
    /// </summary>
    public long CalculateTimeToTarget(IPayoutProjection[] payoutProjections, CurrencyAmount targetAmount, long startTime)
    {
        SortByTime(payoutProjections);
        double remaining = targetAmount.currencyAmount;
        long time = startTime;
        foreach (IPayoutProjection projection in payoutProjections)
        {
            if (remaining <= 0) break;
            long end = projection.getTimeExpired;
            // A projection without the currency leaves the time where it is, so the next one that
            // has it covers that stretch too.
            if (time >= end || !projection.HasPayoutRate(targetAmount.currencyId)) continue;

            double rate = projection.GetPayoutRate(targetAmount.currencyId);
            double earned = rate * (end - time);
            // A rate of 0 doesn't get to the division in After: it earns nothing, and what remains
            // is above 0 here.
            if (remaining - earned <= 0) return ProjectedTime.After(time, remaining, rate);
            remaining -= earned;
            time = end;
        }
        // Only a target of 0 or less gets here with nothing remaining, and it is met at the start
        // time.
        return remaining <= 0 ? time : ProjectedTime.Never;
    }

    public CurrencyAmount CalculateEarningsByTime(
        IPayoutProjection[] payoutProjections, ICurrency targetCurrency, long startTime, long endTime)
    {
        SortByTime(payoutProjections);
        string id = targetCurrency.currencyData.id;
        double total = SumEarnings(
            payoutProjections.Where(one => one.HasPayoutRate(id)).Select(one => (one.getTimeExpired, one.GetPayoutRate(id))),
            startTime, endTime);
        return new CurrencyAmount(id, total, false);
    }

    /// <summary>
    /// The cast picks the overload for PayoutProjection[], and throws for another implementation.
    /// </summary>
    public double CalculateEarningsByTime(IPayoutProjection[] payoutProjections, long startTime, long endTime) =>
        CalculateEarningsByTime(Array.ConvertAll(payoutProjections, p => (PayoutProjection)p), startTime, endTime);

    /// <summary>
    /// OrderBy leaves the caller's array as it is, unlike SortByTime.
    /// </summary>
    public double CalculateEarningsByTime(PayoutProjection[] payoutProjections, long startTime, long endTime) => SumEarnings(
        payoutProjections.OrderBy(one => one.timeExpired).Select(one => (one.timeExpired, one.GetPayoutRate())), startTime, endTime);

    /// <summary>Each rate counts from where the one before it ended.</summary>
    private static double SumEarnings(IEnumerable<(long Expires, double Rate)> periods, long startTime, long endTime)
    {
        double total = 0;
        long time = startTime;
        foreach ((long expires, double rate) in periods)
        {
            // From 4 to 15, a rate of 2 until 10 and one of 5 until 20 give 2 * 6 + 5 * 5 = 37.
            long end = Math.Min(endTime, expires);
            if (time >= end) continue;
            total += rate * (end - time);
            time = end;
        }
        return total;
    }

    private static void SortByTime(IPayoutProjection[] projections) =>
        Array.Sort(projections, (a, b) => a.getTimeExpired.CompareTo(b.getTimeExpired));
}
