/*
 * Holds the settings of a goal that has an amount and a currency id, and builds the running goal
 * from them.
 */
namespace Veltrane;

public class GetUpgradesForSpecificCurrencyGoalData : AmountGoalData
{
    public GetUpgradesForSpecificCurrencyGoalData() { }

    public GetUpgradesForSpecificCurrencyGoalData(string id, string rewardId, string currencyId, double amount)
        : base(id, rewardId, amount) =>
        _currencyId = currencyId;

    public GetUpgradesForSpecificCurrencyGoalData(GetUpgradesForSpecificCurrencyGoalData other) : base(other) { }

    /// <summary>
    /// Passes this object itself, not a copy, so the new goal is given the same instance that holds
    /// the settings.
    /// </summary>
    public override IGoal CreateGoal(
        GoalSequenceSavedData goalSequenceSavedData, IDifficultyManager difficultyManager, IEventManager eventManager) =>
        new GetUpgradesForSpecificCurrencyGoal(this, goalSequenceSavedData, difficultyManager, eventManager);
}

public class GetUpgradesForSpecificCurrencyGoalDataAsset : GoalDataAsset<GetUpgradesForSpecificCurrencyGoalData>;
