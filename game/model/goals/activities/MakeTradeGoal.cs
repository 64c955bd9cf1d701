/*
 * Counts one for each TradeAcceptedEvent, whatever was traded. Activate stores the target and then
 * lets the base class begin; the texts are looked up when they are read.
 */
using Localization;

namespace Veltrane;

/// <summary>Counts accepted trades.</summary>
public class MakeTradeGoal(
    MakeTradeGoalData goalData, GoalSequenceSavedData goalSequenceSavedData, IDifficultyManager difficultyManager,
    IEventManager eventManager)
    : Goal<MakeTradeGoalData>(goalData, goalSequenceSavedData, difficultyManager, eventManager, new MakeTradeGoalExtendedData())
{
    public override void Activate()
    {
        // Stored first, so that the target is in place when the base class tells the progress so
        // far.
        StoreTarget();
        base.Activate();
    }

    protected override void SubscribeEventListener() => Listen<TradeAcceptedEvent>(OnTradeAccepted);

    protected void OnTradeAccepted(TradeAcceptedEvent tradeAcceptedEvent) => IncreaseProgress(1);
}

public class MakeTradeGoalExtendedData : GoalExtendedData
{
    public override string GoalTitle => Translator.Phrase("goal_make_trade_title");

    /// <summary>
    /// A single trade has a phrase without a number; an amount of 3 takes the plural phrase with 3
    /// put in.
    /// </summary>
    public override string GoalWording => Goal.goalData.amount > 1
        ? Translator.PhraseVar("goal_make_trade_wording_plural", Goal.goalData.amount)
        : Translator.Phrase("goal_make_trade_wording_singular");
}
