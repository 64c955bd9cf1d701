/*
 * Sorts the tasks of the pass into slots by GroupId, in the order in which the groups first
 * appear. A slot takes the type of its first task, and that decides its worker. Afterwards each
 * status change is passed to the slot of the task's group.
 */
namespace Features.GamePass;

public class TaskScheduler : ITaskScheduler
{
    public OrderedDictionary<string, ITaskSlot> TasksSlots { get; private set; } = [];

    public List<ITask> CurrentActiveTasks =>
        [.. TasksSlots.Values.Where(slot => slot.SlotStatus == SlotStatus.Active).Select(slot => slot.ActiveTask).OfType<ITask>()];

    /// <summary>Comes before the tracks subscribe: a repeating task has been reset by the time its points are counted.</summary>
    public void Initialize(IGamePass gamePass)
    {
        TasksSlots = [];
        foreach (ITask task in gamePass.Tasks)
        {
            if (!TasksSlots.TryGetValue(task.GroupId, out ITaskSlot? slot)) TasksSlots[task.GroupId] = slot = new TaskSlot(task.TaskType, task.GroupId);
            slot.AddTask(task);
            task.StatusChanged += OnTaskStatusChanged;
        }
        // Workers come after all tasks are in place, since they may pick one from the list while
        // being initialized.
        foreach (ITaskSlot slot in TasksSlots.Values) slot.BindWorker(TaskSlotSchedulerTypeMap.GetScheduler(slot.TaskType));
    }

    public void OnTaskStatusChanged(ITask task) => TasksSlots[task.GroupId].OnTaskStatusChanged(task);

    public void Cleanup()
    {
        foreach (ITaskSlot slot in TasksSlots.Values) slot.Cleanup();
    }
}
