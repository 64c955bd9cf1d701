/*
 * Holds the authored multiplier that ExchangeRate applies to the ratio of two exchange values,
 * along with the asset that registers it.
 */
namespace Veltrane;

public class ExchangeRateData : IExchangeRateData
{
    private string _id = Chance.NewId().ToString();
    /// <summary>
    /// The neutral value: the rate is then the plain ratio of the two values.
    /// </summary>
    private double _multiplier = 1;

    public ExchangeRateData()
    {
    }

    public ExchangeRateData(string id, double multiplier)
    {
        _id = id;
        _multiplier = multiplier;
    }

    public ExchangeRateData(ExchangeRateData other) : this(other._id, other._multiplier)
    {
    }

    public string id => _id;

    public double multiplier => _multiplier;

    public bool isContentSpecific => false;
}

public class ExchangeRateDataAsset : StaticDataAsset<ExchangeRateData, IExchangeRateData>;
