namespace Features.GamePass;

public enum SlotStatus
{
    NotActive = 0,
    Active = 1,
}

public interface ITaskSlotState
{
    string SlotId { get; set; }

    List<ITaskState> Tasks { get; }

    /// <summary>Not saved: after a load the slot's worker chooses it anew. An active slot may have none.</summary>
    ITaskState? ActiveTask { get; set; }

    TaskType TaskType { get; set; }

    int TasksCount { get; set; }

    SlotStatus Status { get; set; }
}
