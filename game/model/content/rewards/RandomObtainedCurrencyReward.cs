/*
 * Offers the base class the tagged currencies that are both available and obtained. When none
 * qualifies, the amounts come from another reward, which the manager finds by id and which
 * receives the same seed and context.
 */
namespace Veltrane;

/// <summary>Some of one of the tagged currencies that the player owns already.</summary>
public class RandomObtainedCurrencyReward(
    RandomObtainedCurrencyRewardData data, ICurrencyManager currencyManager, IRewardManager rewardManager)
    : RandomCurrencyReward(data)
{
    public bool targetAll => data.targetAll;

    public override ICurrency[] GetValidCurrencies() => Array.FindAll(
        currencyManager.GetAllCurrenciesWithTags(data.tagIds, targetAll),
        currency => currency.available && currency.obtained);

    protected override CurrencyAmount[] CalculateWithoutCurrency(int randomSeed, object? optionalExpressionContext)
    {
        // Looked up at this point, so the fallback has to be registered by the time of the
        // calculation, not when this reward is created.
        IReward fallback = rewardManager.GetReward(data.fallbackRewardId)
            ?? throw new RewardException(this, "No valid fallback reward for the Random Obtained Currency Reward.");
        return fallback.CalculateRewards(randomSeed, optionalExpressionContext);
    }
}
