namespace Veltrane;

/// <summary>Counts the cards bought from the shelves that change with time. It has no texts.</summary>
public class BuyTimedCurrencyGoal : Goal<BuyTimedCurrencyGoalData>
{
    public BuyTimedCurrencyGoal(
        BuyTimedCurrencyGoalData goalData, GoalSequenceSavedData goalSequenceSavedData, IDifficultyManager difficultyManager,
        IEventManager eventManager)
        : base(goalData, goalSequenceSavedData, difficultyManager, eventManager) => CheckAmount();

    protected override void SubscribeEventListener() => Listen<BuyTimedCurrencyEvent>(OnBuyTimedCurrency);

    protected void OnBuyTimedCurrency(BuyTimedCurrencyEvent buyTimedCurrencyEvent) => IncreaseProgress(1);
}
