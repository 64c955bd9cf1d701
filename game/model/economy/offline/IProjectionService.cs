namespace Veltrane;

/// <summary>
/// Foretells the income of the automated businesses. With <c>refreshPayout</c> the schedule is built anew first;
/// a start that isn't given is now.
/// </summary>
public interface IProjectionService
{
    void RefreshPayoutProjections();

    /// <summary>The service's own schedule, not a copy.</summary>
    IPayoutProjection[] GetPayoutProjections(bool refreshPayout);
    long GetTimeToTargetAmount(CurrencyAmount targetAmount, bool refreshPayout);
    long GetTimeToTargetAmount(CurrencyAmount targetAmount, long startTime, bool refreshPayout);
    long[] GetTimesToTargetAmounts(CurrencyAmount[] targetAmounts, bool refreshPayout);
    long[] GetTimesToTargetAmounts(CurrencyAmount[] targetAmounts, long startTime, bool refreshPayout);
    CurrencyAmount GetProjectedEarnings(ICurrency targetCurrency, long endTime, bool refreshPayout);
    CurrencyAmount GetProjectedEarnings(ICurrency targetCurrency, long startTime, long endTime, bool refreshPayout);
}
