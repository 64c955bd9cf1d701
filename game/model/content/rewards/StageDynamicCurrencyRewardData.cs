/*
 * Reuses the figures of the dynamic record and changes which reward is created from them. Because
 * that reward divides by the multipliers, the first has to be the larger for the lower bound to
 * lie below the upper one.
 */
namespace Veltrane;

/// <summary>As its base, but its multipliers divide.</summary>
public class StageDynamicCurrencyRewardData : DynamicCurrencyRewardData
{
    public StageDynamicCurrencyRewardData()
    {
    }

    public StageDynamicCurrencyRewardData(
        string id, string currencyId, double min, double minRangeMultiplier, double maxRangeMultiplier)
        : base(id, currencyId, min, minRangeMultiplier, maxRangeMultiplier)
    {
    }

    public override IReward CreateReward(
        ICurrencyManager currencyManager, IRewardManager rewardManager, IActionManager actionManager,
        IContent? content) => new StageDynamicCurrencyReward(this, content, currencyManager);
}

public class StageDynamicCurrencyRewardDataAsset : RewardDataAsset<StageDynamicCurrencyRewardData>;
