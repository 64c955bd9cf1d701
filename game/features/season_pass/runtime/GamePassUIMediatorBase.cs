/*
 * Passes claims from the views on to the runner, and changes of the pass's state back to the views
 * through one event.
 */
namespace Features.GamePass;

/// <summary>What the views of the pass listen to.</summary>
public class GamePassUIMediatorBase : IGamePassUIMediator
{
    public event Action<IGamePassState>? GamePassStateChanged;

    public void OnOnGamepassStateUpdated(IGamePassState state)
    {
        Debug.Log("[GamePass UI] GamePass state changed");
        GamePassStateChanged?.Invoke(state);
    }

    public void OnClaimTask(ITaskState task) => Running.Runner.ClaimTask(task);

    public void OnClaimReward(ITrackRewardState reward) => Running.Runner.ClaimReward(reward);

    /// <summary>
    /// The three numbers only reach analytics; which rewards are paid doesn't depend on them.
    /// </summary>
    public void OnFinalizeGamePass() => Running.Runner.FinalizeGamePass(-1, -1, -1);
}
