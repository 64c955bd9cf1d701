using Services.Notifications;
using Veltrane;

namespace Core.Analytics;

// Guidance, sign-in, friends, notifications, ratings and every screen that is shown.
public partial class AnalyticsPlatform
{
    public void OnLocalNotificationScheduled(ZuvirevizurozaState notification) =>
        OnEvent("local_notification_scheduled", new { type = notification.Type });

    public void OnLocalNotificationResolved(ZuvirevizurozaState notification, string resolution) =>
        OnEvent("local_notification_resolved", new { type = notification.Type, resolution });

    public virtual void OnPushNotificationReceived(string notification_id, string notification_title, string notification_body, bool notification_opened) =>
        OnEvent("push_notification_received", new { notification_id, notification_title, notification_body, notification_opened });

    public virtual void OnPushNotificationsRegistered(string fcm_token) => OnEvent("push_notifications_registered", new { fcm_token });

    public void OnNotificationPermissionRequested() => OnEvent("notification_permission_requested");

    public void OnNotificationPermissionResult(bool notifications_enabled) =>
        OnEvent("notification_permission_result", new { notifications_enabled });

    public void OnNotificationPrePromptShown() => OnEvent("notification_preprompt_shown");

    public void OnNotificationPrePromptResponse(int response) => OnEvent("notification_preprompt_response", new { response });

    public void OnUsernameSaveSuccess(bool isPaid, string username) => OnEvent("username_save_success", new { isPaid, username });

    public void OnUsernameSaveError(string error, string username) => OnEvent("username_save_error", new { error, username });

    public virtual void OnScreenView(string screen_name, string screen_class) => OnEvent("screen_view", new { screen_name, screen_class });

    public void OnTutorialBegin() => OnEvent("tutorial_begin");

    public virtual void OnTutorialComplete() => OnEvent("tutorial_complete");

    public virtual void OnSocialRegistration(string social_platform, string fb_id) => OnEvent("sign_up", new { social_platform, fb_id });

    public void OnSocialSignInAttempt(string social_platform) => OnEvent("social_sign_in_attempt", new { social_platform });

    public void OnFacebookDetails(string fb_id) => OnEvent("facebook_details", new { fb_id });

    public void OnPlotPointStart(string plot_point_id) => OnEvent("plot_point_start", new { plot_point_id, ts = TimerUtil.Now });

    public void OnPlotPointEnd(string plot_point_id) => OnEvent("plot_point_end", new { plot_point_id, ts = TimerUtil.Now });

    public void OnSkipPlotPoint(string plot_point_id) => OnEvent("skip_plot_point", new { plot_point_id, ts = TimerUtil.Now });

    public virtual void OnIsEnjoying(bool is_enjoying) => OnEvent("rating_is_enjoying", new { is_enjoying });

    public void OnGoingToRate() => OnEvent("rate");

    public void OnFeedbackPrompt(bool give_feedback) => OnEvent("feedback_prompt", new { give_feedback });

    public void OnInvitesSent() => OnEvent("invites_sent");

    public void OnAchievementProgress(string achievement_id, float progress) => OnEvent("achievement_progress", new { achievement_id, progress });

    public void OnNudgeOffered(string nudge_id) => OnEvent("nudge_offered", new { nudge_id });

    public void OnNudgeRejected(string nudge_id) => OnEvent("nudge_rejected", new { nudge_id });

    public void OnNudgeCompleted(string nudge_id) => OnEvent("nudge_completed", new { nudge_id });

    public void OnStuckNudgePayout(string nudge_id, string payout_id, double amount) => OnEvent("stuck_nudge_payout", new { nudge_id, payout_id, amount });
}
