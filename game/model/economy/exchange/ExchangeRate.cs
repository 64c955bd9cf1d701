namespace Veltrane;

public class ExchangeRate(IExchangeRateData data) : IExchangeRate
{
    public virtual IExchangeRateData exchangeRateData => data;

    public virtual double GetRate(IExchangeable lhs, IExchangeable rhs) =>
        GetRate(lhs.GetExchangeValue(), rhs.GetExchangeValue());

    public virtual double GetRate(double lhs, double rhs) => lhs / rhs * data.multiplier;
}
