/*
 * Holds the one running pass and turns calls that carry an id or a saved state into calls on its
 * tasks, rewards and tracks. Initialize has to come first: it builds the pass, restores what was
 * saved and sets Initialized, which the time service waits for before it starts or ends the pass.
 * Tracking is handed to the goals mediator, which binds its objects to the tasks through this
 * class. A claimed reward is paid into the town, so claiming and finalizing add a save to
 * TownSave.
 */
using Server;

namespace Features.GamePass;

public class GamePassRunner : IGamePassRunner
{
    public IGamePass? CurrentGamePass { get; private set; }

    public bool Initialized { get; private set; }

    /// <summary>The running pass was begun without a saved state.</summary>
    public bool IsGamePassInitialLaunch { get; private set; }

    /// <summary>Completes when the town, which keeps what the pass has paid, has been saved with all of it.</summary>
    public Task TownSave { get; private set; } = Task.CompletedTask;

    /// <summary>
    /// Throws before Initialize and after Cleanup, so the members that go through it need a running
    /// pass. StopTrackingTasks and Cleanup don't use it.
    /// </summary>
    private IGamePass Pass => CurrentGamePass ?? throw new NullReferenceException("[GamePass] No pass is running");

    private IEnumerable<ITrackReward> Rewards => Pass.Tracks.SelectMany(track => track.Rewards);

    public async Task Initialize(IGamePassDataObject template, IGamePassUserData? userData)
    {
        // Takes down the earlier pass first. TownSave is left alone, so payments of that pass
        // which are still being saved can be awaited.
        Cleanup();
        IGamePass pass = CurrentGamePass = new GamePass();
        IGamePassState? saved = userData?.GamePassState;
        IsGamePassInitialLaunch = saved is null;
        bool isScheduled = template.GetData<GamePassCompleteDataModel>().Scheduled;
        // A template that isn't scheduled still yields a pass, an empty one with status
        // NotScheduled, so that callers find a pass and not null.
        await pass.Initialize(isScheduled ? template : GamePassDataObject.OfNoPass(), new TaskScheduler());
        // A later initialization has taken over meanwhile.
        if (CurrentGamePass != pass) return;

        if (isScheduled) Resume(pass, saved);
        else pass.SetStatus(GamePassStatus.NotScheduled);
        // Set last. If the time service saw true before the saved state was restored, it would
        // judge the dates against the wrong status.
        Initialized = true;
    }

    /// <summary>From here on playing moves the tasks. The first time, today becomes the player's first day.</summary>
    public void StartTrackingTasks()
    {
        IGamePassTimerService clock = Running.Facade.TimerService;
        // 0 stands for a player who hasn't begun. On day 3 it becomes 3, and a call on day 5
        // leaves it at 3.
        if (Pass.UserStartDay == 0) Pass.UserStartDay = clock.GetCurrentDayNumber();
        clock.SetDayWhenUserStarted(Pass.UserStartDay);
        Running.Facade.TaskObjectsMediator?.StartTrackingTasks();
    }

    public void StopTrackingTasks() => Running.Facade.TaskObjectsMediator?.StopTrackingTasks();

    public void ClaimTask(ITaskState taskState)
    {
        // A task that isn't found or can't be claimed is only logged here, whereas ClaimReward
        // lets its failure through to the caller.
        try
        {
            FindTask(taskState.TaskId, $"Task not found to claim {taskState}").Claim();
        }
        catch (Exception failure)
        {
            Debug.LogException(new Exception(failure.Message + "\n" + failure.StackTrace));
        }
    }

    public void ClaimReward(ITrackRewardState rewardState)
    {
        // Claiming comes before the save, so that the save contains the payment. If the claim
        // throws, no save is requested.
        FindReward(rewardState.RewardId, $"Reward not found to claim{rewardState}").Claim();
        SaveTown();
    }

    public void BindTaskObject(string taskId, ITaskObject? taskObject) =>
        FindTask(taskId, $"Task not found to bind{taskObject}").BindTaskObject(taskObject);

    public ITaskObject? GetTaskObject(string taskId) => FindTask(taskId, "Task not found " + taskId).GetTaskObject();

    /// <summary>
    /// Rewards may share an id: each call takes the first one that has no object yet. With two
    /// rewards of the same id, the second call binds the second reward and a third call throws.
    /// </summary>
    public void BindRewardObject(IRewardObject rewardObject) =>
        (Rewards.FirstOrDefault(reward => reward.RewardId == rewardObject.RewardId && reward.GetRewardObject() is null)
            ?? throw Missing($"Reward not found to bind{rewardObject}")).BindRewardObject(rewardObject);

    public IRewardObject? GetRewardObject(string rewardId) => FindReward(rewardId, "Reward not found " + rewardId).GetRewardObject();

    public void UnlockTrack(ITrackState trackState)
    {
        ITrack found = Pass.Tracks.Find(track => track.TrackType == trackState.TrackType)
            ?? throw Missing($"Track not found to unlock{trackState.TrackType}");
        // Must run before SetStatus, for it reads the old status. Unlocking a premium track that
        // is already active reports nothing.
        if (found is { TrackType: TrackType.Premium, Status: TrackStatus.Locked }) Running.Analytics?.OnPremiumUnlocked(found);
        found.SetStatus(TrackStatus.Active);
        Pass.SetGamePassStateChanged(critical: true);
    }

    public T GetTaskData<T>(ITaskState taskState) => FindTask(taskState.TaskId, $"Task not found to get data{taskState}").GetData<T>();

    public T GetRewardData<T>(ITrackRewardState rewardState) =>
        FindReward(rewardState.RewardId, $"Reward not found to get data{rewardState}").GetData<T>();

    public void FinalizeGamePass(int milestonesReached, int prizesUnlocked, int unclaimedPrizes)
    {
        // The status changes before the rewards are claimed. Only rewards that are ready on active
        // tracks are paid, so those of a locked premium track stay unclaimed, and one save at the
        // end covers them all.
        Pass.SetStatus(GamePassStatus.EndedClaimed);
        Running.Analytics?.OnFinalize(milestonesReached, prizesUnlocked, unclaimedPrizes);
        StopTrackingTasks();
        foreach (ITrackReward reward in Pass.Tracks.Where(track => track.Status == TrackStatus.Active).SelectMany(track => track.Rewards))
        {
            if (reward.Status == TrackRewardStatus.ReadyToClaim) reward.Claim();
        }
        SaveTown();
    }

    /// <summary>Takes the running pass down, unsaved.</summary>
    public void Cleanup()
    {
        // Must come before the pass is dropped: releasing the goals unbinds them from their tasks
        // through this runner, which throws without a pass.
        StopTrackingTasks();
        CurrentGamePass?.Cleanup();
        CurrentGamePass = null;
        Initialized = false;
    }

    private static NullReferenceException Missing(string what) => new("[GamePass] " + what);

    /// <summary>
    /// If the request fails, this looks once a second whether the time of the last save has moved,
    /// and completes when it has. It has no time limit.
    /// </summary>
    private static async Task SaveTownOnce()
    {
        UserService users = UserService.Instance;
        if (await users.UserSaver.RequestSave(immediately: true, critical: true)) return;
        // The town goes on trying.
        for (long last = users.LastSaveAtMS; users.LastSaveAtMS == last;) await Clock.Delay(1000);
    }

    /// <summary>
    /// Joins the new save to those still pending. After two quick claims TownSave completes only
    /// when both saves have, so nobody who awaits it is released by the later one alone.
    /// </summary>
    private void SaveTown() => TownSave = Task.WhenAll(TownSave, SaveTownOnce());

    private void Resume(IGamePass pass, IGamePassState? saved)
    {
        if (saved is not null) pass.SetState(saved);
        // A pass saved as Started needs this call, for the time service starts tracking only when
        // it moves a pass from NotStarted to Started.
        if (saved?.Status == GamePassStatus.Started) StartTrackingTasks();
        foreach (ITrack track in pass.Tracks) track.ProgressHandler.Initialize(track);
    }

    private ITask FindTask(string taskId, string otherwise) => Pass.Tasks.Find(task => task.TaskId == taskId) ?? throw Missing(otherwise);

    private ITrackReward FindReward(string rewardId, string otherwise) =>
        Rewards.FirstOrDefault(reward => reward.RewardId == rewardId) ?? throw Missing(otherwise);
}
