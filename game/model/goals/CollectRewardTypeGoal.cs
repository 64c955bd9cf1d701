/*
 * Sets out the contract of a goal about one reward's grants. Every member is abstract and
 * Goal<TData> is not its base, so a deriving type brings its own counting, events and claiming.
 */
namespace Veltrane;

/// <summary>Counts how often one reward is granted.</summary>
public abstract class CollectRewardTypeGoal : IGoal
{
    public abstract CollectRewardTypeGoalData collectRewardTypeGoalData { get; }

    public abstract IGoalData goalData { get; }

    public abstract GoalSequenceSavedData goalSequenceSavedData { get; }

    public abstract double targetProgression { get; }

    public abstract float normalizedProgress { get; }

    public abstract bool canClaim { get; }

    /// <summary>
    /// The signature admits null, so an implementation has to cope with having no target.
    /// </summary>
    public abstract void SetTargetReward(IReward? targetReward);

    public abstract void Claim();

    public abstract void Activate();

    public abstract void Deactivate();
}
