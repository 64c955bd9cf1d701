/*
 * Keeps timed rewards under the id of their data, so that they can be looked up. An unknown id is
 * reported to the event manager as an exception and the lookup gives null, which callers must
 * expect.
 */
namespace Veltrane;

public class TimedRewardsManager(IEventManager eventManager) : ITimedRewardsManager, IService
{
    private readonly Dictionary<string, ITimedReward> _timedRewards = [];

    public void Load(Action<IService>? callback = null)
    {
    }

    public void Cleanup() => _timedRewards.Clear();

    /// <summary>
    /// A second reward with the same id replaces the first.
    /// </summary>
    public void RegisterTimedReward(ITimedReward timedReward) =>
        _timedRewards[timedReward.timedRewardData.id] = timedReward;

    public void RegisterTimedRewards(ITimedReward[] timedRewards) => Array.ForEach(timedRewards, RegisterTimedReward);

    public ITimedReward? GetTimedReward(string timedRewardId)
    {
        if (_timedRewards.TryGetValue(timedRewardId, out ITimedReward? timedReward))
            return timedReward;
        SendNotFoundException(timedRewardId);
        return null;
    }

    public void SendNotFoundException(string id) =>
        eventManager.SendException(this, new Exception($"Timed Reward id: {id} not found"));
}
