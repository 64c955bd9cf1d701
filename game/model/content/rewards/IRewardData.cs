/*
 * Lets a record build its own reward, so callers needn't know which class fits it.
 */
namespace Veltrane;

public interface IRewardData : IStaticData
{
    IReward CreateReward(
        ICurrencyManager currencyManager, IRewardManager rewardManager, IActionManager actionManager, IContent? content);
}
