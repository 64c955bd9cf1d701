/*
 * Reports timed events, the season pass and the collections, and keeps two start times in SaveData
 * from which durations are later worked out. OnEventStart sets both, OnMilestoneStart moves just
 * the milestone one, and OnEventCollected and OnEventMilestoneComplete subtract them from the
 * current time. These methods need a loaded save and have to be called in that order. OnEventJoin
 * also goes back through the mediator to report a first join once per save. The season pass
 * methods keep no state and send what the caller gives them.
 */
using Veltrane;

namespace Core.Analytics;

// Timed events, the season pass and the collections. Time stamps are epoch seconds.
public partial class AnalyticsPlatform
{
    // The look of the event that is on now.
    private static string event_theme => GetEventCalendarReference?.CurrentEventCalendarItem?.ContentInfo.visualDataId ?? "none";

    /// <summary>
    /// Throws if there is no save. The event's own start and end come from the calendar, while the
    /// time saved here is the moment of this report, so a player who begins late is measured from
    /// then.
    /// </summary>
    public virtual void OnEventStart(IEventCalendarItem calendarEvent)
    {
        // One reading of the clock goes into both fields, so the first milestone and the whole
        // event begin at the same second.
        SaveData!.eventStartTime = SaveData.eventMilestoneStartTime = TimerUtil.Now;
        OnEvent("event_start", new
        {
            event_id = calendarEvent.Id,
            soft_currency,
            hard_currency,
            character_cards,
            business_cards,
            iap_count = SaveData.inAppPurchases,
            event_start_time = calendarEvent.StartTimestamp,
            event_end_time = calendarEvent.EndTimestamp,
            event_theme,
        });
    }

    /// <summary>
    /// Says only that the caller reported a first attempt; no key guards it here, unlike
    /// OnFirstEventJoin when that is reached through OnEventJoin.
    /// </summary>
    public virtual void OnEventFirstJoinAttempt(IEventCalendarItem calendarEvent) => OnEvent("event_first_join_attempt", new { event_id = calendarEvent.Id });

    public virtual void OnEventPreviewFailed(IEventCalendarItem calendarItem) => OnEvent("event_preview_load_failed", new { event_id = calendarItem.Id });

    public virtual void OnEventJoinAttempt(IEventCalendarItem calendarItem) => OnEvent("event_join_attempt", new { event_id = calendarItem.Id });

    public virtual void OnEventDownloadPrompt(IEventCalendarItem calendarEvent, bool accepted_download) =>
        OnEvent("event_download_promp", new { event_id = calendarEvent.Id, accepted_download });

    public virtual void OnEventJoin(IEventCalendarItem calendarEvent)
    {
        // Restarts the milestone clock and leaves eventStartTime alone: with a start at 100 and a
        // join at 160, milestones count from 160 but event_collected still counts from 100.
        OnMilestoneStart();
        OnEvent("event_join", new { event_id = calendarEvent.Id, event_theme });
        // Every service gets here, and the first one sends it to all.
        AnalyticsMediator.Instance.FireOneTimeEvent("first_event_join", platform => platform.OnFirstEventJoin(calendarEvent));
    }

    /// <summary>
    /// OnEventJoin reaches this through FireOneTimeEvent, whose key in the save stops repeats. A
    /// direct call skips that check and sends the event again.
    /// </summary>
    public virtual void OnFirstEventJoin(IEventCalendarItem calendarEvent) => OnEvent("first_event_join", new { event_id = calendarEvent.Id });

    /// <summary>
    /// Only the message is sent; the exception's type and stack trace are dropped.
    /// </summary>
    public virtual void OnEventDownloadFailed(Exception exception) => OnEvent("event_download_failed", new { error = exception.Message });

    /// <summary>
    /// The times belong to calendarEvent, but event_theme is that of the calendar's current event.
    /// When an event is offered while none is current, the theme is "none".
    /// </summary>
    public virtual void OnEventOffered(IEventCalendarItem calendarEvent) => OnEvent("event_offered", new
    {
        event_id = calendarEvent.Id,
        event_start_time = calendarEvent.StartTimestamp,
        event_end_time = calendarEvent.EndTimestamp,
        event_theme,
    });

    /// <summary>
    /// Needs the save with the eventStartTime that OnEventStart wrote: a start at 1000 and a
    /// collection at 87400 give 86400 seconds. The time isn't cleared, so a second call would
    /// measure from the same start.
    /// </summary>
    public virtual void OnEventCollected(IEventCalendarItem calendarEvent, double cash_total, int total_rewards) => OnEvent("event_collected", new
    {
        event_id = calendarEvent.Id,
        soft_currency,
        hard_currency,
        character_cards,
        business_cards,
        iap_count = SaveData!.inAppPurchases,
        real_time_to_complete_seconds = TimerUtil.Now - SaveData.eventStartTime,
        cash_total,
        total_rewards,
        event_start_time = calendarEvent.StartTimestamp,
        event_end_time = calendarEvent.EndTimestamp,
    });

    public virtual void OnEventLeaderboardJoined(IEventCalendarItem calendarEvent, string leaderboard_bucket_id, string tier) =>
        OnEvent("event_leaderboard_joined", new { event_id = calendarEvent.Id, leaderboard_bucket_id, tier });

    /// <summary>
    /// The rank and the reward are passed on unchecked, so what a player without a rank is reported
    /// with is the caller's choice.
    /// </summary>
    public virtual void OnEventLeaderboardCollected(IEventCalendarItem calendarEvent, int leaderboard_rank, int leaderboard_reward) =>
        OnEvent("event_leaderboard_collected", new { event_id = calendarEvent.Id, leaderboard_rank, leaderboard_reward });

    /// <summary>
    /// Measures from the last milestone start and doesn't restart the clock, so call
    /// OnMilestoneStart afterwards. With a start at 500 and completion at 800 the event says 300;
    /// had the clock been restarted first, it would say about 0. The parameter date_completed comes
    /// from the caller and takes no part in this.
    /// </summary>
    public virtual void OnEventMilestoneComplete(string event_id, int milestone_index, double cash_earned, double cash_per_sec, double date_completed) =>
        OnEvent("on_event_milestone_complete", new
        {
            event_id,
            cash_earned,
            cash_per_sec,
            date_completed,
            soft_currency,
            hard_currency,
            milestone_index,
            real_time_to_complete_seconds = TimerUtil.Now - SaveData!.eventMilestoneStartTime,
            event_theme,
        });

    /// <summary>Sends nothing: the time of the next milestone starts here.</summary>
    public virtual void OnMilestoneStart() => SaveData!.eventMilestoneStartTime = TimerUtil.Now;

    /// <summary>
    /// The end time is in milliseconds, unlike the other time stamps here, and is sent without
    /// conversion. Its name carries the unit into the event.
    /// </summary>
    public virtual void OnEventClaimRewardError(string contentDataId, long endTimestampInMilliseconds) =>
        OnEvent("claim_event_rewards_error", new { contentDataId, endTimestampInMilliseconds });

    public virtual void OnEventClaimRewardFixed(string contentDataId, long endTimestampInMilliseconds) =>
        OnEvent("claim_event_rewards_fixed", new { contentDataId, endTimestampInMilliseconds });

    public virtual void OnEventPopUpClosed(string event_id) => OnEvent("event_popup_closed", new { event_id });

    /// <summary>
    /// The season and its start time go with each of the season pass events, so a tier or task can
    /// be placed in its season without reading any other event.
    /// </summary>
    public virtual void OnGamePassTierStart(string bp_season, string bp_tier, int tier_start_ts, double season_start_time) =>
        OnEvent("bp_track_start", new { bp_season, bp_tier, tier_start_ts, season_start_time });

    public virtual void OnGamePassTierEnd(string bp_season, string bp_tier, int tier_end_ts, double season_start_time) =>
        OnEvent("bp_track_end", new { bp_season, bp_tier, tier_end_ts, season_start_time });

    public virtual void OnGamePassTierCollect(
        string bp_season, string bp_tier, int collect_ts, string reward, int quantity, string bp_track, double season_start_time) =>
        OnEvent("bp_track_collect", new { bp_season, bp_tier, collect_ts, reward, quantity, bp_track, season_start_time });

    public virtual void OnGamePassTaskStart(string bp_season, string task_id, int start_ts, string description, double season_start_time) =>
        OnEvent("bp_task_start", new { bp_season, task_id, start_ts, description, season_start_time });

    /// <summary>
    /// Sends the end stamp alone; the time spent on a task follows from the bp_task_start event
    /// with the same season and task_id.
    /// </summary>
    public virtual void OnGamePassTaskEnd(string bp_season, string task_id, int end_ts, string description, int points, double season_start_time) =>
        OnEvent("bp_task_end", new { bp_season, task_id, end_ts, description, points, season_start_time });

    public virtual void OnGamePassFinalize(string bp_season, string bp_tier, int rewardsUnlocked, int unclaimedRewards, double season_start_time) =>
        OnEvent("bp_finalize", new { bp_season, bp_tier, rewardsUnlocked, unclaimedRewards, season_start_time });

    /// <summary>
    /// Here bp_track_unlocked is a flag, while bp_track in OnGamePassTierCollect is a text.
    /// </summary>
    public virtual void OnGamePassPremiumUnlocked(
        string bp_season, string bp_tier, bool bp_track_unlocked, int bp_current_day, double season_start_time, string source) =>
        OnEvent("bp_premium_unlocked", new { bp_season, bp_tier, bp_track_unlocked, bp_current_day, season_start_time, source });

    public virtual void OnGamePassFtueStart(string bp_season, bool map_ftue, double season_start_time) =>
        OnEvent("bp_ftue_start", new { bp_season, map_ftue, season_start_time });

    public virtual void OnGamePassFtueEnd(string bp_season, bool map_ftue, double season_start_time) =>
        OnEvent("bp_ftue_end", new { bp_season, map_ftue, season_start_time });

    /// <param name="alertActive">1 when the collections had an alert, else 0.</param>
    public virtual void OnCollectionsEntered(IEnumerable<CollectionItemData> placedRewardsArray, int rewardsOwned, int maxRewards, int alertActive) =>
        OnEvent("collections_entered", new
        {
            placedRewards = placedRewardsArray.Select(item => new CollectionItemInfo { CurrencyID = item.CurrencyID }).ToList(),
            rewardsOwned,
            maxRewards,
            actionPhase = alertActive,
        });

    /// <summary>
    /// Unlike OnCollectionsEntered, sends no list of placed items, just the two counts at the time
    /// of leaving.
    /// </summary>
    public virtual void OnCollectionsExited(int rewardsOwned, int maxRewards) => OnEvent("collections_exited", new { rewardsOwned, maxRewards });
}
