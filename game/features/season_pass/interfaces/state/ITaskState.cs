namespace Features.GamePass;

public enum TaskStatus
{
    NotStarted = 0,
    Started = 1,
    ReadyForClaim = 2,
    Claimed = 3,
}

public enum TaskType
{
    None = 0,

    /// <summary>Repeats without end.</summary>
    Default = 1,

    /// <summary>One for each day.</summary>
    Daily = 2,

    /// <summary>A link of a chain that is done once.</summary>
    Quest = 3,
}

public interface ITaskState
{
    string TaskId { get; set; }

    string OriginalTaskId { get; set; }

    int InternalIndex { get; set; }

    TaskStatus Status { get; set; }

    int CompletePoints { get; set; }

    TaskType TaskType { get; set; }

    bool IsClone { get; set; }
}
