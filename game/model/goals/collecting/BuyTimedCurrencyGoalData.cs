/*
 * Holds the settings of a goal that counts cards bought from the timed shelves, and builds the
 * running goal from them.
 */
namespace Veltrane;

public class BuyTimedCurrencyGoalData : CountGoalData
{
    public BuyTimedCurrencyGoalData() { }

    /// <summary>
    /// The amount is a number of purchases; the goal adds one for each, whatever was paid.
    /// </summary>
    public BuyTimedCurrencyGoalData(string id, string rewardId, int amount) : base(id, rewardId, amount) { }

    public BuyTimedCurrencyGoalData(BuyTimedCurrencyGoalData other) : base(other) { }

    public override IGoal CreateGoal(
        GoalSequenceSavedData goalSequenceSavedData, IDifficultyManager difficultyManager, IEventManager eventManager) =>
        new BuyTimedCurrencyGoal(this, goalSequenceSavedData, difficultyManager, eventManager);
}

public class BuyTimedCurrencyGoalDataAsset : GoalDataAsset<BuyTimedCurrencyGoalData>;
