/*
 * Holds the time span from which a DynamicCollectCurrencyGoal derives its target, and creates that
 * goal with itself as the data.
 */
namespace Veltrane;

public class DynamicCollectCurrencyGoalData : CollectCurrencyGoalData
{
    /// <summary>The target is what the businesses pay in this time when the goal is offered.</summary>
    protected double _secondsUntilComplete;

    /// <summary>
    /// Leaves the seconds at 0 until they are filled in; a goal created before that reports it in
    /// its constructor.
    /// </summary>
    public DynamicCollectCurrencyGoalData() { }

    public DynamicCollectCurrencyGoalData(string id, string rewardId, string currencyId, double secondsUntilComplete, double amount)
        : base(id, rewardId, currencyId, amount) =>
        _secondsUntilComplete = secondsUntilComplete;

    /// <summary>
    /// The base copies its own values, so a field added to this class must be copied here as well.
    /// </summary>
    public DynamicCollectCurrencyGoalData(DynamicCollectCurrencyGoalData other) : base(other) =>
        _secondsUntilComplete = other._secondsUntilComplete;

    public double secondsUntilComplete => _secondsUntilComplete;

    public override IGoal CreateGoal(
        GoalSequenceSavedData goalSequenceSavedData, IDifficultyManager difficultyManager, IEventManager eventManager) =>
        new DynamicCollectCurrencyGoal(this, goalSequenceSavedData, difficultyManager, eventManager);
}

public class DynamicCollectCurrencyGoalDataAsset : GoalDataAsset<DynamicCollectCurrencyGoalData>;
