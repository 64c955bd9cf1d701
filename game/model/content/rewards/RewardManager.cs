/*
 * Keeps the registered rewards by the id of their data and hands them out by that id. Load
 * subscribes to the clearing of content, which empties the lookup, so rewards have to be
 * registered again afterwards; Cleanup ends the subscription.
 */
namespace Veltrane;

public class RewardManager(IEventManager eventManager) : IRewardManager, IService
{
    private readonly Dictionary<string, IReward> _rewardLookup = [];

    public void Load(Action<IService>? callback = null)
    {
        eventManager.SubscribeEventListener<ClearContentAction>(ContentCleared);
        // Runs before Load returns, with the subscription already in place.
        callback?.Invoke(this);
    }

    public void Cleanup() => eventManager.UnsubscribeEventListener<ClearContentAction>(ContentCleared);

    public void ContentCleared(ClearContentAction clearContentAction) => _rewardLookup.Clear();

    public IReward? GetReward(string id)
    {
        if (_rewardLookup.TryGetValue(id, out IReward? reward))
            return reward;
        eventManager.SendException(this, new RewardNotFoundException($"Reward id: {id} not found"));
        return null;
    }

    /// <summary>
    /// A later reward with the same id replaces the earlier one.
    /// </summary>
    public void RegisterReward(IReward reward) => _rewardLookup[reward.rewardData.id] = reward;

    public void RegisterRewards(IReward[] rewards) => Array.ForEach(rewards, RegisterReward);
}
