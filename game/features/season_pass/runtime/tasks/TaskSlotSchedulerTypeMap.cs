/*
 * Gives a slot a worker of its own, since a worker holds its slot as state; a type without an arm
 * here throws when the scheduler binds it.
 */
namespace Features.GamePass;

public static class TaskSlotSchedulerTypeMap
{
    /// <summary>A new worker for a slot of this kind.</summary>
    public static ITaskSlotWorker GetScheduler(TaskType taskType) => taskType switch
    {
        TaskType.Default => new DefaultTaskSlotWorker(),
        TaskType.Daily => new DailyTaskSlotWorker(),
        TaskType.Quest => new QuestTaskSlotWorker(),
        TaskType.None => new NoneTaskSlotWorker(),
        _ => throw new ArgumentException($"No worker found for {taskType}"),
    };
}
