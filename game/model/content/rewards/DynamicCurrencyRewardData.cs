/*
 * Describes a reward whose amount follows what the player earns: a currency, a least amount and
 * two multipliers that bound the draw. CreateReward passes the record and the content to a
 * DynamicCurrencyReward, which reads the figures whenever it calculates. A derived record can
 * override CreateReward to put the same figures into another formula.
 */
namespace Veltrane;

public class DynamicCurrencyRewardData : IDynamicRangeRewardData
{
    [Needed]
    private string _id = "";
    [Needed, GuidReference(typeof(ICurrencyData), typeof(IUpgradeableCurrencyData))]
    private string _currencyId = "";
    /// <summary>
    /// A finished amount of currency, which the multipliers don't scale.
    /// </summary>
    private double _min;
    private double _minRangeMultiplier;
    private double _maxRangeMultiplier;
    private CurrencyRewardExtendedData _currencyRewardExtendedData = new();

    public DynamicCurrencyRewardData()
    {
    }

    public DynamicCurrencyRewardData(
        string id, string currencyId, double min, double minRangeMultiplier, double maxRangeMultiplier)
    {
        _id = id;
        _currencyId = currencyId;
        _min = min;
        _minRangeMultiplier = minRangeMultiplier;
        _maxRangeMultiplier = maxRangeMultiplier;
    }

    public string id => _id;

    public bool isContentSpecific => false;

    public string currencyId => _currencyId;

    /// <summary>The least it pays.</summary>
    public double min => _min;

    public double minRangeMultiplier => _minRangeMultiplier;

    public double maxRangeMultiplier => _maxRangeMultiplier;

    public RewardExtendedData rewardExtendedData => _currencyRewardExtendedData;

    /// <summary>
    /// The content may be null; the reward then takes the earnings as 0.
    /// </summary>
    public virtual IReward CreateReward(
        ICurrencyManager currencyManager, IRewardManager rewardManager, IActionManager actionManager,
        IContent? content) => new DynamicCurrencyReward(this, content, currencyManager);
}

public class DynamicCurrencyRewardDataAsset : RewardDataAsset<DynamicCurrencyRewardData>;
