/*
 * Picks the task whose place in the slot's list matches the player's day in the pass. The choice
 * is made anew when the time service reports a new day and when a saved state has been restored. A
 * claim closes the slot until a later day brings an unclaimed task.
 */
namespace Features.GamePass;

/// <summary>Offers one task a day, counted from the day on which the player began.</summary>
public class DailyTaskSlotWorker : TaskSlotWorker
{
    private GamePassTimeService _timeService = null!;

    public override void Initialize(ITaskSlot slot)
    {
        base.Initialize(slot);
        _timeService = (GamePassTimeService)Running.Facade.TimerService;
        // On the initial launch no task is chosen here; that waits for a restored state or a
        // change of day.
        if (!Running.IsInitialLaunch) OnDayChanged();
        _timeService.OnDayChanged += OnDayChanged;
    }

    public override void OnTaskStatusChanged(ITask? task)
    {
        if (task is null) return;
        if (task.Status == TaskStatus.Claimed)
        {
            Debug.Log("[DailyTaskSlotWorker] Task status changed");
            // What was done yesterday can still be claimed today.
            if (task == Slot.ActiveTask) Slot.SetStatus(SlotStatus.NotActive);
        }
        Running.MarkChanged();
    }

    public override void OnSetSlotState()
    {
        Debug.Log("[DailyTaskSlotWorker] Slot state changed");
        OnDayChanged();
        OnTaskStatusChanged(Slot.ActiveTask);
    }

    public override void Cleanup()
    {
        _timeService.OnDayChanged -= OnDayChanged;
        base.Cleanup();
    }

    private void OnDayChanged()
    {
        int start = _timeService.GetDayWhenPlayerStarted();
        Debug.Log($"[GamePass] Day when user started gamepass {start}");
        // A start of 0 counts as day 1: on day 3 it gives index 2, the third task, while a start
        // on day 3 gives index 0.
        int index = _timeService.GetCurrentDayNumber() - (start == 0 ? 1 : start);
        Debug.Log($"[GamePass] Show daily for day {index + 1}");

        bool wasActive = Slot.SlotStatus == SlotStatus.Active;
        // Outside the list this is null: the slot closes, but keeps its former ActiveTask.
        ITask? today = Slot.Tasks.ElementAtOrDefault(index);
        if (today is not null) Slot.SetActiveTask(today);
        Slot.SetStatus(today is { Status: not TaskStatus.Claimed } ? SlotStatus.Active : SlotStatus.NotActive);
        Running.MarkChanged();
        if (!wasActive && Slot.SlotStatus == SlotStatus.Active) Slot.AnnounceActiveTask();
    }
}
