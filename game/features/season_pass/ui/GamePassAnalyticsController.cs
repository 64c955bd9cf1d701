using Core.Analytics;
using Veltrane;

namespace Features.GamePass;

public class GamePassAnalyticsController : IGamePassAnalyticsController
{
    private GamePassDataModel _gamePassDataModel = null!;

    private static int Now => (int)TimerUtil.ToTimestamp(Clock.UtcNow);

    private string Season => _gamePassDataModel.UniqueId;

    private double SeasonStart => _gamePassDataModel.GetStartDateAsUnixTimestamp();

    public void Initialize() => _gamePassDataModel = Running.Template.GamePassDataModel;

    public void OnGamepassStateUpdated(IGamePassState state)
    {
    }

    public void OnStartTask(ITask task) => Send(sink => sink.OnGamePassTaskStart(Season, task.TaskId, Now, Describe(task), SeasonStart));

    public void OnClaimTask(ITask task) =>
        Send(sink => sink.OnGamePassTaskEnd(Season, task.TaskId, Now, Describe(task), task.GetData<TaskModel>().Points, SeasonStart));

    public void OnRewardStart(int tier, ITrack track)
    {
        if (track.TrackType == TrackType.Free) Send(sink => sink.OnGamePassTierStart(Season, $"{tier}", Now, SeasonStart));
    }

    public void OnRewardEnd(int tier, ITrack track)
    {
        if (track.TrackType == TrackType.Free) Send(sink => sink.OnGamePassTierEnd(Season, $"{tier}", Now, SeasonStart));
    }

    public void OnClaimReward(IRewardObject? rewardObject, int tier, ITrack track)
    {
        if (rewardObject is not RewardObject { CurrencyAmount: var paid }) return;
        Send(sink => sink.OnGamePassTierCollect(Season, $"{tier}", Now, paid.currencyId, (int)paid.currencyAmount, $"{track.TrackType}", SeasonStart));
    }

    public void OnFinalize(int milestoneReachedValue, int prizesUnlockedValue, int unclaimedPrizesValue) =>
        Send(sink => sink.OnGamePassFinalize(Season, $"{milestoneReachedValue}", prizesUnlockedValue, unclaimedPrizesValue, SeasonStart));

    public void OnFtueStart(bool isOnMap) => Send(sink => sink.OnGamePassFtueStart(Season, isOnMap, SeasonStart));

    public void OnFtueEnd(bool isOnMap) => Send(sink => sink.OnGamePassFtueEnd(Season, isOnMap, SeasonStart));

    private static void Send(Action<AnalyticsPlatform> report) => AnalyticsMediator.Instance.FireEvent(report, allowQueueing: false);

    /// <summary>The phrase's key, not its words, so that all languages report alike.</summary>
    private static string Describe(ITask task)
    {
        var row = task.GetData<TaskModel>();
        return row.Description.Replace("{0}", row.Value1, StringComparison.Ordinal);
    }
}
