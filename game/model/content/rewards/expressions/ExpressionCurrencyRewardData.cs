/*
 * Describes a reward of one currency whose bounds are formulas kept as text, and builds the reward
 * that evaluates them. Nothing is parsed here, so a malformed formula is accepted by the
 * constructor and fails when the reward calculates.
 */
namespace Veltrane;

public class ExpressionCurrencyRewardData : IRewardData
{
    [Needed]
    private string _id = "";
    [Needed, GuidReference(typeof(ICurrencyData), typeof(IUpgradeableCurrencyData))]
    private string _currencyId = "";
    /// <summary>
    /// Its names are public members of the context given to the calculation: "level * 2" needs a
    /// member called level.
    /// </summary>
    [Needed]
    private string _minExpression = "";
    /// <summary>
    /// Has to come out no lower than the minimum once both are rounded, or the draw can throw.
    /// </summary>
    [Needed]
    private string _maxExpression = "";
    private ExpressionCurrencyRewardExtendedData _currencyRewardExtendedData = new();

    public ExpressionCurrencyRewardData()
    {
    }

    public ExpressionCurrencyRewardData(string id, string currencyId, string minExpression, string maxExpression)
    {
        _id = id;
        _currencyId = currencyId;
        _minExpression = minExpression;
        _maxExpression = maxExpression;
    }

    public string id => _id;

    public bool isContentSpecific => false;

    public string currencyId => _currencyId;

    public string minExpression => _minExpression;

    public string maxExpression => _maxExpression;

    public RewardExtendedData rewardExtendedData => _currencyRewardExtendedData;

    public IReward CreateReward(
        ICurrencyManager currencyManager, IRewardManager rewardManager, IActionManager actionManager,
        IContent? content) => new ExpressionCurrencyReward(this, currencyManager);
}

public class ExpressionCurrencyRewardDataAsset : RewardDataAsset<ExpressionCurrencyRewardData>;
