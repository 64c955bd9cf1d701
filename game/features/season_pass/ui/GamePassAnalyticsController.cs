/*
 * Turns events of the season pass into reports to the analytics platforms, adding the season's id
 * and start date. Both are read from the data model that Initialize fetches, so it must run before
 * the first report. Values come from the task, tier or track passed in, or from the template row
 * behind a task. Tier starts and ends are reported for the free track, while collecting is
 * reported for both.
 */
using Core.Analytics;
using Veltrane;

namespace Features.GamePass;

public class GamePassAnalyticsController : IGamePassAnalyticsController
{
    private GamePassDataModel _gamePassDataModel = null!;

    private static int Now => (int)TimerUtil.Now;

    private string Season => _gamePassDataModel.UniqueId;

    private double SeasonStart => _gamePassDataModel.GetStartDateAsUnixTimestamp();

    public void Initialize() => _gamePassDataModel = Running.Template.GamePassDataModel;

    public void OnGamepassStateUpdated(IGamePassState state)
    {
    }

    public void OnStartTask(ITask task) =>
        AnalyticsMediator.Report(platform => platform.OnGamePassTaskStart(Season, task.TaskId, Now, Describe(task), SeasonStart));

    /// <summary>
    /// The points are those of the template row, not the task's CompletePoints, which a save can
    /// restore to another value.
    /// </summary>
    public void OnClaimTask(ITask task) =>
        AnalyticsMediator.Report(platform => platform.OnGamePassTaskEnd(Season, task.TaskId, Now, Describe(task), task.GetData<TaskModel>().Points, SeasonStart));

    public void OnRewardStart(int tier, ITrack track)
    {
        // The premium track's tiers are left out here and in OnRewardEnd, so one tier number isn't
        // reported twice.
        if (track.TrackType == TrackType.Free) AnalyticsMediator.Report(platform => platform.OnGamePassTierStart(Season, $"{tier}", Now, SeasonStart));
    }

    public void OnRewardEnd(int tier, ITrack track)
    {
        if (track.TrackType == TrackType.Free) AnalyticsMediator.Report(platform => platform.OnGamePassTierEnd(Season, $"{tier}", Now, SeasonStart));
    }

    public void OnClaimReward(IRewardObject? rewardObject, int tier, ITrack track)
    {
        // Takes the amount out before the report is made, so that the currency and the number come
        // from the same reading. A claim without a RewardObject isn't reported.
        if (rewardObject is not RewardObject { CurrencyAmount: var paid }) return;
        AnalyticsMediator.Report(platform =>
            platform.OnGamePassTierCollect(Season, $"{tier}", Now, paid.currencyId, (int)paid.currencyAmount, $"{track.TrackType}", SeasonStart));
    }

    public void OnPremiumUnlocked(ITrack track)
    {
        // The last tier reached is the one before the next: a next tier of 4 gives 3. With no next
        // tier left, the whole track counts as reached.
        int tier = track.ProgressHandler.NextReward?.Tier - 1 ?? track.Rewards.Count;
        int day = Running.Facade.TimerService.GetCurrentDayNumber();
        // The track costs nothing, and any other source would be counted as a purchase.
        AnalyticsMediator.Report(platform => platform.OnGamePassPremiumUnlocked(Season, $"{tier}", bp_track_unlocked: true, day, SeasonStart, "gift"));
    }

    /// <summary>
    /// The caller does the counting; the milestone is sent as text, the two prize counts as
    /// numbers.
    /// </summary>
    public void OnFinalize(int milestoneReachedValue, int prizesUnlockedValue, int unclaimedPrizesValue) =>
        AnalyticsMediator.Report(platform => platform.OnGamePassFinalize(Season, $"{milestoneReachedValue}", prizesUnlockedValue, unclaimedPrizesValue, SeasonStart));

    public void OnFtueStart(bool isOnMap) => AnalyticsMediator.Report(platform => platform.OnGamePassFtueStart(Season, isOnMap, SeasonStart));

    public void OnFtueEnd(bool isOnMap) => AnalyticsMediator.Report(platform => platform.OnGamePassFtueEnd(Season, isOnMap, SeasonStart));

    /// <summary>The phrase's key, not its words, so that all languages report alike.</summary>
    private static string Describe(ITask task)
    {
        var row = task.GetData<TaskModel>();
        // A key "collect_{0}" with the value "50" is reported as "collect_50"; a key without the
        // placeholder goes out unchanged.
        return row.Description.Replace("{0}", row.Value1, StringComparison.Ordinal);
    }
}
