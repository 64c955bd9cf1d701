using Core.Analytics;
using Server;
using Veltrane;

namespace Core.Services.EventLeaderboards;

/// <summary>
/// Joins the player to a small group of an event's players, tells the server how far the player is and fetches how far the others are.
/// Nothing that it asks of the server fails: what goes wrong is logged.
/// </summary>
public partial class EventLeaderboardsManager(DependencyContainer dependencies) : IService
{
    private const float PushInterval = 30;
    private const float PullMinimumInterval = 30;

    /// <summary>The colours of the best tiers, as the leaderboard on the screen has them.</summary>
    public Color[] leaderboardRankColors = [];

    private readonly EntityStats _entityStats = dependencies.Resolve<EntityStats>();
    private readonly ProjectionService _projectionService = dependencies.Resolve<ProjectionService>();
    private readonly IProjectionCalculator _projectionCalculator = dependencies.Resolve<IProjectionCalculator>();
    private readonly ITimerService _timerService = dependencies.Resolve<ITimerService>();
    private IEventCalendar? _eventCalendar;
    private double nextPushTime;
    private double nextPullTime;
    private bool pushing;
    private bool pulling;
    private List<LeaderboardEntry>? currentLeaderboard;
    private string? _leaderboardEventId;

    /// <summary>The tiers of the calendar's event, best first; none without an event.</summary>
    public EventLeaderboardReward[] LeaderboardRewards => CurrentEvent?.EventSettings.GetLeaderboardRewards() ?? [];

    /// <summary>In the event's save, wherever the player is.</summary>
    public EventLeaderboardsSaveData SaveData => PlayerSaveState.Instance.Root.EventSave.LeaderboardsSaveData;

    private IEventCalendarItem? CurrentEvent => _eventCalendar?.CurrentEventCalendarItem;

    private bool CanPush => !pushing && _entityStats.IsInEvent && SaveData.InLeaderboard && PexilRemoteConfig.Instance.EventLeaderboardSyncEnabled;

    /// <summary>In an event, fetches the leaderboard or joins one. Never calls back.</summary>
    public void Load(Action<IService>? callback = null)
    {
        _eventCalendar = dependencies.Resolve<IEventCalendar>();
        if (!_entityStats.IsInEvent) return;
        if (SaveData.InLeaderboard) PullLeaderboard().DoNotAwait();
        else if (ShouldJoinLeaderboard()) JoinEventLeaderboard().DoNotAwait();
    }

    public void Cleanup()
    {
    }

    /// <summary>Called each frame.</summary>
    public void Update()
    {
        if (GameTime.NowPrecise > nextPushTime && PexilLoader.Instance.IsLoaded && CanPush && _entityStats.CurrentContent?.currentStage is not null)
            PushLeaderboard().DoNotAwait();
    }

    public bool ShouldJoinLeaderboard() => LeaderboardRewards.Length > 0 && PexilRemoteConfig.Instance.EventLeaderboardJoinEnabled;

    /// <summary>One that fails is tried again when the event is next entered.</summary>
    public async Task JoinEventLeaderboard()
    {
        if (!_entityStats.IsInEvent || CurrentEvent is not { } item) return;
        var reply = await Send<LeaderboardJoinResponse>("join", attempts: 3, () => [], "DEBUG::Failed to join leaderboard");
        if (reply is not { BucketID: { Length: > 0 } bucket, tier: { Length: > 0 } tier }) return;
        SaveData.InLeaderboard = true;
        SaveData.BucketID = bucket;
        AnalyticsMediator.Report(platform => platform.OnEventLeaderboardJoined(item, bucket, tier));
        PullLeaderboard().DoNotAwait();
    }

    /// <summary>Fetches the leaderboard. Ends at once while one is being fetched, or the one that is held is fresh.</summary>
    public Task PullLeaderboard() => Pull(CurrentEvent, "DEBUG::Failed to Pull Leaderboard");

    public Task PullLeaderboardForSpecificEvent(IEventCalendarItem theCalendarItem) =>
        Pull(theCalendarItem, "DEBUG::Failed to Pull Leaderboard for specific event: " + theCalendarItem.ContentInfo.id);

    /// <summary>Tells the server how far the player is.</summary>
    public async Task PushLeaderboard()
    {
        if (!CanPush) return;
        pushing = true;
        try
        {
            if (GetMyLeaderboardState() is not { } state)
            {
                Debug.LogWarning("No leaderboard projections calculated yet, cancelling Push");
                return;
            }
            state.You = false;
            await Send<ServerResponseDataObject>(
                "push", attempts: 3, () => new() { ["state"] = state, ["EventID"] = IdOf(CurrentEvent) }, "DEBUG::Failed to Push Leaderboard");
        }
        finally
        {
            pushing = false;
            nextPushTime = GameTime.NowPrecise + PushInterval;
            // The leaderboard that is held doesn't know of it, and the event may be over when the player is back.
            nextPullTime = 0;
        }
    }

    /// <summary>Tells the server that the player is done with the event.</summary>
    public Task FinishEventLeaderboard() =>
        Send<ServerResponseDataObject>("finish", attempts: 3, () => [], "DEBUG::Failed to Finish leaderboard");

    /// <summary>What the player has earned and goes on earning; null while that isn't known. Outside the event it is an error.</summary>
    public LeaderboardEntry? GetMyLeaderboardState()
    {
        if (!_entityStats.IsInEvent)
            throw new InvalidOperationException("Don't try to get MyLeaderboardState while outside the event! It will use main data and be broken");
        if (CurrentEvent is not { } item || _entityStats.CurrentContent?.currentStage is not { } stage) return null;
        if (_projectionService.GetPayoutProjections(refreshPayout: true) is not { Length: > 0 } projections) return null;

        // When the machine wakes, this still stands at the moment up to which the state has been played.
        long now = _timerService.timestampInMilliseconds;
        double earned = stage.GetCurrencyEarned(_entityStats.GameCurrencyId!);
        return new LeaderboardEntry
        {
            You = true,
            Name = UserService.Instance.CurrentSession?.PlayerData?.name,
            TotalEarnedCurrency = earned,
            Projections = [.. projections.Cast<PayoutProjection>()],
            SaveTime = now,
            ProjectedEventEndCurrency = earned + _projectionCalculator.CalculateEarningsByTime(projections, now, item.EndTimestampInMilliseconds),
        };
    }

    /// <summary>As it was last fetched; null until then, and again when another event has come.</summary>
    public List<LeaderboardEntry>? GetCurrentLeaderboard() => _leaderboardEventId == CurrentEvent?.ContentInfo.id ? currentLeaderboard : null;

    /// <summary>The player's own entry has no id and is found by null. Without a leaderboard it is an empty entry.</summary>
    public LeaderboardEntry? GetPlayerEntryByTempId(string? playerId) =>
        GetCurrentLeaderboard() is { } entries ? entries.Find(entry => entry.TempPlayerID == playerId) : new LeaderboardEntry();

    private static string? IdOf(IEventCalendarItem? item) =>
        (item ?? throw new InvalidOperationException("There is no event that a leaderboard could belong to")).ContentInfo.id;

    /// <summary>Null when no reply has come, for whatever reason.</summary>
    private static async Task<T?> Send<T>(string operation, int attempts, Func<Dictionary<string, object?>> body, string complaint)
        where T : ServerResponseDataObject
    {
        try
        {
            var request = new HTTPRequest("/eventLeaderboards/" + operation, "POST", body());
            T? reply = await HTTPClient.SendRequestAsync<T>(request, attempts, PexilRemoteConfig.Instance.EventLeaderboardNetworkRetryDelay);
            if (reply is null) Debug.Log(complaint);
            return reply;
        }
        catch (Exception failure)
        {
            Debug.LogException(failure);
            return null;
        }
    }

    private async Task Pull(IEventCalendarItem? item, string complaint)
    {
        bool isFresh = GetCurrentLeaderboard() is not null && GameTime.NowPrecise < nextPullTime;
        if (isFresh || pulling || !PexilRemoteConfig.Instance.EventLeaderboardSyncEnabled) return;
        pulling = true;
        try
        {
            string? eventId = CurrentEvent?.ContentInfo.id;
            if (await Send<LeaderboardUpdateResponse>("pull", attempts: 2, () => new() { ["EventID"] = IdOf(item) }, complaint) is not { } reply) return;
            (currentLeaderboard, _leaderboardEventId) = ([.. reply.Leaderboard ?? []], eventId);
            if (!currentLeaderboard.Exists(entry => entry.You) && _entityStats.IsInEvent && GetMyLeaderboardState() is { } own) currentLeaderboard.Add(own);
        }
        finally
        {
            pulling = false;
            nextPullTime = GameTime.NowPrecise + PullMinimumInterval;
        }
    }

    /// <summary>One player of the leaderboard, under the names by which it travels. Times are in epoch milliseconds.</summary>
    public class LeaderboardEntry
    {
        public bool You;

        /// <summary>From 1.</summary>
        public int Rank;
        public string? Name;

        /// <summary>What had been earned at <see cref="SaveTime"/>.</summary>
        public double TotalEarnedCurrency;
        public string? TempPlayerID;
        public PayoutProjection[]? Projections;
        public long SaveTime;
        public double ProjectedEventEndCurrency;

        /// <summary>Index of the reward tier, -1 for none.</summary>
        public int RewardIndex;
        public EventLeaderboardReward? Reward;

        /// <summary>What has been earned by the time of the ranking.</summary>
        public double ProjectedCurrency;
    }

    private sealed class LeaderboardJoinResponse : ServerResponseDataObject
    {
        public string? BucketID = null;
        public string? tier = null;
    }

    private sealed class LeaderboardUpdateResponse : ServerResponseDataObject
    {
        public LeaderboardEntry[]? Leaderboard = null;
    }
}
