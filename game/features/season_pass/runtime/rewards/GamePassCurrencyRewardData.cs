namespace Veltrane;

/// <summary>The one record from which the rewards of all tiers are made, filled anew for each.</summary>
public class GamePassCurrencyRewardData : CurrencyRewardData, IGamePassRewardData
{
    public int amount { get; set; }

    public string currencyID { get; set; } = "";

    public override IReward CreateReward(ICurrencyManager currencyManager, IRewardManager rewardManager, IActionManager actionManager, IContent? content)
    {
        SetFixedAmount(currencyID, amount);
        return base.CreateReward(currencyManager, rewardManager, actionManager, content);
    }
}

public class GamePassCurrencyRewardDataAsset : StaticDataAsset<GamePassCurrencyRewardData, IGamePassRewardData>;
