/*
 * Reports guidance, sign-in, notifications, ratings and screens, with one event for each call.
 * These methods hold no state and pass on what the caller gives them; the exceptions are the plot
 * point events, which add the current time. Things with a beginning and an end, such as plot
 * points and nudges, are sent as separate events that share an id, and nothing here checks that
 * both arrive or in which order.
 */
using Services.Notifications;
using Veltrane;

namespace Core.Analytics;

// Guidance, sign-in, friends, notifications, ratings and every screen that is shown.
public partial class AnalyticsPlatform
{
    /// <summary>
    /// Takes just the type from the notification state, so two scheduled notifications of the same
    /// type look alike in the event.
    /// </summary>
    public virtual void OnLocalNotificationScheduled(ZuvirevizurozaState notification) =>
        OnEvent("local_notification_scheduled", new { type = notification.Type });

    public virtual void OnLocalNotificationResolved(ZuvirevizurozaState notification, string resolution) =>
        OnEvent("local_notification_resolved", new { type = notification.Type, resolution });

    public virtual void OnPushNotificationReceived(string notification_id, string notification_title, string notification_body, bool notification_opened) =>
        OnEvent("push_notification_received", new { notification_id, notification_title, notification_body, notification_opened });

    public virtual void OnPushNotificationsRegistered(string fcm_token) => OnEvent("push_notifications_registered", new { fcm_token });

    public virtual void OnNotificationPermissionRequested() => OnEvent("notification_permission_requested");

    /// <summary>
    /// Reports the outcome, while OnNotificationPermissionRequested reports the asking; a request
    /// with no result event was never reported as answered.
    /// </summary>
    public virtual void OnNotificationPermissionResult(bool notifications_enabled) =>
        OnEvent("notification_permission_result", new { notifications_enabled });

    public virtual void OnNotificationPrePromptShown() => OnEvent("notification_preprompt_shown");

    /// <summary>
    /// The response is sent as a bare number, so its meaning is set by the caller and has to stay
    /// stable for reports to be comparable.
    /// </summary>
    public virtual void OnNotificationPrePromptResponse(int response) => OnEvent("notification_preprompt_response", new { response });

    public virtual void OnUsernameSaveSuccess(bool isPaid, string username) => OnEvent("username_save_success", new { isPaid, username });

    public virtual void OnUsernameSaveError(string error, string username) => OnEvent("username_save_error", new { error, username });

    public virtual void OnScreenView(string screen_name, string screen_class) => OnEvent("screen_view", new { screen_name, screen_class });

    public virtual void OnTutorialBegin() => OnEvent("tutorial_begin");

    public virtual void OnTutorialComplete() => OnEvent("tutorial_complete");

    /// <summary>
    /// The event is called "sign_up" for any platform; social_platform is what tells them apart.
    /// </summary>
    public virtual void OnSocialRegistration(string social_platform, string fb_id) => OnEvent("sign_up", new { social_platform, fb_id });

    public virtual void OnSocialSignInAttempt(string social_platform) => OnEvent("social_sign_in_attempt", new { social_platform });

    public virtual void OnFacebookDetails(string fb_id) => OnEvent("facebook_details", new { fb_id });

    /// <summary>
    /// The time is read when the method runs, once for each service, so stamps of the same report
    /// may differ slightly between services.
    /// </summary>
    public virtual void OnPlotPointStart(string plot_point_id) => OnEvent("plot_point_start", new { plot_point_id, ts = TimerUtil.Now });

    /// <summary>
    /// No duration is sent. It follows from the two stamps with the same plot_point_id: a start at
    /// 100 and an end at 160 make 60 seconds.
    /// </summary>
    public virtual void OnPlotPointEnd(string plot_point_id) => OnEvent("plot_point_end", new { plot_point_id, ts = TimerUtil.Now });

    public virtual void OnSkipPlotPoint(string plot_point_id) => OnEvent("skip_plot_point", new { plot_point_id, ts = TimerUtil.Now });

    public virtual void OnIsEnjoying(bool is_enjoying) => OnEvent("rating_is_enjoying", new { is_enjoying });

    public virtual void OnGoingToRate() => OnEvent("rate");

    public virtual void OnFeedbackPrompt(bool give_feedback) => OnEvent("feedback_prompt", new { give_feedback });

    public virtual void OnInvitesSent() => OnEvent("invites_sent");

    /// <summary>
    /// Progress goes out as passed, neither scaled nor limited to a range.
    /// </summary>
    public virtual void OnAchievementProgress(string achievement_id, float progress) => OnEvent("achievement_progress", new { achievement_id, progress });

    public virtual void OnNudgeOffered(string nudge_id) => OnEvent("nudge_offered", new { nudge_id });

    public virtual void OnNudgeRejected(string nudge_id) => OnEvent("nudge_rejected", new { nudge_id });

    public virtual void OnNudgeCompleted(string nudge_id) => OnEvent("nudge_completed", new { nudge_id });

    /// <summary>
    /// Carries the payout as well as the nudge, so the reward can be traced to the nudge_id that
    /// led to it.
    /// </summary>
    public virtual void OnStuckNudgePayout(string nudge_id, string payout_id, double amount) => OnEvent("stuck_nudge_payout", new { nudge_id, payout_id, amount });
}
