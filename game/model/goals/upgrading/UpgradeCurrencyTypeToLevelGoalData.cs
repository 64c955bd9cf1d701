/*
 * Holds the card type, the level to reach and the number of cards that must reach it, and creates
 * the goal that counts them.
 */
namespace Veltrane;

public class UpgradeCurrencyTypeToLevelGoalData : AmountGoalData, ICardTypeGoalData
{
    protected CurrencyType _currencyType;

    /// <summary>Counted from 1.</summary>
    protected double _level;

    /// <summary>
    /// Leaves the level at 0 until something sets it, which the goal would turn into a levelIndex
    /// of -1.
    /// </summary>
    public UpgradeCurrencyTypeToLevelGoalData() { }

    public UpgradeCurrencyTypeToLevelGoalData(string id, string rewardId, CurrencyType currencyType, double level, double amount)
        : base(id, rewardId, amount)
    {
        _currencyType = currencyType;
        _level = level;
    }

    public UpgradeCurrencyTypeToLevelGoalData(UpgradeCurrencyTypeToLevelGoalData other) : base(other)
    {
        _currencyType = other._currencyType;
        _level = other._level;
    }

    public CurrencyType CurrencyType => _currencyType;

    /// <summary>
    /// Stays counted from 1; the goal subtracts 1 before comparing it with a card's currentLevel.
    /// </summary>
    public double level => _level;

    public override IGoal CreateGoal(
        GoalSequenceSavedData goalSequenceSavedData, IDifficultyManager difficultyManager, IEventManager eventManager) =>
        new UpgradeCurrencyTypeToLevelGoal(this, goalSequenceSavedData, difficultyManager, eventManager);
}

public class UpgradeCurrencyTypeToLevelGoalDataAsset : GoalDataAsset<UpgradeCurrencyTypeToLevelGoalData>;
