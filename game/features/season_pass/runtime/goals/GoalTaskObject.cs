/*
 * Carries news both ways between a goal and its task. When the goal progresses, the mediator calls
 * GoalStateUpdated, which raises TaskObjectChanged; when the task changes, TaskStateUpdated makes
 * the mediator choose its active goals anew.
 */
using Veltrane;

namespace Features.GamePass;

/// <summary>Ties a task to the goal that counts for it.</summary>
public sealed class GoalTaskObject(IGoal goal, string taskId, GamePassGoalsMediator mediator) : ITaskObject, IDisposable
{
    public event Action<TaskStatus>? TaskObjectChanged;

    public string TaskId { get; } = taskId;

    public IGoal Goal { get; } = goal;

    /// <summary>The id of the task's row.</summary>
    public string GoalId => Goal.goalData.id;

    /// <summary>
    /// Raised with the unchanged status too while the goal can't be claimed yet, so listeners hear
    /// of mere progress. A claimed task stays silent and can't become ready again.
    /// </summary>
    public void GoalStateUpdated()
    {
        if (Running.Pass.Tasks.Find(task => task.TaskId == TaskId) is not { } found) Debug.LogError("Task not found");
        else if (found.Status != TaskStatus.Claimed) TaskObjectChanged?.Invoke(Goal.canClaim ? TaskStatus.ReadyForClaim : found.Status);
    }

    public double GetProgression() => Goal.goalSequenceSavedData.Progression;

    public void ResetProgression() => Goal.goalSequenceSavedData.Progression = 0;

    public void TaskStateUpdated(ITaskState taskState) => mediator.OnTaskStateChanged(this);

    public void Dispose()
    {
        Running.Runner.BindTaskObject(TaskId, null);
        Goal.Deactivate();
        TaskObjectChanged = null;
    }

    public override string ToString() => TaskId;
}
