/*
 * Moves to the next task when one is claimed, and after the last begins a new round with the
 * first. With a single task, each claim therefore resets that same task.
 */
namespace Features.GamePass;

/// <summary>Offers its tasks in turn, round and round. Mostly there is only one.</summary>
public class DefaultTaskSlotWorker : TaskSlotWorker
{
    public override void Initialize(ITaskSlot slot)
    {
        base.Initialize(slot);
        if (Running.IsInitialLaunch) Offer(slot.Tasks[0]);
    }

    public override void OnTaskStatusChanged(ITask? task)
    {
        Debug.Log("[DefaultTaskSlotWorker] Task status changed");
        if (task is not { Status: TaskStatus.Claimed }) return;
        Slot.SetStatus(SlotStatus.NotActive);
        Offer(After(task) ?? BeginNextRound());
    }

    public override void OnSetSlotState()
    {
        Debug.Log("[DefaultTaskSlotWorker] Slot state changed");
        Slot.SetActiveTask(FirstUnclaimed);
    }

    private ITask BeginNextRound()
    {
        foreach (ITask task in Slot.Tasks)
        {
            task.ResetProgress();
            // Keeps the points of earlier rounds: a task of 10 points reset twice still counts for
            // 20.
            task.NumberOfTimesClaimedBefore++;
        }
        return Slot.Tasks[0];
    }
}
