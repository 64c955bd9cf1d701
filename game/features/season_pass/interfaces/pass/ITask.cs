namespace Features.GamePass;

public interface ITask
{
    TaskType TaskType { get; }

    TaskStatus Status { get; }

    /// <summary>The row's id and the index, such as "crates_12".</summary>
    string TaskId { get; }

    string OriginalTaskId { get; }

    int InternalIndex { get; }

    /// <summary>The id of its slot.</summary>
    string GroupId { get; }

    int CompletePoints { get; }

    int NumberOfTimesClaimedBefore { get; set; }

    /// <summary>Claims it, whatever its status is.</summary>
    void Claim();

    ITaskObject? GetTaskObject();

    ITaskState GetState();

    void SetState(ITaskState taskState);

    /// <summary>Its row of the template.</summary>
    T GetData<T>();

    /// <summary>Null unbinds.</summary>
    void BindTaskObject(ITaskObject? taskObject);

    /// <summary>Raised for progress too.</summary>
    event Action<ITask>? StatusChanged;

    void ForceSetStatus(TaskStatus status);

    /// <summary>A fresh task of the same row, with the same listeners.</summary>
    ITask Clone(int internalIndex, string? groupId = null);

    void Cleanup();

    /// <summary>Starts it again from nothing, without telling anybody.</summary>
    void ResetProgress();
}
