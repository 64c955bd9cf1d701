namespace Features.GamePass;

/// <summary>What makes a task progress.</summary>
public interface ITaskObject
{
    string TaskId { get; }

    /// <summary>Tells the task which status it has now.</summary>
    event Action<TaskStatus>? TaskObjectChanged;

    void GoalStateUpdated();

    double GetProgression();

    void ResetProgression();

    /// <summary>Called by the task after its claim.</summary>
    void TaskStateUpdated(ITaskState taskState);
}
