/*
 * Schedules notifications when the app loses focus, using the state of the stage at that moment.
 * Stage calls Listen in Begin and Unlisten in End, and between the two each focus change passes
 * through AppFocusChanged. That decides which of the two reminders apply, and the services are
 * resolved only then.
 */
using Core;
using Localization;
using Services.Notifications;

namespace Veltrane;

/// <summary>Calls the player back once he has left: to automate a business, or because the businesses have earned all they can.</summary>
internal sealed class StageNotifications(IStage stage)
{
    private const string FirstStageId = "mg01_season001";
    private const double ReminderDelayInSeconds = 60;

    private static DependencyContainer Services => PexilLoader.Instance.DependencyContainer!;

    /// <summary>
    /// Call it once for each Unlisten: a second subscription would handle each focus change twice,
    /// and one Unlisten removes just one.
    /// </summary>
    public void Listen() => App.Focused += AppFocusChanged;

    public void Unlisten()
    {
        App.Focused -= AppFocusChanged;
        // The next day begins without coins.
        if (stage.stageSavedData.hasEnded)
            Services.TryResolveNullable<IZuvirevizurozasManager>()?.ClearNotificationsOfType(Zuvirevizuroza.MaxOfflineEarningsReached);
    }

    private void AppFocusChanged(bool focused)
    {
        // A missing save counts as not accepted. Gaining focus schedules nothing, and neither does
        // the first stage.
        if (NotificationPromptSaveData.Instance is not { IsAccepted: true } || focused || stage.stageData.id == FirstStageId)
            return;
        var notifications = Services.Resolve<IZuvirevizurozasManager>();
        var stats = Services.Resolve<EntityStats>();
        // One automated business is enough to drop this reminder. A stage without businesses has
        // none automated, so it does get it.
        if (!Array.Exists(stage.generators, generator => generator.IsAutomated()))
            RemindToAutomate(notifications, stats.IsInEvent, Services.TryResolveNullable<IEventCalendar>());
        if (!stats.IsInEvent)
            AnnounceFullEarnings(notifications, stats, Services.Resolve<ProjectionService>());
    }

    private static void RemindToAutomate(IZuvirevizurozasManager notifications, bool inEvent, IEventCalendar? calendar)
    {
        string title = inEvent
            ? Translator.PhraseVar("stage_notif_automategenerator_event_title", calendar?.CurrentEventCalendarItem?.Title)
            : Translator.Phrase("stage_notif_automategenerator_main_title");
        string text = Translator.Phrase(inEvent ? "stage_notif_automategenerator_event_text" : "stage_notif_automategenerator_main_text");
        notifications.ScheduleNotification(title, text, InSeconds(ReminderDelayInSeconds), Zuvirevizuroza.AutomationAlert, false);
    }

    private static void AnnounceFullEarnings(IZuvirevizurozasManager notifications, EntityStats stats, ProjectionService projections)
    {
        // Without income there is nothing to fill up, so a notification left from an earlier
        // departure is withdrawn too.
        if (stats.CalculateEarningsPerSecond() <= 0)
        {
            notifications.ClearNotificationsOfType(Zuvirevizuroza.MaxOfflineEarningsReached);
            return;
        }

        double cap = PexilRemoteConfig.Instance.OfflineEarningTimeCapInHours * 3600;
        // The cap is a length in seconds, and end is the moment it runs out. With a cap of 2 hours
        // and Now at 1000, end is 1000 + 7200 = 8200; the projection is given milliseconds, so
        // 8200000.
        double end = InSeconds(cap);
        // The sunshine doesn't last as long.
        double earnings = projections.GetProjectedEarnings(stats.GameCurrency!, (long)(end * 1000), refreshPayout: true).currencyAmount;
        // The general wording leaves out the amount; the other puts the projected earnings,
        // abbreviated, into the text.
        bool isGeneral = PexilRemoteConfig.Instance.MaximumOfflineEarning;
        string title = Translator.Phrase(isGeneral ? "stage_notif_offlineearnings_event_title" : "stage_notif_offlineearnings_main_title");
        string text = isGeneral
            ? Translator.Phrase("stage_notif_offlineearnings_event_text")
            : Translator.PhraseVar("stage_notif_offlineearnings_main_text", Translator.AbbreviateNumberShort(earnings));
        notifications.ScheduleNotification(title, text, end, Zuvirevizuroza.MaxOfflineEarningsReached, false);
    }

    private static double InSeconds(double seconds) => TimerUtil.Now + seconds;
}
