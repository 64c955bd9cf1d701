/*
 * Holds the rates of one stretch of time and the moment it ends; the start isn't kept, so readers
 * take it from the stretch before.
 */
namespace Veltrane;

/// <summary>Stored and sent under its field names.</summary>
public class PayoutProjection : IPayoutProjection
{
    public long timeExpired;
    public CurrencyAmount[] payoutRates = [];

    public PayoutProjection()
    {
    }

    public PayoutProjection(long timeExpired, CurrencyAmount[] payoutRates)
    {
        this.timeExpired = timeExpired;
        this.payoutRates = payoutRates;
    }

    public long getTimeExpired => timeExpired;

    /// <summary>
    /// Tells a currency that isn't listed from one listed at 0, which GetPayoutRate can't.
    /// </summary>
    public bool HasPayoutRate(string currencyId) => Array.Exists(payoutRates, rate => rate.currencyId == currencyId);

    public double GetPayoutRate(string currencyId) =>
        Array.Find(payoutRates, rate => rate.currencyId == currencyId)?.currencyAmount ?? 0;

    /// <summary>
    /// Reads the first entry whatever its currency, and gives 0 for an empty list.
    /// </summary>
    public double GetPayoutRate() => payoutRates is [var first, ..] ? first.currencyAmount : 0;
}
