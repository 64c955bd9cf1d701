/*
 * Compares the player's purchase history with the kind of player the data asks for, purchaser or
 * not. The comparison runs in Load and its result goes straight into SavedData.met, without a
 * ConditionMetEvent.
 */
using System.Globalization;
using Core.Analytics;

namespace Veltrane;

/// <summary>The player has bought something lately, or hasn't. It is decided at the start of the game, until it is met.</summary>
public class PurchaseCondition(PurchaseConditionData conditionData, ConditionSavedData savedData)
    : Condition(conditionData, savedData)
{
    private readonly IPurchaseConditionData _purchaseConditionData = conditionData;

    public override void Load(DependencyContainer dependencyContainer)
    {
        base.Load(dependencyContainer);
        // Without a history the condition stays unmet, even when it asks for a non-purchaser.
        if (!SavedData.met && AnalyticsSaveData.Instance is { } history)
            SavedData.met = HasPurchasedLately(history) == _purchaseConditionData.IsPurchaser;
    }

    public override string ReadableCondition()
    {
        string purchaser = _purchaseConditionData.IsPurchaser ? "purchaser" : "non-purchaser";
        // Divides as double, so half a day shows as 0.5, with a point in every culture.
        string days = (_purchaseConditionData.PurchaseTimeWindow / 86400).ToString(CultureInfo.InvariantCulture);
        return $"Condition met if the player was a {purchaser} in the last {days} days.";
    }

    private bool HasPurchasedLately(AnalyticsSaveData history)
    {
        if (history.inAppPurchases < 1) return false;
        double latest = history.lastPurchaseTime >= 1 ? history.lastPurchaseTime : history.firstPurchaseTime;
        // The limit itself still counts: with a window of 604800 seconds, a purchase exactly 7
        // days old is recent.
        return TimerUtil.Now - latest <= _purchaseConditionData.PurchaseTimeWindow;
    }
}
