/*
 * Describes many trades in one record: TradeSet pairs the currencies of the input tag with those
 * of the output tag and applies the exchange rate to the fixed input amount.
 */
namespace Veltrane;

/// <summary>A rule for trades: so much of any currency with one tag for currencies with another.</summary>
public class TradeData : IStaticData
{
    /// <summary>
    /// Generated for both constructors; the one with parameters then replaces it with the id it is
    /// given.
    /// </summary>
    private string _id = Chance.NewId().ToString();

    [Needed, GuidReference(typeof(ITagData), typeof(IRarityData))]
    private string _inputCurrencyTagId = "";

    [Needed, GuidReference(typeof(ITagData), typeof(IRarityData))]
    private string _outputCurrencyTagId = "";

    [Needed, GuidReference(typeof(IExchangeRateData))]
    private string _exchangeRateId = "";
    /// <summary>
    /// Given in units of the input currency, the same for each input that carries the tag.
    /// </summary>
    private double _inputAmount;

    public TradeData()
    {
    }

    public TradeData(string id, string inputCurrencyTagId, string outputCurrencyTagId, string exchangeRateId, double inputAmount)
    {
        _id = id;
        _inputCurrencyTagId = inputCurrencyTagId;
        _outputCurrencyTagId = outputCurrencyTagId;
        _exchangeRateId = exchangeRateId;
        _inputAmount = inputAmount;
    }

    public string id => _id;

    public bool isContentSpecific => false;

    public string inputCurrencyTagId => _inputCurrencyTagId;

    public string outputCurrencyTagId => _outputCurrencyTagId;

    public string exchangeRateId => _exchangeRateId;

    public double inputAmount => _inputAmount;
}
