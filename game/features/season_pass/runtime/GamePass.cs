/*
 * Runs one season pass: it takes dates, tasks and tracks from a template, lays a saved state over
 * them and hands out snapshots for saving. SetState finds its targets among the slots and tracks
 * that Initialize sets up, so it has to come after them. A change reported through
 * SetGamePassStateChanged raises the version and sets flags, and OnUpdate, run by the update
 * event, turns the flags into a single GamePassStateChanged event. Cleanup ends the pass: it
 * unsubscribes, cleans up tasks and tracks and empties the lists.
 */
using Core;

namespace Features.GamePass;

public class GamePass : IGamePass
{
    private const int LoadedCheckMilliseconds = 100;

    /// <summary>
    /// This and the database id are only carried from a loaded save into later snapshots; without a
    /// save both stay null.
    /// </summary>
    private string? _templateInstanceId;
    private string? _dataBaseId;
    private bool _hasSeenIntro;
    private bool _hasSeenMapIntro;
    private GamePassState? _state;
    /// <summary>
    /// Set when the pass has moved on from the snapshot in _state, so that GetState builds a new
    /// one.
    /// </summary>
    private bool _isSnapshotStale;
    private bool _stateChanged;
    private bool _criticalStateUpdateScheduled;
    private int _stateVersion;
    private bool _isCleanedUp;

    public event Action<bool>? GamePassStateChanged;

    public string Id { get; private set; } = "";

    public int UserStartDay { get; set; }

    public List<ITrack> Tracks { get; private set; } = [];

    public List<ITask> Tasks { get; private set; } = [];

    public GamePassTheming? Theming => Running.Facade.VisualDataProvider.Theming;

    public GamePassStatus Status { get; private set; }

    public DateTime StartDate { get; private set; }

    public DateTime EndDate { get; private set; }

    public ITaskScheduler TaskScheduler { get; private set; } = new TaskScheduler();

    public async Task Initialize(IGamePassDataObject template, ITaskScheduler scheduler)
    {
        GamePassFacade facade = Running.Facade;
        (Id, StartDate, EndDate) = (template.GetId(), template.GetStartDate(), template.GetEndDate());
        // The clock subscribes first: what it changes in a frame is announced in that frame.
        facade.TimerService.Initialize(this);
        Tasks = template.GetTasks();
        Tracks = template.GetTracks();
        facade.UpdateEventProvider.UpdateEvent += OnUpdate;
        TaskScheduler = scheduler;
        scheduler.Initialize(this);
        await facade.VisualDataProvider.InitializeThemeAsync(template);

        // Between two contents the model has no data: the tiers would be left with nothing to grant.
        while (!PexilLoader.Instance.IsLoaded && !_isCleanedUp) await Clock.Delay(LoadedCheckMilliseconds);
        // Cleanup may have run during the wait, and the mediators mustn't be initialized for a
        // pass that is gone.
        if (_isCleanedUp) return;
        facade.TaskObjectsMediator?.Initialize();
        facade.RewardObjectsMediator?.Initialize();
    }

    public IGamePassState GetState()
    {
        // Callers between two changes share one snapshot object; after a change the next call
        // builds another.
        if (_state is not null && !_isSnapshotStale) return _state;
        // Cleared before the building starts, so a change reported while slots and tracks hand out
        // their states leaves the new snapshot stale and isn't missed.
        _isSnapshotStale = false;
        return _state = new GamePassState
        {
            Status = Status,
            Tracks = Tracks.ConvertAll(track => track.GetState()),
            StartDate = GamePassState.DateText(StartDate),
            EndDate = GamePassState.DateText(EndDate),
            UserStartDay = UserStartDay,
            TasksSlots = [.. TaskScheduler.TasksSlots.Values.Select(slot => slot.GetState())],
            _id = _dataBaseId,
            HasSeenIntro = _hasSeenIntro,
            StateVersion = _stateVersion,
            HasSeenMapIntro = _hasSeenMapIntro,
            TemplateInstanceId = _templateInstanceId,
        };
    }

    /// <summary>
    /// Lays a save over the pass. A state of another class than GamePassState is ignored, without a
    /// message.
    /// </summary>
    public void SetState(IGamePassState state)
    {
        if (state is not GamePassState saved) return;
        IGamePassTimerService clock = Running.Facade.TimerService;
        Status = saved.Status;
        // A saved day of 0 counts as not set and becomes the current day.
        UserStartDay = saved.UserStartDay == 0 ? clock.GetCurrentDayNumber() : saved.UserStartDay;
        // The daily slots count from it when they take their state. They may not hear of it before.
        if (clock is GamePassTimeService timeService) timeService.UserStartedDay = UserStartDay = timeService.NotInTheFuture(UserStartDay);
        // A saved slot or track that the pass doesn't have is logged and skipped, so it is missing
        // from the next snapshot.
        saved.TasksSlots.ForEach(Restore);
        saved.Tracks.ForEach(Restore);
        clock.SetDayWhenUserStarted(UserStartDay);
        (_dataBaseId, _templateInstanceId) = (saved._id, saved.TemplateInstanceId);
        (_hasSeenIntro, _hasSeenMapIntro) = (saved.HasSeenIntro, saved.HasSeenMapIntro);
        // Replaces whatever the restoring itself has counted: a save with version 7 leaves the
        // pass at 7, even if a slot reported changes on the way.
        _stateVersion = saved.StateVersion;
        // Has the next frame announce the restored state, without counting it as a new version.
        _isSnapshotStale = _stateChanged = true;
    }

    /// <summary>
    /// Two ordinary changes and a critical one in the same frame raise the version by 3 but lead to
    /// one announcement, which is critical.
    /// </summary>
    public void SetGamePassStateChanged(bool critical)
    {
        _stateVersion++;
        _isSnapshotStale = _stateChanged = true;
        // Only ever raises the flag, so an ordinary change can't hide an earlier critical one that
        // is still to be announced.
        _criticalStateUpdateScheduled |= critical;
    }

    public void SetStatus(GamePassStatus status)
    {
        Status = status;
        SetGamePassStateChanged(critical: true);
    }

    public void SetHasSeenIntro()
    {
        _hasSeenIntro = true;
        SetGamePassStateChanged(critical: false);
    }

    public void SetHasSeenMapIntro()
    {
        _hasSeenMapIntro = true;
        SetGamePassStateChanged(critical: false);
    }

    /// <summary>Makes this pass count as later than the given state, so that the server takes it in that one's place.</summary>
    public void Supersede(IGamePassState earlier)
    {
        // With this pass at 2 and the earlier state at 12 the sum is 14, and the change counted
        // next makes it 15. Even from 0 the result is above the earlier version.
        _stateVersion += earlier.StateVersion;
        SetGamePassStateChanged(critical: true);
    }

    /// <summary>Announces the changes since the last frame. What a listener changes is announced in the next.</summary>
    public void OnUpdate()
    {
        if (!_stateChanged) return;
        bool critical = _criticalStateUpdateScheduled;
        // Has to come before the event: clearing afterwards would wipe out what a listener has
        // just reported.
        _stateChanged = _criticalStateUpdateScheduled = false;
        GamePassStateChanged?.Invoke(critical);
    }

    public void Cleanup()
    {
        _isCleanedUp = true;
        Running.Facade.TimerService.Cleanup();
        // Drops all subscribers at once, so they needn't unsubscribe from a pass that has been
        // cleaned up.
        GamePassStateChanged = null;
        Running.Facade.UpdateEventProvider.UpdateEvent -= OnUpdate;
        Tracks.ForEach(track => track.Cleanup());
        Tracks = [];
        Tasks.ForEach(task => task.Cleanup());
        Tasks = [];
        TaskScheduler.Cleanup();
        // Calling GetState after this would build a new snapshot, without any tracks.
        _state = null;
    }

    private void Restore(ITaskSlotState saved)
    {
        if (TaskScheduler.TasksSlots.TryGetValue(saved.SlotId, out ITaskSlot? slot)) slot.SetState(saved);
        else Debug.LogError("SetState: Slot not found" + saved.SlotId);
    }

    private void Restore(ITrackState saved)
    {
        // Matches by type and takes the first hit, so a pass needs its tracks to differ in type.
        if (Tracks.Find(track => track.TrackType == saved.TrackType) is { } found) found.SetState(saved);
        else Debug.LogError("SetState: Track not found" + saved.TrackType);
    }
}
