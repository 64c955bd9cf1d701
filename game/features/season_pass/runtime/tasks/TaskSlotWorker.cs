namespace Features.GamePass;

/// <summary>What the workers of all kinds of slots share.</summary>
public abstract class TaskSlotWorker : ITaskSlotWorker
{
    protected TaskSlot Slot { get; private set; } = null!;

    protected ITask? FirstUnclaimed => Slot.Tasks.Find(task => task.Status != TaskStatus.Claimed);

    public virtual void Initialize(ITaskSlot slot) => Slot = (TaskSlot)slot;

    public abstract void OnTaskStatusChanged(ITask? task);

    public abstract void OnSetSlotState();

    public virtual void Cleanup() => Slot = null!;

    protected void Offer(ITask task)
    {
        Slot.SetActiveTask(task);
        Slot.SetStatus(SlotStatus.Active);
    }

    /// <summary>The task that follows this one in the slot; null after the last.</summary>
    protected ITask? After(ITask task) => Slot.Tasks.ElementAtOrDefault(Slot.Tasks.IndexOf(task) + 1);
}
