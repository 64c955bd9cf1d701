namespace Veltrane;

public class ProjectionCalculator : IProjectionCalculator
{
    public long CalculateTimeToTarget(IPayoutProjection[] payoutProjections, CurrencyAmount targetAmount, long startTime)
    {
        SortByTime(payoutProjections);
        double remaining = targetAmount.currencyAmount;
        long time = startTime;
        foreach (IPayoutProjection projection in payoutProjections)
        {
            if (remaining <= 0) break;
            long end = projection.getTimeExpired;
            if (time >= end || !projection.HasPayoutRate(targetAmount.currencyId)) continue;

            double rate = projection.GetPayoutRate(targetAmount.currencyId);
            double earned = rate * (end - time);
            if (remaining - earned <= 0) return ProjectedTime.After(time, remaining, rate);
            remaining -= earned;
            time = end;
        }
        return remaining <= 0 ? time : ProjectedTime.Never;
    }

    public CurrencyAmount CalculateEarningsByTime(
        IPayoutProjection[] payoutProjections, ICurrency targetCurrency, long startTime, long endTime)
    {
        SortByTime(payoutProjections);
        string id = targetCurrency.currencyData.id;
        double total = 0;
        long time = startTime;
        foreach (IPayoutProjection projection in payoutProjections)
        {
            if (time >= endTime) break;
            if (time >= projection.getTimeExpired || !projection.HasPayoutRate(id)) continue;
            long end = Math.Min(endTime, projection.getTimeExpired);
            total += projection.GetPayoutRate(id) * (end - time);
            time = end;
        }
        return new CurrencyAmount(id, total, false);
    }

    public double CalculateEarningsByTime(IPayoutProjection[] payoutProjections, long startTime, long endTime) =>
        CalculateEarningsByTime(Array.ConvertAll(payoutProjections, p => (PayoutProjection)p), startTime, endTime);

    public double CalculateEarningsByTime(PayoutProjection[] payoutProjections, long startTime, long endTime)
    {
        double total = 0;
        long time = startTime;
        foreach (PayoutProjection projection in payoutProjections.OrderBy(p => p.timeExpired))
        {
            if (time >= endTime) break;
            if (time >= projection.timeExpired) continue;
            long end = Math.Min(endTime, projection.timeExpired);
            total += projection.GetPayoutRate() * (end - time);
            time = end;
        }
        return total;
    }

    private static void SortByTime(IPayoutProjection[] projections) =>
        Array.Sort(projections, (a, b) => a.getTimeExpired.CompareTo(b.getTimeExpired));
}
