/*
 * Describes a reward that picks one currency of a tag or rarity: the id to look under, the bounds
 * of the amount and whether unobtained currencies come first. CreateReward needs just the currency
 * manager, since this reward has no fallback to look up.
 */
namespace Veltrane;

public class RandomRarityCurrencyRewardData : IRangeRewardData
{
    [Needed]
    private string _id = "";
    /// <summary>
    /// May hold the id of a tag as well, since the reward looks currencies up by tag or rarity.
    /// </summary>
    [Needed, GuidReference(typeof(ITagData), typeof(IRarityData))]
    private string _rarityId = "";
    /// <summary>
    /// Rounded before the draw, with the maximum included, so 1 and 1 give exactly 1.
    /// </summary>
    private double _min;
    private double _max;
    /// <summary>
    /// False doesn't lift the restriction: it limits the reward to currencies that the player owns.
    /// </summary>
    private bool _forceUnobtained;
    private RandomRarityCurrencyRewardExtendedData _randomRarityCurrencyRewardExtendedData = new();

    public RandomRarityCurrencyRewardData()
    {
    }

    public RandomRarityCurrencyRewardData(string id, string rarityId, double min, double max, bool forceUnobtained)
    {
        _id = id;
        _rarityId = rarityId;
        _min = min;
        _max = max;
        _forceUnobtained = forceUnobtained;
    }

    public string id => _id;

    public bool isContentSpecific => false;

    public string rarityId => _rarityId;

    public double min => _min;

    public double max => _max;

    /// <summary>Whether it gives cards that the player doesn't own yet, while there are any.</summary>
    public bool forceUnobtained => _forceUnobtained;

    public RewardExtendedData rewardExtendedData => _randomRarityCurrencyRewardExtendedData;

    public IReward CreateReward(
        ICurrencyManager currencyManager, IRewardManager rewardManager, IActionManager actionManager,
        IContent? content) => new RandomRarityCurrencyReward(this, currencyManager);
}

public class RandomRarityCurrencyRewardDataAsset : RewardDataAsset<RandomRarityCurrencyRewardData>;
