using Core;
using Veltrane;

namespace Features.GamePass;

/// <summary>Gives each active task a goal of the game's model, which counts for it. The goals are in no slot of a stage.</summary>
public class GamePassGoalsMediator : ITaskObjectsMediator
{
    private readonly List<GoalTaskObject> _activeTaskObjects = [];
    private readonly List<RuntimeGoalContainer> _goals = [];
    private readonly Subscriptions _subscriptions = new();
    private IActionManager? _bus;
    private bool _isTrackingActive;

    /// <summary>Where a goal counts.</summary>
    public enum GoalContentType
    {
        Both = 0,
        EventOnly = 1,
        MainGameOnly = 2,
    }

    public void Initialize()
    {
        Listen();
        foreach (ITaskSlot slot in Running.Pass.TaskScheduler.TasksSlots.Values) slot.ActiveTaskChanged += UpdateGoals;
        StartTrackingTasks();
    }

    public void StartTrackingTasks()
    {
        if (!_isTrackingActive && Running.Runner.CurrentGamePass?.Status == GamePassStatus.Started)
        {
            Listen();
            _isTrackingActive = true;
        }
        UpdateGoals();
    }

    public void StopTrackingTasks()
    {
        if (!_isTrackingActive) return;
        ReleaseGoals();
        _subscriptions.Clear();
        _isTrackingActive = false;
    }

    public void OnReload()
    {
        if (_bus is null) return;
        IActionManager before = _bus;
        Listen();
        ReleaseGoals();
        // After a reboot the goals of earlier days' tasks would keep the whole old game in memory.
        if (_bus != before) Running.Runner.CurrentGamePass?.Tasks.ForEach(task => task.BindTaskObject(null));
        StartTrackingTasks();
    }

    public void OnTaskStateChanged(GoalTaskObject taskObject) => UpdateGoals();

    private void Listen()
    {
        _subscriptions.Clear();
        _bus = Running.Services.Resolve<IActionManager>();
        _subscriptions.Add<GoalProgressedEvent>(_bus, OnGoalEvent);
        _subscriptions.Add<ClaimEventRewardsAction>(_bus, OnEventRewardsClaimed);
    }

    private void ReleaseGoals()
    {
        _activeTaskObjects.ForEach(taskObject => taskObject.Dispose());
        _activeTaskObjects.Clear();
        _goals.ForEach(goal => goal.Dispose());
        _goals.Clear();
    }

    private void UpdateGoals()
    {
        // Between two stages there is no model to build on; a reload follows.
        if (!_isTrackingActive || PexilLoader.Instance.CurrentStage is null) return;
        List<ITask> tasks = Running.Pass.TaskScheduler.CurrentActiveTasks;
        foreach (ITask task in tasks)
        {
            if (!_activeTaskObjects.Exists(taskObject => taskObject.TaskId == task.TaskId)) AddGoal(task);
        }

        _goals.ForEach(goal => goal.Goal?.Deactivate());
        // These stay bound, so that a finished task of yesterday still shows its progress.
        _activeTaskObjects.RemoveAll(taskObject => IsOver(taskObject.TaskId));
        _goals.RemoveAll(goal => IsOver(goal.TaskId));
        foreach (RuntimeGoalContainer goal in _goals.FindAll(goal => goal.CountsHere)) goal.Goal?.Activate();
        Running.MarkChanged();

        bool IsOver(string taskId) => !tasks.Exists(task => task.TaskId == taskId);
    }

    private void AddGoal(ITask task)
    {
        try
        {
            var state = (TaskState)task.GetState();
            var record = new GoalSequenceSavedData { Progression = state.Progression };
            var container = new RuntimeGoalContainer(state, record, Running.Facade, Running.Services);
            if (container.Goal is not { } goal) return;
            record.SetTargetProgression(goal.targetProgression);
            // Another content may lack what the goal is about.
            if (container.CountsHere) container.BindTargets();

            var taskObject = new GoalTaskObject(goal, task.TaskId, this);
            _goals.Add(container);
            _activeTaskObjects.Add(taskObject);
            Running.Runner.BindTaskObject(task.TaskId, taskObject);
        }
        catch (Exception failure)
        {
            Debug.LogException(new Exception($"[GamePass] Error loading goal for the task: {task.TaskId} Exception: {failure}"));
        }
    }

    private void OnGoalEvent(GoalProgressedEvent progressed)
    {
        foreach (GoalTaskObject taskObject in _activeTaskObjects)
        {
            if (taskObject.GoalId != progressed.goal.goalData.id) continue;
            taskObject.GoalStateUpdated();
            return;
        }
    }

    /// <summary>The goal itself rests in the town, and would never hear of them.</summary>
    private void OnEventRewardsClaimed(ClaimEventRewardsAction claimed)
    {
        if (claimed.UnseenMilestones == 0) return;
        foreach (GoalTaskObject taskObject in _activeTaskObjects.FindAll(taskObject => taskObject.Goal is CompleteMilestonesTypeGoal))
        {
            taskObject.Goal.goalSequenceSavedData.Progress(claimed.UnseenMilestones);
            taskObject.GoalStateUpdated();
        }
    }
}
