/*
 * Holds the card type and amount of a goal that counts single upgrades, and creates that goal.
 */
namespace Veltrane;

public class UpgradeCurrencyTypeGoalData : AmountGoalData, ICardTypeGoalData
{
    protected CurrencyType _currencyType;

    /// <summary>
    /// Leaves the card type at the enum's default value until something sets it.
    /// </summary>
    public UpgradeCurrencyTypeGoalData() { }

    public UpgradeCurrencyTypeGoalData(string id, string rewardId, CurrencyType currencyType, double amount)
        : base(id, rewardId, amount) =>
        _currencyType = currencyType;

    public UpgradeCurrencyTypeGoalData(UpgradeCurrencyTypeGoalData other) : base(other) => _currencyType = other._currencyType;

    /// <summary>
    /// Implements the interface through which the base goal compares card types.
    /// </summary>
    public CurrencyType CurrencyType => _currencyType;

    public override IGoal CreateGoal(
        GoalSequenceSavedData goalSequenceSavedData, IDifficultyManager difficultyManager, IEventManager eventManager) =>
        new UpgradeCurrencyTypeGoal(this, goalSequenceSavedData, difficultyManager, eventManager);
}

public class UpgradeCurrencyTypeGoalDataAsset : GoalDataAsset<UpgradeCurrencyTypeGoalData>;
