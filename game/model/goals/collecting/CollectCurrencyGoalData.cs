/*
 * Adds a currency id to the base's settings and builds the running goal from them; the record of
 * the card goal extends it.
 */
namespace Veltrane;

public class CollectCurrencyGoalData : AmountGoalData
{
    public CollectCurrencyGoalData() { }

    public CollectCurrencyGoalData(string id, string rewardId, string currencyId, double amount) : base(id, rewardId, amount) =>
        _currencyId = currencyId;

    public CollectCurrencyGoalData(CollectCurrencyGoalData other) : base(other) { }

    /// <summary>
    /// The caller has to pass the goal its currencies before activating it, since SetCurrencies is
    /// where currencyId is looked up.
    /// </summary>
    public override IGoal CreateGoal(
        GoalSequenceSavedData goalSequenceSavedData, IDifficultyManager difficultyManager, IEventManager eventManager) =>
        new CollectCurrencyGoal(this, goalSequenceSavedData, difficultyManager, eventManager);
}

public class CollectCurrencyGoalDataAsset : GoalDataAsset<CollectCurrencyGoalData>;
