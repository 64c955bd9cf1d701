/*
 * Pays one amount of the first primary currency, in data order, that is marked as obtained, and
 * falls back to the inherited slot draw when there is none.
 */
namespace Veltrane;

public class GachaFallbackReward(
    GachaFallbackRewardData data, IRewardManager rewardManager, IEventManager eventManager,
    ICurrencyManager currencyManager) : GachaReward(data, rewardManager, eventManager)
{
    public override CurrencyAmount[] CalculateRewards(int randomSeed, object? optionalExpressionContext)
    {
        var random = new Random(randomSeed);
        foreach (CurrencyRewardDataAsset primary in data.PrimaryRewards)
        {
            var reward = (CurrencyRewardData)primary.Data;
            if (currencyManager.GetCurrency(reward.currencyId) is { obtained: true })
                return [new CurrencyAmount(reward.currencyId, reward.Draw(random))];
        }

        // The generator is still unused at this point, so the slots draw as they would in the base
        // class with the same seed.
        return DrawSlots(random, optionalExpressionContext);
    }
}
