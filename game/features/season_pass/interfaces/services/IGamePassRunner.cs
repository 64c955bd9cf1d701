namespace Features.GamePass;

/// <summary>
/// Owns the running pass and takes the player's commands. It trusts its callers to offer only what can be claimed;
/// an id that the pass doesn't have is an error.
/// </summary>
public interface IGamePassRunner
{
    /// <summary>Null before the first initialization.</summary>
    IGamePass? CurrentGamePass { get; }

    /// <summary>False while a pass is being built.</summary>
    bool Initialized { get; }

    /// <summary>Puts a new pass in place of the running one.</summary>
    Task Initialize(IGamePassDataObject template, IGamePassUserData? userData);

    /// <summary>A failure is reported, not thrown.</summary>
    void ClaimTask(ITaskState taskState);

    void ClaimReward(ITrackRewardState rewardState);

    /// <summary>Null unbinds.</summary>
    void BindTaskObject(string taskId, ITaskObject? taskObject);

    ITaskObject? GetTaskObject(string taskId);

    void BindRewardObject(IRewardObject rewardObject);

    IRewardObject? GetRewardObject(string rewardId);

    void UnlockTrack(ITrackState trackState);

    /// <summary>The task's row of the template.</summary>
    T GetTaskData<T>(ITaskState taskState);

    /// <summary>The reward's row of the template.</summary>
    T GetRewardData<T>(ITrackRewardState rewardState);

    /// <summary>Ends the pass for the player and pays what waits on the open tracks. The numbers are for analytics.</summary>
    void FinalizeGamePass(int milestonesReached, int prizesUnlocked, int unclaimedPrizes);
}
