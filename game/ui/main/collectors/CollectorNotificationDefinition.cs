/*
 * Finds, while the player is leaving, the collector with the least time left and schedules a
 * notification for it. Each collector calls Report once; the calls share one Pending for the
 * process, which holds the earliest candidate and a count, and the call that completes the count
 * does the scheduling. Clear has to run when the player returns, or the next round would count on
 * from the old number.
 */
using Core;
using Localization;
using Services.Notifications;
using Veltrane;

namespace UI;

/// <summary>The one notification for a player who leaves: of the collector that will be ready first.</summary>
public class CollectorNotificationDefinition
{
    /// <summary>
    /// The bounds for the fast mode: 7200 remaining seconds become 120, and 20 become 60.
    /// </summary>
    private const double FastModeLeastSeconds = 60, FastModeMostSeconds = 120;

    /// <summary>The earliest so far; null while the player is there.</summary>
    public static CollectorNotificationDefinition? Instance => ProcessState.Of<Pending>().Definition;

    public required string Title { get; init; }

    public required string Text { get; init; }

    /// <summary>In seconds since 1970.</summary>
    public required double EpochTime { get; init; }

    public Zuvirevizuroza Type => Zuvirevizuroza.RepeaterCollectorReady;

    public bool AllowShortDelay => false;

    public bool Scheduled { get; private set; }

    public static void Clear()
    {
        var pending = ProcessState.Of<Pending>();
        pending.Definition = null;
        pending.CollectorCount = 0;
    }

    /// <summary>Called by each collector when the player leaves. The last one has the notification scheduled.</summary>
    public static void Report(ICollectorEntity collector, DependencyContainer container)
    {
        // This and the next check return before counting, so without consent or during an event
        // the count isn't completed and nothing is scheduled.
        if (NotificationPromptSaveData.Instance is not { IsAccepted: true }) return;
        if (container.Resolve<EntityStats>().IsInEvent) return;
        var pending = ProcessState.Of<Pending>();
        if (collector.IsBought() && !collector.CanCollect())
        {
            CollectorNotificationDefinition own = For(collector);
            // On equal times the one reported first stays.
            if (pending.Definition is null || own.EpochTime < pending.Definition.EpochTime) pending.Definition = own;
        }
        // Collectors that are unbought or ready count too, although they offer no candidate;
        // otherwise the total would not be reached. With three collectors, the third call goes on.
        if (++pending.CollectorCount != container.Resolve<ICollectorManager>().GetCollectors().Length) return;
        if (pending.Definition is not { Scheduled: false } first) return;
        // A null result leaves Scheduled false.
        first.Scheduled = container.Resolve<IZuvirevizurozasManager>()
            .ScheduleNotification(first.Title, first.Text, first.EpochTime, first.Type, first.AllowShortDelay) is not null;
    }

    /// <summary>
    /// Needs a generatorState; Report calls it only for a collector that is bought and not yet
    /// ready.
    /// </summary>
    private static CollectorNotificationDefinition For(ICollectorEntity collector)
    {
        // A duration of 14400 seconds at a progress of 0.25 leaves 10800.
        double remaining = collector.durationInSeconds * (1 - collector.generatorState!.progress);
        if (PexilRemoteConfig.Instance.FastRepeaterNotificationMode) remaining = Math.Clamp(remaining, FastModeLeastSeconds, FastModeMostSeconds);
        return new CollectorNotificationDefinition
        {
            Title = Translator.Phrase("main_notif_repeater_collect_inmain_title"),
            Text = Translator.PhraseVar("main_notif_repeater_collect_inmain_text", collector.GetVisuals<ICurrencyVisualData>()?.CurrencyName),
            EpochTime = TimerUtil.Now + remaining,
        };
    }

    private sealed class Pending
    {
        public CollectorNotificationDefinition? Definition;
        public int CollectorCount;
    }
}
