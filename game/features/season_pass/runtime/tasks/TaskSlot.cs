/*
 * Holds the tasks of one group, the one on offer, and whether the slot is active. The worker makes
 * the choices and carries them out through SetActiveTask and SetStatus. Tasks must be added before
 * BindWorker, because workers choose from the list as they are initialized. A restored state is
 * applied first and then handed to the worker to bring up to date.
 */
namespace Features.GamePass;

public class TaskSlot(TaskType taskType, string slotId) : ITaskSlot
{
    private ITaskSlotWorker? _worker;

    public event Action? ActiveTaskChanged;

    public string SlotId { get; } = slotId;

    public TaskType TaskType { get; } = taskType;

    public List<ITask> Tasks { get; } = [];

    public int TasksCount => Tasks.Count;

    public SlotStatus SlotStatus { get; private set; }

    public DatabaseIdObject.IdObject? oid { get; private set; }

    public ITask? ActiveTask { get; private set; }

    public void AddTask(ITask task) => Tasks.Add(task);

    public void BindWorker(ITaskSlotWorker worker)
    {
        _worker = worker;
        worker.Initialize(this);
    }

    public void OnTaskStatusChanged(ITask task) => _worker?.OnTaskStatusChanged(task);

    public void SetStatus(SlotStatus status) => SlotStatus = status;

    /// <summary>Offers the task. It only counts as started when the slot is active already.</summary>
    public void SetActiveTask(ITask? task)
    {
        if (task is { Status: TaskStatus.NotStarted } && SlotStatus == SlotStatus.Active)
        {
            Running.Analytics?.OnStartTask(task);
            task.ForceSetStatus(TaskStatus.Started);
        }
        // Checked after the start above: a task chosen while the slot was closed is started when
        // set again in an active slot, without a second announcement.
        if (task == ActiveTask) return;
        ActiveTask = task;
        AnnounceActiveTask();
    }

    /// <summary>For a worker that opens the slot after it has chosen the task: until then, listeners passed the slot over.</summary>
    public void AnnounceActiveTask() => ActiveTaskChanged?.Invoke();

    public ITaskSlotState GetState() => new TaskSlotState
    {
        SlotId = SlotId,
        TaskType = TaskType,
        Tasks = Tasks.ConvertAll(task => task.GetState()),
        TasksCount = TasksCount,
        ActiveTask = ActiveTask?.GetState(),
        Status = SlotStatus,
        _id = oid,
    };

    public void SetState(ITaskSlotState slotState)
    {
        // Comes first, because the worker's SetActiveTask at the end starts a task only in an
        // active slot.
        SlotStatus = slotState.Status;
        if (slotState is TaskSlotState saved) oid = saved._id;
        foreach (ITaskState state in slotState.Tasks)
        {
            // A clone isn't among the tasks made from the template, so it is made again from its
            // source; other tasks are matched by TaskId. What finds no match is logged and
            // dropped.
            if ((state.IsClone ? AddClone(state) : Find(state)) is { } task) task.SetState(state);
            else Debug.LogError("SetState: Task not found" + (state.IsClone ? state.OriginalTaskId : state.TaskId));
        }
        // Looked up after the loop, when the clones exist. It becomes null if the saved task is
        // gone, and nothing is announced here.
        if (slotState.ActiveTask is { } active) ActiveTask = Find(active);
        _worker?.OnSetSlotState();
    }

    public void Cleanup()
    {
        _worker?.Cleanup();
        Tasks.Clear();
        ActiveTaskChanged = null;
    }

    private ITask? Find(ITaskState state) => Tasks.Find(task => task.TaskId == state.TaskId);

    private ITask? AddClone(ITaskState state)
    {
        if (Tasks.Find(task => task.OriginalTaskId == state.OriginalTaskId)?.Clone(state.InternalIndex) is not { } clone) return null;
        // The tracks sum their points over the pass's own list, so the clone must be there as well
        // as in the slot.
        Running.Pass.Tasks.Add(clone);
        AddTask(clone);
        return clone;
    }
}
