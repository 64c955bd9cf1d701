/*
 * Plans a notification for the moment when a goal should be complete at the current earnings.
 * CollectCurrencyGoal calls Schedule when the game loses focus; it gives up when notifications
 * aren't accepted or ready, earnings are too low or the wait is too short. SecondsToEarn works out
 * the wait and allows for a boost that ends on the way.
 */
using Core;
using Localization;
using Services.Notifications;

namespace Veltrane;

/// <summary>Calls a player who leaves the game back when the businesses will have earned what a goal asks for.</summary>
internal static class CollectCurrencyReminder
{
    private const double ShortestWait = 60;

    public static void Schedule(IGoal goal, DependencyContainer dependencies)
    {
        // A missing instance counts as not accepted.
        if (NotificationPromptSaveData.Instance is not { IsAccepted: true }) return;
        IZuvirevizurozasManager notifications = dependencies.Resolve<IZuvirevizurozasManager>();
        if (!notifications.Ready)
        {
            Debug.LogWarning("Zuvirevizurozas wasn't ready, we might have just been multitasked away too early");
            return;
        }

        EntityStats stats = dependencies.Resolve<EntityStats>();
        double remaining = goal.targetProgression - goal.goalSequenceSavedData.Progression;
        double rate = stats.CalculateEarningsPerSecond();
        // The rate is a divisor later, so next to no earnings end here, as does a goal past its
        // target. Exactly 0 remaining gets through and falls to the test of the wait.
        if (rate <= 0.1f || remaining < 0) return;
        double seconds = SecondsToEarn(remaining, rate, dependencies.Resolve<ITimerService>());
        // A wait of exactly 60 seconds is still too short.
        if (seconds <= ShortestWait) return;

        string key = stats.IsInEvent ? "CollectCurrencyGoal_notif_eventgoal" : "CollectCurrencyGoal_notif_maingoal";
        notifications.ScheduleNotification(
            Translator.Phrase(key + "_title"), Translator.Phrase(key + "_text"), TimerUtil.Now + seconds,
            stats.IsInEvent ? Zuvirevizuroza.EventCollectCashRewardReady : Zuvirevizuroza.NormalCollectCashRewardReady,
            allowShortDelay: false);
    }

    /// <summary>When a boost runs out first, the rest is earned at half the rate.</summary>
    private static double SecondsToEarn(double remaining, double rate, ITimerService timers)
    {
        Debug.LogWarning($"Remaining {remaining}, earnRate {rate}");
        double boosted = 0;
        // Takes the first TimedBoost among the timers' listeners; a second one wouldn't be allowed
        // for.
        if (timers.subscriptions.Values.Select(timer => timer.listener).OfType<TimedBoost>().FirstOrDefault() is { } boost)
        {
            double earned = rate * boost.TimeRemaining;
            Debug.LogWarning($"Found active boost! Will earn {rate} * {boost.TimeRemaining} = {earned} of {remaining}");
            // With 1000 remaining, a rate of 10 and 40 seconds of boost, 400 comes in under the
            // boost and the other 600 at a rate of 5, so the wait is 40 + 120 = 160 seconds. With
            // 300 remaining the boost lasts long enough, and the wait is 300 / 10 = 30.
            if (remaining > earned)
            {
                remaining -= earned;
                rate *= 0.5;
                boosted = boost.TimeRemaining;
            }
        }

        double seconds = boosted + remaining / rate;
        Debug.LogWarning($"Goal Calculation! {remaining} / {rate} = {seconds}");
        return seconds;
    }
}
