namespace Features.GamePass;

/// <summary>Sorts the tasks into slots, and tells each slot what happens to its tasks.</summary>
public interface ITaskScheduler
{
    OrderedDictionary<string, ITaskSlot> TasksSlots { get; }

    /// <summary>A new list of the active slots' active tasks.</summary>
    List<ITask> CurrentActiveTasks { get; }

    void OnTaskStatusChanged(ITask task);

    void Initialize(IGamePass gamePass);

    void Cleanup();
}
