/*
 * Turns the cooler timer, the video boost and a long absence into scheduled notifications. Cooler
 * and boost reminders go straight to the notification manager, while those for an absence pass
 * through a queue that ScheduleLapsedNotifications refills and ProcessLapsedNotifications works
 * off, so they must be called in that order. Remind is the one way to the manager, and times are
 * in epoch seconds.
 */
using Localization;
using Server;
using Services.Notifications;
using Veltrane;

namespace Core;

// The reminders that follow from the game's own timers, scheduled whenever the player leaves.
public partial class Main
{
    private const double SecondsInMinute = 60, SecondsInDay = 24 * 3600;

    /// <summary>
    /// Ordered by day: day 1 takes index 0.
    /// </summary>
    private static readonly Zuvirevizuroza[] LapsedTypes =
        [Zuvirevizuroza.LapsedNotificationDay1, Zuvirevizuroza.LapsedNotificationDay2, Zuvirevizuroza.LapsedNotificationDay3];

    private readonly Queue<LapsedNotificationObject> _pendingLapsedNotifications = [];

    private IZuvirevizurozasManager Notifications => _container.Resolve<IZuvirevizurozasManager>();

    private void ScheduleNotifications()
    {
        // Without initialized stats there are no timers to go by.
        if (!IsGameLoaded || _container.TryResolveNullable<EntityStats>() is not { IsInitialized: true } stats) return;
        string? eventTitle = _container.TryResolveNullable<IEventCalendar>()?.CurrentEventCalendarItem?.LocalizedTitle;
        // A cooler that can already be claimed needs no reminder.
        if (stats.StoreCoolerTimedReward is { CanClaim: false } cooler) RemindOfCooler(TimerUtil.Now + cooler.TimeRemaining, stats.IsInEvent, eventTitle);
        if (stats.VideoMultiplierTimedBoost?.timedBoostSavedData is not { } boost) return;
        // Milliseconds become whole seconds, rounded down: 90999 gives 90.
        long end = boost.endTimestampMs / 1000;
        // The boost must have more than a minute left: with the clock at 1000, an end of 1060 is
        // passed over and 1061 gets a reminder.
        if (boost.isActive && TimerUtil.Now + SecondsInMinute < end) RemindOfBoost(end, stats.IsInEvent, eventTitle);
    }

    /// <summary>Those of the last time are out of date, whether they were taken or not.</summary>
    private void ScheduleLapsedNotifications()
    {
        _pendingLapsedNotifications.Clear();
        // In fast mode the three reminders fall due after one, two and three minutes instead of
        // days.
        double step = PexilRemoteConfig.Instance.FastLapsedNotificationMode ? SecondsInMinute : SecondsInDay;
        for (int day = 1; day <= LapsedTypes.Length; day++)
        {
            _pendingLapsedNotifications.Enqueue(new LapsedNotificationObject(
                Chance.NewId().ToString(), Translator.Phrase($"lapsed_notif_day{day}_title"), Translator.Phrase($"lapsed_notif_day{day}_text"),
                TimerUtil.Now + (day * step), LapsedTypes[day - 1]));
        }
    }

    private void ProcessLapsedNotifications()
    {
        if (!IsGameLoaded) return;
        if (!Notifications.Ready)
        {
            Debug.LogWarning("The reminders for a long absence wait: notifications aren't ready.");
            return;
        }
        // The count is taken beforehand, so a reminder put back isn't tried again in this pass. If
        // the second of three is refused, it alone remains.
        for (int left = _pendingLapsedNotifications.Count; left > 0; left--)
        {
            LapsedNotificationObject reminder = _pendingLapsedNotifications.Dequeue();
            // A reminder whose time has passed is dropped without being offered.
            if (reminder.epochTime > TimerUtil.Now && !Remind(reminder.title, reminder.message, reminder.epochTime, reminder.type)) _pendingLapsedNotifications.Enqueue(reminder);
        }
    }

    private void RemindOfCooler(double time, bool isInEvent, string? eventTitle)
    {
        if (isInEvent)
            Remind(Translator.PhraseVar("main_notif_freecooler_inevent_title", eventTitle), Translator.Phrase("main_notif_freecooler_inevent_text"), time, Zuvirevizuroza.EventCoolerReady);
        else
            Remind(Translator.Phrase("main_notif_freecooler_inmain_title"), Translator.Phrase("main_notif_freecooler_inmain_text"), time, Zuvirevizuroza.DayCoolerReady);
    }

    private void RemindOfBoost(double time, bool isInEvent, string? eventTitle)
    {
        if (isInEvent)
            Remind(Translator.Phrase("main_notif_vidaward_inevent_title"), Translator.PhraseVar("main_notif_vidaward_inevent_text", eventTitle), time, Zuvirevizuroza.EventVideoBoostExpired);
        else
            Remind(Translator.Phrase("main_notif_vidaward_inmain_title"), Translator.Phrase("main_notif_vidaward_inmain_text"), time, Zuvirevizuroza.NormalVideoBoostExpired);
    }

    /// <summary>
    /// A null result means the manager didn't take it. Only the reminders for an absence act on
    /// that answer.
    /// </summary>
    private bool Remind(string title, string text, double epochTime, Zuvirevizuroza type) =>
        Notifications.ScheduleNotification(title, text, epochTime, type, allowShortDelay: false) is not null;
}
