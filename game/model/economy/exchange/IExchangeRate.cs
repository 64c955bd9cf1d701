namespace Veltrane;

public interface IExchangeRate
{
    IExchangeRateData exchangeRateData { get; }

    /// <summary>How many of the right one a single one of the left is worth.</summary>
    double GetRate(IExchangeable lhs, IExchangeable rhs);
}
