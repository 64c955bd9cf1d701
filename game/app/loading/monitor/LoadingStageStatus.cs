namespace Core.LoadingSequence.LoadingSequenceEntities;

public enum LoadingStageStatus
{
    None = 0,
    Registered = 1,
    Started = 2,
    Failed = 3,
    Succeed = 4,
    Canceled = 5,
}

/// <summary>A status and when the stage came into it, in local time.</summary>
public readonly record struct LoadingStageStatusData(LoadingStageStatus Status, DateTime StartTime);
