/*
 * Divides two exchange values and scales the result: 6 against 2 with a multiplier of 0.5 gives
 * 1.5.
 */
namespace Veltrane;

public class ExchangeRate(IExchangeRateData data) : IExchangeRate
{
    public IExchangeRateData exchangeRateData => data;

    public double GetRate(IExchangeable lhs, IExchangeable rhs) =>
        GetRate(lhs.GetExchangeValue(), rhs.GetExchangeValue());

    public double GetRate(double lhs, double rhs) => lhs / rhs * data.multiplier;
}
