/*
 * Holds the settings of a goal that needs only an amount, and creates the running goal that counts
 * upgrades of any card.
 */
namespace Veltrane;

public class UpgradeAnyCurrencyGoalData : AmountGoalData
{
    public UpgradeAnyCurrencyGoalData() { }

    public UpgradeAnyCurrencyGoalData(string id, string rewardId, double amount) : base(id, rewardId, amount) { }

    public UpgradeAnyCurrencyGoalData(UpgradeAnyCurrencyGoalData other) : base(other) { }

    /// <summary>
    /// The goal receives this instance, not a copy, along with the saved progress it will update.
    /// </summary>
    public override IGoal CreateGoal(
        GoalSequenceSavedData goalSequenceSavedData, IDifficultyManager difficultyManager, IEventManager eventManager) =>
        new UpgradeAnyCurrencyGoal(this, goalSequenceSavedData, difficultyManager, eventManager);
}

public class UpgradeAnyCurrencyGoalDataAsset : GoalDataAsset<UpgradeAnyCurrencyGoalData>;
