namespace Features.GamePass;

/// <summary>Offers one of its tasks at a time. Its worker decides which.</summary>
public interface ITaskSlot
{
    string SlotId { get; }

    TaskType TaskType { get; }

    List<ITask> Tasks { get; }

    int TasksCount { get; }

    SlotStatus SlotStatus { get; }

    void AddTask(ITask task);

    ITask? ActiveTask { get; }

    ITaskSlotState GetState();

    void SetState(ITaskSlotState slotState);

    void BindWorker(ITaskSlotWorker worker);

    void OnTaskStatusChanged(ITask task);

    void SetStatus(SlotStatus status);

    event Action? ActiveTaskChanged;

    void Cleanup();
}
