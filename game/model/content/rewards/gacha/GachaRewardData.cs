namespace Veltrane;

/// <summary>A crate: its slots are drawn one after the other.</summary>
public class GachaRewardData : IGachaRewardData
{
    [Needed]
    private string _id = "";
    private GachaSlot[] _gachaSlots = [];
    private bool _isContentSpecific = false;
    private GachaRewardExtendedData _gachaRewardExtendedData = new();

    /// <summary>The number of cards that the store shows for the crate, when above 0.</summary>
    public int cardCountOverride;

    public GachaRewardData()
    {
    }

    public GachaRewardData(string id, params GachaSlot[] gachaSlots)
    {
        _id = id;
        _gachaSlots = gachaSlots;
    }

    public string id => _id;

    public bool isContentSpecific => _isContentSpecific;

    public GachaSlot[] gachaSlots => _gachaSlots;

    public RewardExtendedData rewardExtendedData => _gachaRewardExtendedData;

    public virtual IReward CreateReward(
        ICurrencyManager currencyManager, IRewardManager rewardManager, IActionManager actionManager,
        IContent? content) => new GachaReward(this, rewardManager, actionManager);
}

public class GachaRewardDataAsset : RewardDataAsset<GachaRewardData>;
