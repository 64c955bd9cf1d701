/*
 * Offers the slot's first task on launches other than the initial one, then merely logs, so a
 * claim neither closes the slot nor brings another task.
 */
namespace Features.GamePass;

/// <summary>For tasks of no kind, which no template has.</summary>
public class NoneTaskSlotWorker : TaskSlotWorker
{
    public override void Initialize(ITaskSlot slot)
    {
        base.Initialize(slot);
        if (!Running.IsInitialLaunch) Offer(slot.Tasks[0]);
    }

    public override void OnTaskStatusChanged(ITask? task) => Debug.Log("[NoneTaskSlotWorker] Task status changed");

    public override void OnSetSlotState() => Debug.Log("[NoneTaskSlotWorker] Slot state changed");
}
