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

    public virtual long getTimeExpired => timeExpired;

    public virtual bool HasPayoutRate(string currencyId) => Array.Exists(payoutRates, rate => rate.currencyId == currencyId);

    public virtual double GetPayoutRate(string currencyId) =>
        Array.Find(payoutRates, rate => rate.currencyId == currencyId)?.currencyAmount ?? 0;

    public virtual double GetPayoutRate() => payoutRates is [var first, ..] ? first.currencyAmount : 0;
}
