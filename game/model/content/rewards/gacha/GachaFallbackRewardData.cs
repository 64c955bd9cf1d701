namespace Veltrane;

/// <summary>A crate that first looks whether the player owns one of its primary currencies, and then gives only that.</summary>
public class GachaFallbackRewardData : GachaRewardData
{
    private CurrencyRewardDataAsset[] _primaryRewards = [];

    public GachaFallbackRewardData()
    {
    }

    public GachaFallbackRewardData(string id, CurrencyRewardDataAsset[] primaryRewards, params GachaSlot[] gachaSlots)
        : base(id, gachaSlots)
    {
        _primaryRewards = primaryRewards;
    }

    public CurrencyRewardDataAsset[] PrimaryRewards => _primaryRewards;

    public override IReward CreateReward(
        ICurrencyManager currencyManager, IRewardManager rewardManager, IActionManager actionManager,
        IContent? content) => new GachaFallbackReward(this, rewardManager, actionManager, currencyManager);
}

public class GachaFallbackRewardDataAsset : RewardDataAsset<GachaFallbackRewardData>;
