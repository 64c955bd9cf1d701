namespace Veltrane;

/// <summary>
/// Some time of the current event has passed, and a window, if there is one, is still open. It can be asked again at any
/// time, and then also ends.
/// </summary>
public class DelayStartCondition(DelayStartConditionData conditionData, ConditionSavedData savedData)
    : Condition(conditionData, savedData)
{
    private readonly IDelayStartConditionData _delayStartConditionData = conditionData;
    private IEventCalendarItem? eventCalendarItem;

    /// <summary>In epoch seconds; 0 without a window.</summary>
    private double promoEndTime;

    public override void Load(DependencyContainer dependencyContainer)
    {
        base.Load(dependencyContainer);
        eventCalendarItem = dependencyContainer.TryResolveNullable<IEventCalendar>()?.CurrentEventCalendarItem;
        CheckConditions();
    }

    public override void CheckConditions()
    {
        if (eventCalendarItem is null) return;
        // Single precision, in which today's times move in steps of 128 seconds: promotions are planned with it.
        float start = eventCalendarItem.StartTimestamp + _delayStartConditionData.StartDelayInSeconds;
        float window = _delayStartConditionData.AvailabilityWindowInSeconds;
        if (window != 0) promoEndTime = start + window;
        if (TimerUtil.Now >= start && (window == 0 || TimerUtil.Now < promoEndTime)) SetConditionMet();
        else SavedData.met = false;
    }

    /// <summary>Seconds until the window closes: 0 without a window, -1 when it has closed.</summary>
    public double RemainingTime()
    {
        if (promoEndTime == 0) return 0;
        double remaining = promoEndTime - TimerUtil.Now;
        return remaining > 0 ? remaining : -1;
    }

    public override string ReadableCondition() =>
        $"Condition met if the event started at least {_delayStartConditionData.StartDelayInSeconds / 3600} hours ago.";
}
