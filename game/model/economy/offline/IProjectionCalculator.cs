namespace Veltrane;

/// <summary>Reads a schedule of incomes. All times are in milliseconds since 1970.</summary>
public interface IProjectionCalculator
{
    /// <summary>When the amount will have been earned; the largest 64-bit number for never. Sorts the array by time.</summary>
    long CalculateTimeToTarget(IPayoutProjection[] payoutProjections, CurrencyAmount targetAmount, long startTime);

    /// <summary>What is earned of that currency in the time between. Sorts the array by time.</summary>
    CurrencyAmount CalculateEarningsByTime(
        IPayoutProjection[] payoutProjections, ICurrency targetCurrency, long startTime, long endTime);

    /// <summary>What is earned in the time between, counting the first currency of each stretch.</summary>
    double CalculateEarningsByTime(IPayoutProjection[] payoutProjections, long startTime, long endTime);
}
