namespace Veltrane;

public interface IRewardManager
{
    /// <summary>Nothing, after an exception event, for an unknown id.</summary>
    IReward? GetReward(string id);

    void RegisterReward(IReward reward);

    void RegisterRewards(IReward[] rewards);
}
