/*
 * Describes an exchange rate by one factor on the ratio of values.
 */
namespace Veltrane;

public interface IExchangeRateData : IStaticData
{
    double multiplier { get; }
}
