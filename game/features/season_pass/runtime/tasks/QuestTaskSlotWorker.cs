/*
 * Leads through the slot's list in order: a claim brings the next task, and the claim of the last
 * closes the slot. A restored slot goes on from its first unclaimed task.
 */
namespace Features.GamePass;

/// <summary>Offers a chain of tasks, each once.</summary>
public class QuestTaskSlotWorker : TaskSlotWorker
{
    public override void Initialize(ITaskSlot slot)
    {
        base.Initialize(slot);
        if (Running.IsInitialLaunch) Offer(slot.Tasks[0]);
    }

    public override void OnTaskStatusChanged(ITask? task)
    {
        if (task is { Status: TaskStatus.Claimed })
        {
            if (After(task) is { } next) Offer(next);
            else Slot.SetStatus(SlotStatus.NotActive);
        }
        Debug.Log("[QuestTaskSlotWorker] Task status changed");
    }

    public override void OnSetSlotState()
    {
        Debug.Log("[QuestTaskSlotWorker] Slot state changed");
        Slot.SetActiveTask(FirstUnclaimed);
        // With the whole chain claimed, the last task stays on display in a closed slot.
        if (Slot.ActiveTask is not null) return;
        Slot.SetActiveTask(Slot.Tasks[^1]);
        Slot.SetStatus(SlotStatus.NotActive);
    }
}
