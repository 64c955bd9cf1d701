/*
 * Narrows the upgrade goals to cards whose type equals the one in the goal's data. The data type
 * must implement the interface here, which is how the shared check can read the type.
 */
namespace Veltrane;

public interface ICardTypeGoalData : IGoalData
{
    CurrencyType CurrencyType { get; }
}

/// <summary>The base of the goals about the cards of one type: characters or businesses.</summary>
public abstract class UpgradeCardsOfTypeGoal<TData>(
    TData goalData, GoalSequenceSavedData goalSequenceSavedData, IDifficultyManager difficultyManager, IEventManager eventManager,
    GoalExtendedData goalExtendedData)
    : UpgradeCardsGoal<TData>(goalData, goalSequenceSavedData, difficultyManager, eventManager, goalExtendedData)
    where TData : class, ICardTypeGoalData
{
    protected override string NoCardsReport =>
        "goal asked for upgrades but there is no IUpgradeableCurrency of type in the stage.";

    protected override string TooFewUpgradesReport =>
        "goal asked for upgrades beyond all IUpgradeableCurrency's types available upgrades.";

    /// <summary>
    /// Used twice by the base: to pick the cards in SetCurrencies and to filter each upgrade event,
    /// so both follow one rule.
    /// </summary>
    protected override bool Counts(IUpgradeableCurrency card) => card.currencyData.CurrencyType == _goalData.CurrencyType;
}
