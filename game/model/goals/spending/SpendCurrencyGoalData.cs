/*
 * Describes a goal to spend an amount of one currency. CreateGoal passes this object to the goal,
 * which looks the currency up by its currencyId among those of the stage.
 */
namespace Veltrane;

public class SpendCurrencyGoalData : AmountGoalData
{
    public SpendCurrencyGoalData() { }

    public SpendCurrencyGoalData(string id, string rewardId, string currencyId, double amount) : base(id, rewardId, amount) =>
        _currencyId = currencyId;

    public SpendCurrencyGoalData(SpendCurrencyGoalData other) : base(other) { }

    public override IGoal CreateGoal(
        GoalSequenceSavedData goalSequenceSavedData, IDifficultyManager difficultyManager, IEventManager eventManager) =>
        new SpendCurrencyGoal(this, goalSequenceSavedData, difficultyManager, eventManager);
}

public class SpendCurrencyGoalDataAsset : GoalDataAsset<SpendCurrencyGoalData>;
