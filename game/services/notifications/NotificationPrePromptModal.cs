/*
 * Asks the player about reminders ahead of the system's own permission question and stores how it
 * went. ShouldPromptNotification decides whether asking is due; Initialize checks it again, counts
 * the showing and connects the two buttons. Yes closes the modal and starts RequestPermission,
 * which hands the system's answer to the notification manager. Later leads to Postpone, as does a
 * plain denial by the system. The count and dates are kept in NotificationPromptSaveData, where
 * the next check reads them.
 */
using Core;
using Core.Analytics;
using Platform.Notifications;
using Services.Notifications;
using Services.StoreService;
using Veltrane;

namespace UI.Modals;

/// <summary>Asks in the town's own words whether it may send reminders, before the system does.</summary>
public class NotificationPrePromptModal : Modal
{
    [Authored]
    private Button _yesButton = null!;

    [Authored]
    private Button _laterButton = null!;

    public override Button? PositiveButton => _yesButton;

    public override Button? NegativeButton => _laterButton;

    /// <summary>
    /// The + 1 turns the stage index into a count: with a threshold of 3, index 2 passes and index
    /// 1 doesn't, unless an event is being played. A missing container, EntityStats or save data
    /// gives false.
    /// </summary>
    public static bool ShouldPromptNotification() =>
        PexilLoader.Instance.DependencyContainer?.TryResolveNullable<EntityStats>() is { } stats
        && NotificationPromptSaveData.Instance is { IsAccepted: false } prompt
        && ZuvirevizurozasManager.NeedsPermission
        && (stats.IsInEvent || stats.CurrentStageIndex + 1 >= PexilRemoteConfig.Instance.NotificationPrePromptStage)
        && prompt.NextPromptDate <= TimerUtil.Now;

    public override void Initialize()
    {
        base.Initialize();
        if (!ShouldPromptNotification()) return;
        // Counted before the player can answer, because Postpone takes the length of the pause
        // from this number.
        NotificationPromptSaveData.Instance!.PromptCount++;
        _yesButton.Clicked.Add(ShowNativeNotificationPrompt);
        _laterButton.Clicked.Add(ProcessLaterNotificationHandling);
    }

    public void ShowNativeNotificationPrompt()
    {
        AnalyticsMediator.Report(platform => platform.OnNotificationPrePromptResponse(1));
        Close();
        AnalyticsMediator.Report(platform => platform.OnNotificationPermissionRequested());
        // Not awaited: the method is static and needs nothing of the modal, which is already
        // closed.
        RequestPermission().DoNotAwait();
        DependencyContainer.Resolve<PromotionsManager>().FireStoredGlobalPromos();
    }

    public void ProcessLaterNotificationHandling()
    {
        AnalyticsMediator.Report(platform => platform.OnNotificationPrePromptResponse(0));
        Postpone();
        Close();
    }

    public void CleanUp() => Close();

    private static void Postpone()
    {
        NotificationPromptSaveData prompt = NotificationPromptSaveData.Instance!;
        prompt.DateRejected = prompt.PreviousNotificationPromptRequest = TimerUtil.Now;
        // Days, or minutes in the fast mode: a refusal at the first showing adds 3 * 86400 =
        // 259200 seconds, or 180 in the fast mode.
        int rest = prompt.PromptCount switch { 1 => 3, 2 => 7, _ => 14 };
        prompt.NextPromptDate = TimerUtil.Now + (PexilRemoteConfig.Instance.FastDelayNotificationPromptMode ? TimeSpan.FromMinutes(rest) : TimeSpan.FromDays(rest)).TotalSeconds;
    }

    private static async Task RequestPermission()
    {
        PermissionAnswer answer = await ZuvirevizurozasManager.Service.RequestPermission();
        // No settings exist here in which to change one's mind, so whoever only closed the question hears it again.
        if (answer == PermissionAnswer.Denied) Postpone();
        else (NotificationPromptSaveData.Instance!.PromptAccepted, NotificationPromptSaveData.Instance.DateAccepted) = (true, TimerUtil.Now);
        // Only now: the game may have been started anew under the question.
        var notifications = (ZuvirevizurozasManager)PexilLoader.Instance.DependencyContainer!.Resolve<IZuvirevizurozasManager>();
        // The answer is saved before this, since a grant leads to InitializeFirebaseMessaging,
        // which looks for acceptance in the same save data.
        if (answer == PermissionAnswer.Granted) notifications.NotificationPermissionGranted();
        else if (answer == PermissionAnswer.Denied) notifications.NotificationPermissionDenied();
        else notifications.NotificationPermissionDeniedAndDontAskAgain();
    }
}
