/*
 * Holds a collector's unmodified numbers: what it costs, which card levels it asks for, what it
 * pays and how long a cycle lasts. BaseCollectorEntity checks purchases against them. The duration
 * is stored in seconds and converted to milliseconds whenever it is read.
 */
namespace Veltrane;

public abstract class BaseCollectorBalanceData : IBaseCollectorBalanceData
{
    /// <summary>In milliseconds.</summary>
    public const long MIN_DURATION = 1;

    private string _id = null!;
    private double _costToBuy;
    [GuidReference(typeof(ICurrencyData), typeof(IUpgradeableCurrencyData))]
    private string _buyCurrencyId = null!;
    /// <summary>
    /// All of them must be met before the collector can be bought; an empty array asks for none.
    /// </summary>
    private UpgradeableCurrencyRequirement[] _upgradeableCurrencyBuyRequirements = [];
    private double _basePayout;
    /// <summary>
    /// Starts at the shortest duration, converted from milliseconds to the seconds this field
    /// holds. The constructor with arguments replaces it with the value it is given.
    /// </summary>
    private float _baseDurationInSeconds = MIN_DURATION * TimerUtil.MILLISECONDS_TO_SECONDS;
    [GuidReference(typeof(ICurrencyData), typeof(IUpgradeableCurrencyData))]
    private string _payoutCurrencyId = null!;
    [GuidReference(typeof(IRewardData))]
    private string _payoutRewardId = null!;

    protected BaseCollectorBalanceData()
    {
    }

    protected BaseCollectorBalanceData(
        string id, double costToBuy, string buyCurrencyId,
        UpgradeableCurrencyRequirement[] upgradeableCurrencyBuyRequirements, double basePayout,
        float baseDurationInSeconds, string payoutCurrencyId, string payoutRewardId)
    {
        _id = id;
        _costToBuy = costToBuy;
        _buyCurrencyId = buyCurrencyId;
        _upgradeableCurrencyBuyRequirements = upgradeableCurrencyBuyRequirements;
        _basePayout = basePayout;
        _baseDurationInSeconds = baseDurationInSeconds;
        _payoutCurrencyId = payoutCurrencyId;
        _payoutRewardId = payoutRewardId;
    }

    public string id => _id;

    public double costToBuy => _costToBuy;

    public string buyCurrencyId => _buyCurrencyId;

    public UpgradeableCurrencyRequirement[] upgradeableCurrencyBuyRequirements => _upgradeableCurrencyBuyRequirements;

    public double basePayout => _basePayout;

    public string payoutCurrencyId => _payoutCurrencyId;

    public string payoutRewardId => _payoutRewardId;

    /// <summary>
    /// Changes the unit: 2.5 stored seconds are read as 2500.
    /// </summary>
    public long baseDuration => TimerUtil.SecondsToMilliseconds(_baseDurationInSeconds);

    public bool isContentSpecific => false;
}
