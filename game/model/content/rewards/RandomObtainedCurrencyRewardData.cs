/*
 * Describes a reward that picks among tagged currencies the player owns: the tags, how they
 * combine, the bounds of the amount and the id of a fallback reward. CreateReward passes the
 * reward manager along with the record, because the fallback is looked up by id when a calculation
 * finds no owned currency.
 */
namespace Veltrane;

public class RandomObtainedCurrencyRewardData : IRangeRewardData
{
    [Needed]
    private string _id = "";
    /// <summary>
    /// The ids may belong to tags or to rarities.
    /// </summary>
    [GuidReference(typeof(ITagData), typeof(IRarityData))]
    private string[] _tagIds = [];
    /// <summary>
    /// Both bounds are rounded before the draw and the rounded maximum can be paid: 1.6 and 3.2
    /// give 2 or 3.
    /// </summary>
    private double _min;
    private double _max;
    private bool _targetAll;
    /// <summary>
    /// A calculation that has to fall back throws a RewardException if the manager has no reward
    /// under this id.
    /// </summary>
    [GuidReference(typeof(IRewardData))]
    private string _fallbackRewardId = "";
    private RandomObtainedCurrencyRewardExtendedData _randomObtainedCurrencyRewardExtendedData = new();

    public RandomObtainedCurrencyRewardData()
    {
    }

    public RandomObtainedCurrencyRewardData(
        string id, string[] tagIds, double min, double max, bool targetAll, string fallbackRewardId)
    {
        _id = id;
        _tagIds = tagIds;
        _min = min;
        _max = max;
        _targetAll = targetAll;
        _fallbackRewardId = fallbackRewardId;
    }

    public string id => _id;

    public bool isContentSpecific => false;

    public string[] tagIds => _tagIds;

    public double min => _min;

    public double max => _max;

    /// <summary>Whether a currency must have all the tags, not just one of them.</summary>
    public bool targetAll => _targetAll;

    /// <summary>What is paid while the player owns no such currency.</summary>
    public string fallbackRewardId => _fallbackRewardId;

    public RewardExtendedData rewardExtendedData => _randomObtainedCurrencyRewardExtendedData;

    public IReward CreateReward(
        ICurrencyManager currencyManager, IRewardManager rewardManager, IActionManager actionManager,
        IContent? content) => new RandomObtainedCurrencyReward(this, currencyManager, rewardManager);
}

public class RandomObtainedCurrencyRewardDataAsset : RewardDataAsset<RandomObtainedCurrencyRewardData>;
