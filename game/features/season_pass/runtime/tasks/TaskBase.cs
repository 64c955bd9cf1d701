/*
 * Keeps the status, progress and points of one task, made from a template row. A bound task object
 * reports its changes, which are stored here and passed on through StatusChanged to the slots and
 * tracks. Claim and ForceSetStatus raise that event, while ResetProgress and SetState change the
 * fields without raising it themselves.
 */
namespace Features.GamePass;

public class TaskBase(TaskType taskType, string originalTaskId, int internalIndex, string groupId, int completePoints, object? data) : ITask
{
    private object? _data = data;
    private ITaskObject? _taskObject;
    private double _progression;

    public event Action<ITask>? StatusChanged;

    public TaskType TaskType { get; } = taskType;

    public TaskStatus Status { get; private set; }

    /// <summary>
    /// The index keeps uses of one row apart: row "run" on days 0 and 3 gives "run_0" and "run_3".
    /// </summary>
    public string TaskId { get; } = $"{originalTaskId}_{internalIndex}";

    public string OriginalTaskId { get; } = originalTaskId;

    public int InternalIndex { get; } = internalIndex;

    public string GroupId { get; } = groupId;

    public int CompletePoints { get; private set; } = completePoints;

    public int NumberOfTimesClaimedBefore { get; set; }

    public bool IsClone { get; private set; }

    public DatabaseIdObject.IdObject? oid { get; private set; }

    public void Claim()
    {
        Status = TaskStatus.Claimed;
        StatusChanged?.Invoke(this);
        // The listeners have run by now, and a repeating task may have been reset by its slot, so
        // this state can already read Started with no progress.
        _taskObject?.TaskStateUpdated(GetState());
        Running.Analytics?.OnClaimTask(this);
        Running.MarkChanged(critical: true);
    }

    public void ForceSetStatus(TaskStatus status)
    {
        Status = status;
        StatusChanged?.Invoke(this);
        Running.MarkChanged();
    }

    public ITaskObject? GetTaskObject() => _taskObject;

    public void BindTaskObject(ITaskObject? taskObject)
    {
        _taskObject = taskObject;
        if (taskObject is not null) taskObject.TaskObjectChanged += OnTaskObjectChanged;
        Running.MarkChanged();
    }

    public void ResetProgress()
    {
        (_progression, Status) = (0, TaskStatus.Started);
        _taskObject?.ResetProgression();
    }

    public ITaskState GetState() => new TaskState
    {
        TaskId = TaskId,
        OriginalTaskId = OriginalTaskId,
        Status = Status,
        CompletePoints = CompletePoints,
        TaskType = TaskType,
        InternalIndex = InternalIndex,
        TaskObject = _taskObject,
        Progression = _progression,
        IsClone = IsClone,
        NumberOfTimesClaimedBefore = NumberOfTimesClaimedBefore,
        oid = oid,
    };

    /// <summary>
    /// Type, ids, index and group stay as constructed; the bound object isn't restored from the
    /// save either.
    /// </summary>
    public void SetState(ITaskState taskState)
    {
        if (taskState is not TaskState saved) throw new ArgumentException("Invalid state type");
        (oid, Status, IsClone, _progression) = (saved.oid, saved.Status, saved.IsClone, saved.Progression);
        (CompletePoints, NumberOfTimesClaimedBefore) = (saved.CompletePoints, saved.NumberOfTimesClaimedBefore);
    }

    /// <summary>
    /// The copy shares the row and takes over the listeners subscribed so far, so the scheduler and
    /// tracks hear of it without subscribing again. Progress, saved id and task object aren't
    /// copied.
    /// </summary>
    public ITask Clone(int internalIndex, string? groupId = null) =>
        new TaskBase(TaskType, OriginalTaskId, internalIndex, groupId ?? GroupId, CompletePoints, _data) { IsClone = true, StatusChanged = StatusChanged };

    public T GetData<T>() => TemplateRow.As<T>(_data);

    public void Cleanup()
    {
        _data = null;
        StatusChanged = null;
        if (_taskObject is not null) _taskObject.TaskObjectChanged -= OnTaskObjectChanged;
    }

    private void OnTaskObjectChanged(TaskStatus status)
    {
        // Taken over before the status goes out, so that a listener that asks for the state gets
        // the matching progress.
        _progression = _taskObject?.GetProgression() ?? 0;
        ForceSetStatus(status);
    }
}
