/*
 * Describes a goal about one reward's grants. It implements IGoalData directly and not through
 * GoalData, so a deriving type supplies each value itself, along with any check of the amount.
 */
namespace Veltrane;

public abstract class CollectRewardTypeGoalData : IGoalData
{
    /// <summary>The reward whose grants count.</summary>
    public abstract string targetRewardId { get; }

    public abstract string id { get; }

    public abstract bool isContentSpecific { get; }

    public abstract string rewardId { get; }

    public abstract double amount { get; }

    public abstract string currencyId { get; }

    public abstract float[] difficultyIncrement { get; }

    public abstract IGoal CreateGoal(
        GoalSequenceSavedData goalSequenceSavedData, IDifficultyManager difficultyManager, IEventManager eventManager);
}
