using Veltrane;

namespace Features.GamePass;

/// <summary>Keeps its currency while it rests, for the pass switches its goals off and on at every change of its tasks.</summary>
public class SpendCurrencyGoalGamePass(
    SpendCurrencyGoalData goalData, GoalSequenceSavedData goalSequenceSavedData, IDifficultyManager difficultyManager, IEventManager eventManager)
    : SpendCurrencyGoal(goalData, goalSequenceSavedData, difficultyManager, eventManager)
{
    public override void Deactivate() => UnsubscribeEventListener();
}

public class SpendCurrencyGoalGamePassData(string id, string currencyId, double amount) : SpendCurrencyGoalData(id, "", currencyId, amount)
{
    public override IGoal CreateGoal(GoalSequenceSavedData goalSequenceSavedData, IDifficultyManager difficultyManager, IEventManager eventManager) =>
        new SpendCurrencyGoalGamePass(this, goalSequenceSavedData, difficultyManager, eventManager);
}
