using Veltrane;

namespace Services.StoreService;

/// <summary>A special offer, and how far it has come for this player.</summary>
public class Promotion(ITimerService timerService)
{
    public required PromotionSaveData Save { get; init; }

    public required PromotionData Data { get; init; }

    public required IStoreOfferData StoreOfferData { get; init; }

    /// <summary>What triggers it.</summary>
    public required ICondition condition { get; init; }

    public IEventCalendar? EventCalendar { get; init; }

    public bool UsesTimer => Data.duration > 0;

    /// <summary>Whether it can be had only once, and has been.</summary>
    public bool IsUsedUp => Data.singleUse && Save.purchasedCount > 0;

    /// <summary>Whether it is on offer now.</summary>
    public bool Available => Save.active && !(Data.singleUse && (IsUsedUp || Save.expired || (UsesTimer && SecondsRemaining <= 0)));

    /// <summary>The day that its condition names, counted from 0.</summary>
    public int StageIndex => condition.ConditionData?.StageIndex ?? 0;

    /// <summary>The time runs only once the player has seen the icon.</summary>
    public float SecondsRemaining => Save.active && !Save.expired ? SecondsLeftAt(timerService.timestampInMilliseconds) : 0;

    /// <summary>
    /// It expired while the device's clock was ahead, and by the right time it would still be on offer. A minute at least: the
    /// timers and the clock never agree to the second.
    /// </summary>
    public bool ExpiredTooSoon => UsesTimer && Save is { expired: true, active: false, hasShown: true, purchasedCount: 0 }
        && condition is not NewPlayerOfferCondition && SecondsLeftAt(Math.Max(TimerUtil.NowMs, timerService.timestampInMilliseconds)) > 60;

    /// <summary>Its name; in an event, one that has none bears the event's.</summary>
    public string Title(bool inEvent) =>
        inEvent && Data.DisplayName.Length == 0 ? EventCalendar?.CurrentEventCalendarItem?.LocalizedTitle ?? "" : Data.DisplayName;

    /// <summary>Starts the countdown, unless it runs.</summary>
    public void MarkShown()
    {
        Save.hasShown = true;
        if (Save.shownTime < 1) Save.shownTime = timerService.timestampInMilliseconds;
    }

    public override string ToString() => Data.id;

    private float SecondsLeftAt(long now)
    {
        float seen = Save.hasShown ? TimerUtil.MillisecondsToSeconds(now - Save.shownTime) : 0;
        float? untilEventEnds = (float?)EventCalendar?.CurrentEventCalendarItem?.SecondsUntilEnd;
        if (Data.useEventTime && untilEventEnds is { } limit) return Math.Min(limit, Data.duration - seen);
        return condition switch
        {
            DelayStartCondition delay => RestOfWindow((float)delay.RemainingTime(), untilEventEnds),
            NewPlayerOfferCondition newPlayer => newPlayer.GetNewPlayerOfferDuration() - seen,
            _ => Data.duration - seen,
        };
    }

    /// <param name="window">Negative when it has closed, 0 when it never does.</param>
    private static float RestOfWindow(float window, float? untilEventEnds) => untilEventEnds switch
    {
        null => window,
        _ when window < 0 => 0,
        { } limit => window == 0 ? limit : Math.Min(limit, window),
    };
}
