/*
 * Describes a reward of one currency by a currency id and two bounds, and builds the reward that
 * pays it. CreateReward hands the record itself to a CurrencyReward, which calls back into Draw
 * for its amount, so the bounds are read at the time of the draw.
 */
namespace Veltrane;

public class CurrencyRewardData : IRangeRewardData
{
    [Needed]
    private string _id = "";
    [Needed, GuidReference(typeof(ICurrencyData), typeof(IUpgradeableCurrencyData))]
    private string _currencyId = "";
    private double _min;
    private double _max;
    private CurrencyRewardExtendedData _currencyRewardExtendedData = new();

    public CurrencyRewardData()
    {
    }

    public CurrencyRewardData(string id, string currencyId, double min, double max)
    {
        _id = id;
        _currencyId = currencyId;
        _min = min;
        _max = max;
    }

    public string id => _id;

    public bool isContentSpecific => false;

    public string currencyId => _currencyId;

    public double min => _min;

    public double max => _max;

    public RewardExtendedData rewardExtendedData => _currencyRewardExtendedData;

    public virtual IReward CreateReward(
        ICurrencyManager currencyManager, IRewardManager rewardManager, IActionManager actionManager,
        IContent? content) => new CurrencyReward(this, currencyManager);

    /// <summary>
    /// Makes both bounds equal, so Draw sees a range of 0 and returns the rounded amount without
    /// touching the generator.
    /// </summary>
    protected void SetFixedAmount(string currency, double amount) => (_currencyId, _min, _max) = (currency, amount, amount);

    /// <summary>A whole amount within the bounds. Equal bounds take no draw.</summary>
    internal double Draw(Random random)
    {
        // Bounds 10 and 20 with a NextDouble of 0.26 give 12.6, rounded to 13. Math.Round sends
        // halves to the even number, so 12.5 gives 12. A maximum below the minimum counts as no
        // range and gives the minimum.
        double range = _max - _min;
        return Math.Round(range > 0 ? _min + range * random.NextDouble() : _min);
    }
}

public class CurrencyRewardDataAsset : RewardDataAsset<CurrencyRewardData>;
